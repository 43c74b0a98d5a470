/*
 * Carries a reminder's texts and delay as plain settable values, without any logic.
 */
namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class LocalNotification : IModel
{
    public string? Title { get; set; }
    public string? Body { get; set; }
    public string? Action { get; set; }
    public int Seconds { get; set; }
}
