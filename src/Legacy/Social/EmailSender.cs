/*
 * Sends nothing itself: it builds a mailto address and has the application open it.
 */
namespace Quorvel.Service.Util;

using Quorvel.Service.Interface;
using Quorvel.Service.Util.Interface;

public sealed class EmailSender(IApplication application) : IEmailSender
{
    public void Send(string subject, string body, string emailTo) =>
        application.OpenUrl($"mailto:{emailTo}?subject={subject}&body={body}");
}
