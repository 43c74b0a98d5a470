namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Diagnostics.CodeAnalysis;
using System.Text;

/// <summary>What became of a request: an answer, or the fault that kept it away.</summary>
public sealed class WebAnswer
{
    /// <summary>The status where there was no answer.</summary>
    public const int NoStatus = 999;

    public RequestState State { get; init; } = RequestState.Finished;
    public int Status { get; init; } = NoStatus;
    public string? ContentType { get; init; }
    public byte[]? Body { get; init; }
    public Exception? Fault { get; init; }

    [MemberNotNullWhen(true, nameof(Body))]
    public bool Arrived => Body is not null;

    [MemberNotNullWhen(true, nameof(Body))]
    public bool Ok => Arrived && Status is >= 200 and < 300;

    public string? Text => Body is null ? null : Encoding.UTF8.GetString(Body);

    /// <summary>What went wrong, or null.</summary>
    public string? Error => Fault?.Message ?? (Ok ? null : $"The server answered with status {Status}.");
}
