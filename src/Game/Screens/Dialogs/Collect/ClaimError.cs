namespace Quorvel.Pelliwick.Controller.Modal.Collect;

public enum ClaimError
{
    UNKNOWN,
    NO_ERROR,
    MODAL_ALREADY_OPEN,
    CLAIM_FAILED,

    /// <summary>There is nothing to claim.</summary>
    NOT_NECESSARY,
    FAQ_OPEN,
}
