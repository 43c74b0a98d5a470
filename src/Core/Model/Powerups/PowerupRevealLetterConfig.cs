namespace Quorvel.Pelliwick.Domain;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface;

public sealed class PowerupRevealLetterConfig : PowerupConfig
{
    public PowerupRevealLetterConfig() { }

    public PowerupRevealLetterConfig(Dictionary<string, object?> json) : base(json, PowerupType.REVEAL_LETTER) { }
}
