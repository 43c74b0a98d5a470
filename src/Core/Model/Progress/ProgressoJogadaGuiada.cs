namespace Quorvel.Pelliwick.Domain;

/// <summary>The guided plays and tutorials that the player has been through.</summary>
public sealed class ProgressoJogadaGuiada
{
    public ProgressoJogadaGuiada() { }

    public ProgressoJogadaGuiada(List<int> jogadasGuiadasCompletas) => JogadasGuiadasCompletas = jogadasGuiadasCompletas;

    public int Id { get; set; } = 1;

    /// <summary>Numbers of <see cref="JogadaGuiadaType"/>; the server may know more than this version of the program.</summary>
    public List<int> JogadasGuiadasCompletas { get; set; } = [];

    public void CompleteJogadaGuiada(JogadaGuiadaType type) => Sincronizar([(int)type]);

    public bool CompletedJogadaGuiada(JogadaGuiadaType type) => JogadasGuiadasCompletas.Contains((int)type);

    public void Sincronizar(List<int> jogadasGuiadasCompletas) =>
        JogadasGuiadasCompletas.AddRange(jogadasGuiadasCompletas.Except(JogadasGuiadasCompletas).ToList());
}
