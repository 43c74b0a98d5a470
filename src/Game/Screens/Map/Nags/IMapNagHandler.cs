/*
 * Gives MapNagController one method for each nag, which its Setup passes on as that nag's
 * callback; the tapped nag comes back as the argument.
 */
namespace Quorvel.Pelliwick.Controller.Map;

/// <summary>Leads to where a tapped nag invites.</summary>
public interface IMapNagHandler
{
    void OnClickClueScannerNag(BaseNagController nag);
    void OnClickSecretMessageNag(BaseNagController nag);
    void OnClickCollectNag(BaseNagController nag);
    void OnClickAnniversaryNag(BaseNagController nag);
    void OnClickCrosswordsNag(BaseNagController nag);
    void OnClickMultiplayerNag(BaseNagController nag);
}
