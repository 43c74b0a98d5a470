namespace Quorvel.Pelliwick.Controller.Loading;

using Quorvel.Pelliwick.Logging;

/// <summary>Keeps touches from a screen as long as somebody holds it.</summary>
public class InputBlockerController : Component
{
    protected List<Guid> InputsBlocked { get; } = [];

    public bool IsInputBlocked => Element.Active;

    public Guid BlockInput()
    {
        var token = Guid.NewGuid();
        InputsBlocked.Add(token);
        Element.Active = true;
        return token;
    }

    /// <summary>Lets go; true when nobody else holds it and touches pass again.</summary>
    public virtual bool UnblockInput(Guid token)
    {
        if (!InputsBlocked.Remove(token))
        {
            CrashReports.NonFatal("UnregisteredInputUnblockDenied", $"Guid '{token}' was not found in InputsBlocked list");
            return false;
        }
        if (InputsBlocked.Count > 0)
            return false;
        Element.Active = false;
        return true;
    }
}
