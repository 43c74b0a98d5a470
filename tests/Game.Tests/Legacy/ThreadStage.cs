/*
 * Gives the thread tests a running player with a ThreadController in it, and collects the
 * exceptions logged as errors. Constructing it registers the stage as a log sink and makes its
 * controller the one ThreadPool uses; disposing stops the player and resets the logger. Both are
 * global state, so each test should dispose its stage.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using Quorvel.Logging;
using Quorvel.Thread;

/// <summary>A stage whose thread controller is the installed one, and what is logged as a fault.</summary>
sealed class ThreadStage : ILoggerSink, IDisposable
{
    public ThreadStage()
    {
        Logger.Init(null).RegisterLogger(this);
        Player.Show(new Element("Threads") { Controller });
        ThreadPool.Init(Controller);
    }

    public Player Player { get; } = new();

    public ThreadController Controller { get; } = new();

    public List<Exception?> Faults { get; } = [];

    /// <summary>Plays until an operation has called back.</summary>
    public T Answer<T>(Action<Action<T>> ask)
    {
        // The flag is separate from the value, so default(T) also counts as an answer.
        var (answered, answer) = (false, default(T)!);
        ask(found => (answer, answered) = (found, true));
        Player.PlayUntil(() => answered);
        return answer;
    }

    public void Dispose()
    {
        Player.Dispose();
        Logger.Init(null);
    }

    void ILoggerSink.E(string owner, string method, Exception? exception, object? context)
    {
        // Errors may be logged from worker threads while the test runs.
        lock (Faults)
            Faults.Add(exception);
    }

    void ILoggerSink.Enable() { }

    void ILoggerSink.SetUserId(Guid id) { }

    void ILoggerSink.V(string owner, string method, object? log, object? context) { }

    void ILoggerSink.I(string owner, string method, object? log, object? context) { }
}
