namespace Quorvel.Pelliwick.Domain;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Util;

public sealed class MultiplayerConfig : IMultiplayerConfig
{
    public MultiplayerConfig() => Id = 1;

    public MultiplayerConfig(Dictionary<string, object?> json) => Enabled = json["Enabled"].AsBoolean();

    public int Id { get; set; }
    public bool Enabled { get; set; }
}
