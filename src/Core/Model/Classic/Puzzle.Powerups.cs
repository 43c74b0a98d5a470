namespace Quorvel.Pelliwick.Domain;

public sealed partial class Puzzle
{
    public bool CanUsePowerupRevealLetter(Slot slot) => !slot.Validado;

    public void UsarPowerupRevealLetter(Slot slot)
    {
        SelecionarSlot(slot.Cifra.Indice, slot.Indice, false, true);
        Preencher(slot.LetraCorreta, false);
        // The letter may have ended a wrong answer and gone with it.
        slot.Revelar(false);
        Save();
    }

    /// <summary>Null when the clue is solved. Whether the board is solved too is for the caller to ask.</summary>
    public List<SlotParaPropagar>? UsarPowerupRevealWord(Cifra cifra)
    {
        if (cifra.Correto)
            return null;
        cifra.RevelarResposta(false);
        var propagados = Propagar(cifra);
        Save();
        return propagados;
    }

    /// <summary>Locks cells all over the board. Judging their clues is for the caller, when the letters have landed.</summary>
    public List<Slot> UsarPowerupLetterRain(PowerupLetterRainConfig config)
    {
        var revelados = new List<Slot>();
        if (IsCorrect())
            return revelados;
        var quantidade =
            ProgressSlotBased < config.PercentualCorteTabuleiro
                ? config.QuantidadeLetrasReveladasInicio
                : config.QuantidadeLestrasReveladasMeioJogo;
        var chuva = new LetterRain<Slot>(
            slot => !slot.Validado,
            slot => slot.Indice == 0,
            slot => slot.Cifra.CompletaCasoPreencherSlot(slot.Indice)
        )
        {
            Letters = quantidade,
            FirstLetters = config.GetQuantidadeDeRevelacaoDaPrimeiraLetra(),
            LettersToEndAWord = config.QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra,
        };
        foreach (var slot in chuva.Fall(AllSlots))
        {
            slot.Revelar(false);
            revelados.Add(slot);
        }
        Save();
        return revelados;
    }

    /// <summary>False when the clue is an anagram or solved already.</summary>
    public bool UsarPowerupAnagram(Cifra cifra)
    {
        if (cifra.Anagramed || cifra.Correto)
            return false;
        cifra.UsarPowerupAnagram();
        Save();
        return true;
    }
}
