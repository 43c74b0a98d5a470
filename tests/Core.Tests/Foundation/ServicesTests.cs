/*
 * Checks the container that hands out services by type, and the form of a log line. The logger and
 * the console belong to the whole process, so the class is in the collection Alone, which does not
 * run beside others, and Dispose gives the console its writer back.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using Quorvel.Logging;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Logging;

[Collection(nameof(Alone))]
public sealed class ServicesTests : IDisposable
{
    readonly TextWriter console = Console.Out;

    public void Dispose() => Console.SetOut(console);

    [Fact]
    public void A_service_is_found_under_exactly_the_type_it_was_bound_to()
    {
        var container = new InstancesContainer();
        // Bound as IDisposable only, the object is not found under its own class.
        container.Bind<IDisposable>(this);
        Assert.Same(this, container.Resolve<IDisposable>());
        var fault = Assert.Throws<ContainerResolveUnregisteredTypeException>(() => container.Resolve<ServicesTests>());
        Assert.Equal("no biding for " + typeof(ServicesTests).FullName, fault.Message);

        // A second binding replaces the first, and a bound null counts as found instead of failing
        // as unregistered.
        container.Bind<IDisposable>(null!);
        Assert.Null(container.Resolve<IDisposable>());
    }

    [Fact]
    public void A_line_names_its_time_thread_owner_and_method()
    {
        var written = new StringWriter();
        Console.SetOut(written);
        // Set as local time and handed over as UTC, so that the expected 09:05:03.007 holds in
        // every time zone.
        DateTimeProvider.UtcNowHandler = () => new DateTime(2024, 5, 6, 9, 5, 3, 7, DateTimeKind.Local).ToUniversalTime();
        Logger.Init(null).RegisterLogger(new ConsoleLoggerSink());
        // Drops whatever setting up the logger has written, so only the three lines below are
        // compared.
        written.GetStringBuilder().Clear();

        this.I("hello");
        this.V(null);
        Log.I("Owner", 5);
        var start = $"09:05:03.007 t:{Environment.CurrentManagedThreadId} - ";
        const string Method = nameof(A_line_names_its_time_thread_owner_and_method);
        // A null message leaves the line blank after its tag, and the last empty entry comes from
        // the line end after the third line.
        Assert.Equal(
            [
                $"{start}[ServicesTests.{Method}][I] hello",
                $"{start}[ServicesTests.{Method}][V] ",
                $"{start}[Owner.{Method}][I] 5",
                "",
            ],
            written.ToString().Split(Environment.NewLine)
        );
        Logger.Init(null);
    }
}
