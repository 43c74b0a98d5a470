namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>A cell of any board.</summary>
public interface ILetterCell
{
    string LetraCorreta { get; }

    /// <summary>Empty where nothing stands yet.</summary>
    string LetraPreenchida { get; }

    /// <summary>Locked with its right letter.</summary>
    bool Validado { get; }
}
