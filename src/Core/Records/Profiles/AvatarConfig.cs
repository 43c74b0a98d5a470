/*
 * Holds an avatar's price and the default avatar's id, read from JSON or left at 10 and an empty
 * id.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class AvatarConfig
{
    public AvatarConfig() { }

    public AvatarConfig(Dictionary<string, object?> json)
    {
        AvatarCost = json["Price"].AsInt();
        DefaultAvatarId = json["DefaultAvatar"].AsGuid();
    }

    public int Id { get; set; } = 1;
    public int AvatarCost { get; set; } = 10;
    public Guid DefaultAvatarId { get; set; }
}
