namespace Quorvel.Pelliwick.Domain.Interface;

public interface IPowerupConfig
{
    /// <summary>Coins for one use.</summary>
    int Preco { get; set; }

    PowerupType PowerupType { get; set; }
}
