namespace Quorvel.Pelliwick.Domain;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface;

public sealed class PowerupAnagramConfig : PowerupConfig
{
    public PowerupAnagramConfig() { }

    public PowerupAnagramConfig(Dictionary<string, object?> json) : base(json, PowerupType.ANAGRAM) { }
}
