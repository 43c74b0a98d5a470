namespace Quorvel.Pelliwick.Tests;

using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>Gives each test a home of its own: it finds nothing of what others leave behind, nor do they disturb each other.</summary>
public sealed partial class AtHome(IMessageSink log) : XunitTestFramework(log)
{
    /// <summary>From here on nothing is remembered, as at the start of a test.</summary>
    public static void Begin()
    {
        Home.Begin();
        Furnish();
    }

    /// <summary>Puts into a new home what the tests of this project expect there.</summary>
    static partial void Furnish();

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink log)
        : XunitTestFrameworkExecutor(assembly, sources, log)
    {
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> tests,
            IMessageSink results,
            ITestFrameworkExecutionOptions options
        ) => base.RunTestCases(tests.Select(Test.Of), results, options);
    }

    /// <summary>Passes everything on to a test, and begins anew before it runs.</summary>
    internal class Test : DispatchProxy
    {
        IXunitTestCase test = null!;

        public static IXunitTestCase Of(IXunitTestCase test)
        {
            var proxy = Create<IXunitTestCase, Test>();
            ((Test)proxy).test = test;
            return proxy;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method!.Name == nameof(IXunitTestCase.RunAsync))
                Begin();
            return method.Invoke(test, arguments);
        }
    }
}
