namespace Quorvel.Pelliwick.Domain;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface;

public sealed class PowerupRevealWordConfig : PowerupConfig
{
    public PowerupRevealWordConfig() { }

    public PowerupRevealWordConfig(Dictionary<string, object?> json) : base(json, PowerupType.REVEAL_WORD) { }
}
