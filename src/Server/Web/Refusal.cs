namespace Quorvel.Pelliwick.Server.Web;

/// <summary>Ends a request with a clear no. The message reaches the player's support, so it holds no secret.</summary>
sealed class Refusal(AnswerStatus status, string message) : Exception(message)
{
    public AnswerStatus Status => status;

    public static Refusal Wrong(string field) => new(AnswerStatus.InputError, $"The field \"{field}\" is missing or wrong.");
}
