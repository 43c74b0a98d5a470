/*
 * Carries one achievement's texts, progress and reward state between the wire and the game, with
 * no logic of its own. Nothing here ties the flags to Progresso or Meta, so a reader gets them
 * exactly as they were set.
 */
namespace Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

using Quorvel.Service.Model.Interface;

/// <summary>An achievement as the end of a versus match reports it.</summary>
public sealed class PuzzleMultiplayerPlayerAchievements : IModel
{
    public Guid Id { get; set; }
    public string? Identificador { get; set; }
    public string? Nome { get; set; }
    public string? Descricao { get; set; }
    public int Progresso { get; set; }
    public int Meta { get; set; }
    public bool ClaimedReward { get; set; }
    public bool Claimed { get; set; }
    public bool Completo { get; set; }
    public bool DisplayBeforeEarned { get; set; }
    public bool ShowNotification { get; set; }
    public bool Claimable { get; set; }
    public int CoinsReward { get; set; }
}
