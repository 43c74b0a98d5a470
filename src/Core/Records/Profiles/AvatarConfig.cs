namespace Quorvel.Pelliwick.Domain;

using System;
using System.Collections.Generic;
using Quorvel.Pelliwick.Util;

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
