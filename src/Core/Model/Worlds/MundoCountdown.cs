namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>When a language gets more worlds.</summary>
public sealed class MundoCountdown
{
    public MundoCountdown() { }

    public MundoCountdown(Dictionary<string, object?> json, string appVersion)
    {
        LanguageId = json["Language"].AsGuid();
        UnlockDate = DateTimeProvider.Now.AddSeconds(json["Seconds"].AsInt());
        NovosMundos = json["NovosMundos"].AsBoolean();
        CurrentVersion = appVersion;
    }

    [Key]
    public Guid LanguageId { get; set; }

    /// <summary>By the device's clock.</summary>
    public DateTime UnlockDate { get; set; } = DateTimeProvider.Now;

    /// <summary>There are worlds that the version <see cref="CurrentVersion"/> of the program cannot show.</summary>
    public bool NovosMundos { get; set; }

    public string CurrentVersion { get; set; } = "";
}
