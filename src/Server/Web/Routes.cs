namespace Quorvel.Pelliwick.Server.Web;

using Microsoft.AspNetCore.Http;
using Quorvel.Pelliwick.Server.Players;

/// <summary>
/// Finds who answers a request. Games post; whatever goes wrong, they get an answer that they can read, always with status 200:
/// at 400 they would leave the usual road for good.
/// </summary>
sealed class Routes(PlayerStore players, Door door, Action<string> log)
{
    readonly Dictionary<string, Func<Call, Reply>> posts = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Func<Call, Reply>> gets = new(StringComparer.OrdinalIgnoreCase);

    public void Post(string path, Func<Call, JsonNode?> answer) => posts.Add("/" + path, call => Reply.Of(answer(call)));

    /// <summary>What the answer changes of the player is kept, or nothing of it when it is refused.</summary>
    public void Post(string path, Func<Call, Player, JsonNode?> answer) => Post(path, call => players.Serve(
                call.Id("token"),
                player =>
                {
                    player.Offset = call.Offset ?? player.Offset;
                    return answer(call, player);
                },
                call.CheckNewPlayer
            ));

    /// <summary>For answers that are kept ready.</summary>
    public void PostReady(string path, Func<Call, Reply> answer) => posts.Add("/" + path, answer);

    /// <param name="path">With a star at its end, all that begins with it.</param>
    public void Get(string path, Func<Call, Reply> answer) => gets.Add("/" + path, answer);

    public async Task Answer(HttpContext context)
    {
        var reply = await ReplyTo(context.Request);
        var response = context.Response;
        response.StatusCode = reply.Status;
        if (reply.Status == StatusCodes.Status204NoContent)
            return;

        response.ContentType = reply.Type;
        response.ContentLength = reply.Body.Length;
        await response.Body.WriteAsync(reply.Body);
    }

    Func<Call, Reply>? FileAt(string path) =>
        gets.GetValueOrDefault(path)
        ?? gets.FirstOrDefault(get =>
            get.Key.EndsWith('*') && path.StartsWith(get.Key[..^1], StringComparison.OrdinalIgnoreCase)
        ).Value;

    async Task<Reply> ReplyTo(HttpRequest request)
    {
        var path = request.Path.Value ?? "";
        var isPost = HttpMethods.IsPost(request.Method);
        if (door.Objection(request) is { } objection)
            return isPost ? Reply.Refused(AnswerStatus.Error, objection) : Reply.Forbidden(objection);
        try
        {
            door.Limits.CheckRequest(request);
            if (isPost)
                return posts.TryGetValue(path, out var answer)
                    ? answer(await Call.Read(request, door, players.Now))
                    : Reply.Refused(AnswerStatus.Error, "The server does not know this request.");

            return HttpMethods.IsGet(request.Method) && FileAt(path) is { } file
                ? file(await Call.Read(request, door, players.Now))
                : Reply.Missing;
        }
        catch (Refusal refusal)
        {
            return isPost ? Reply.Refused(refusal.Status, refusal.Message)
                : refusal.Status == AnswerStatus.Maintenance ? Reply.Busy(refusal.Message)
                : Reply.Missing;
        }
        catch (Exception fault)
        {
            log($"{path}: {fault}");
            return isPost ? Reply.Refused(AnswerStatus.Error, "The server has made a mistake.") : Reply.Broken;
        }
    }
}
