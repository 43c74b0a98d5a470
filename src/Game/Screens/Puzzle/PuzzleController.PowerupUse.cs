namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Pelliwick.Vfx;

// What happens when a power-up is dropped on the board. One that can do nothing there costs nothing.
public sealed partial class PuzzleController
{
    static readonly SoundClip PowerUpUsedSound = SoundManager.Effect("power_up_lands");

    /// <summary>A power-up has given letters that are not seen yet; the puzzle may be solved.</summary>
    bool lettersUnjudged;

    /// <summary>The tour that presents a power-up. As long as there is one, its use costs nothing.</summary>
    public IPowerupTour? PowerupTour { get; set; }

    /// <summary>
    /// Set by the tour of the first puzzle while it runs: goes on when the letter bug has been used. It gets the seconds for
    /// which the price is seen.
    /// </summary>
    public Action<float>? PowerupPaidInTour { get; set; }

    public bool JogadaGuiadaGameplayAcontecendo => PowerupPaidInTour is not null;

    public void OnPowerupRevealLetterDrop(PowerupDureController powerup, SlotController cell)
    {
        var slot = cell.Slot;
        cell.UpdateUI();
        if (!CanPay(powerup))
            return;
        if (!Puzzle.CanUsePowerupRevealLetter(slot))
        {
            powerup.AnimarVoltarParaOrigem(true);
            return;
        }
        CanScrollToCifra = false;
        Powerups.TrackRevealedLetter(this, slot);
        // Before the letter: that may end the puzzle, and whoever hears of it wants to know of its help.
        Charge(
            powerup,
            slot.Cifra,
            0,
            cell.Element.WorldCentre + new Vector2(0, cell.Element.Height / 2) * cell.Element.WorldScale
        );
        // It shows when the bug lets it fall; one that ends an answer is part of what that plays.
        cell.AwaitsLetter = !slot
            .Cifra.Slots.Concat(slot.RespostaPrincipal ? Puzzle.SlotsDaRespostaPrincipal : [])
            .All(other => other == slot || other.Preenchido());
        Puzzle.UsarPowerupRevealLetter(slot);
        var token = BlockInput();
        SoundManager.Instance?.PlaySound(PowerUpUsedSound);
        powerup.AnimateAction(cell.Element.WorldCentre, Land, () =>
        {
            CanScrollToCifra = true;
            FollowCursor();
            UnblockInput(token);
        });

        void Land()
        {
            cell.AwaitsLetter = false;
            Puzzle.DecideWhatSelectNext(slot);
            cell.UpdateUI();
            cell.Recoil();
            var sparkles = SlotAnimationContainer.Make(PowerupTemplates.Revealed);
            sparkles.Element.Scale = new(cell.ScaledX, cell.ScaledY);
            sparkles.Element.WorldPosition = cell.Element.WorldCentre;
        }
    }

    public void OnPowerupLetterRainDrop(PowerupRainController powerup)
    {
        if (!CanPay(powerup))
            return;
        var revealed = Puzzle.UsarPowerupLetterRain((PowerupLetterRainConfig)powerup.PowerupConfig);
        if (revealed.Count == 0)
        {
            powerup.AnimarVoltarParaOrigem(true);
            return;
        }
        foreach (var slot in revealed)
            ControllerOf(slot).AwaitsLetter = true;
        Charge(powerup, null, revealed.Count, powerup.Element.WorldPosition);
        NoteLetters();
        var token = BlockInput();
        var sky = new Vector2(ScrollView.Element.WorldCentre.X, CifraControllers[0].Element.WorldCentre.Y);
        powerup.AnimateAction(sky, origin => AnimaRainPropagacao(revealed, origin, LandRain, EndRain), () => UnblockInput(token));

        void EndRain()
        {
            lettersUnjudged = false;
            if (celebrationWaits)
                AnimarPuzzleComplete();
        }
    }

    public void OnPowerupRevealWordDrop(PowerupAnswerController powerup, CifraController row)
    {
        var cifra = row.Cifra;
        foreach (var cell in row.SlotsControllers)
            cell.UpdateUI();
        if (!CanPay(powerup))
            return;
        var before = Puzzle.ValidarRespostaPrincipal().EstadoDaResposta;
        Puzzle.SelecionarCifra(cifra, true);
        if (Puzzle.UsarPowerupRevealWord(cifra) is not { } letters)
        {
            powerup.AnimarVoltarParaOrigem(true);
            return;
        }
        var main = before == EstadoDaResposta.NaoPreenchida ? Puzzle.ValidarRespostaPrincipal() : null;
        Charge(powerup, cifra, cifra.Slots.Count, powerup.Element.WorldPosition);
        NoteLetters();
        var token = BlockInput();
        powerup.AnimateAction(Write, () => UnblockInput(token), row);

        void Write()
        {
            lettersUnjudged = false;
            ShowMainAnswer(main, cifra.Indice, () => End(selectNext: false));
            AnimarRevealWordEPropagar(row, letters, () => End(selectNext: true));
        }

        void End(bool selectNext)
        {
            if (AnimandoPuzzleComplete)
                return;
            if (celebrationWaits)
                AnimarPuzzleComplete();
            else if (selectNext)
                Puzzle.SelecionarProximaCifra(true);
            UpdateUIAposAnimacao();
        }
    }

    public void OnPowerupAnagramDrop(PowerupAnagramController powerup, CifraController row)
    {
        var cifra = row.Cifra;
        foreach (var cell in row.SlotsControllers)
            cell.UpdateUI();
        if (!CanPay(powerup))
            return;
        if (!Puzzle.UsarPowerupAnagram(cifra))
        {
            powerup.AnimarVoltarParaOrigem(true);
            return;
        }
        Puzzle.SelecionarCifra(cifra, true);
        Keyboard.ShowAllKeys();
        Charge(powerup, cifra, 0, powerup.Element.WorldPosition);
        var token = BlockInput();
        powerup.AnimateAction(ShowLetters, () => UnblockInput(token));

        void ShowLetters()
        {
            Keyboard.ShowAnagram(cifra.RespostaNormalizada, animated: true);
            PowerupTour?.DidUseAnagramPowerup();
            PowerupTour = null;
        }
    }

    /// <summary>
    /// What a power-up has given is in the puzzle, and so is the victory that it may bring; both are shown when the letters land.
    /// </summary>
    void NoteLetters()
    {
        lettersUnjudged = true;
        celebrationWaits |= Puzzle.VerificarVitoria();
    }

    /// <summary>What was in the air when the board was hidden has arrived.</summary>
    void FinishPowerups()
    {
        foreach (var powerup in PowerupButtons)
            if (!powerup.AtHome)
                powerup.Resetar(false);
        foreach (var row in CifraControllers)
        foreach (var cell in row.SlotsControllers)
            cell.AwaitsLetter = false;
        if (!lettersUnjudged)
            return;
        lettersUnjudged = false;
        foreach (var cifra in Puzzle.Cifras)
            cifra.Validar();
        Puzzle.ValidarRespostaPrincipal();
    }

    /// <summary>A letter of the rain has reached its cell.</summary>
    void LandRain(SlotController cell)
    {
        var (slot, cifra) = (cell.Slot, cell.Slot.Cifra);
        cell.AwaitsLetter = false;
        cell.UpdateUI();
        cell.Recoil();
        cell.PlayRainParticles();
        sparkling.Add(cell);
        if (slot.Selecionado)
            Puzzle.SelecionarProximoSlot(true);
        if (cifra.Validar().EstadoDaResposta == EstadoDaResposta.Correta)
            AnimarRespostaDaCifraCorretaEPropagar(cifra.Indice, slot.Indice, [], Settle);
        if (slot.RespostaPrincipal)
            ShowMainAnswer(Puzzle.ValidarRespostaPrincipal(), cifra.Indice, Settle);

        void Settle()
        {
            if (!AnimandoPuzzleComplete)
                UpdateUIAposAnimacao();
        }
    }

    void ShowMainAnswer(IValidarCifraResult? verdict, int indiceCifra, Action callback)
    {
        switch (verdict?.EstadoDaResposta)
        {
            case EstadoDaResposta.Incorreta:
                AnimarRespostaPrincipalErrada(indiceCifra);
                break;
            case EstadoDaResposta.Typo:
                AnimarRespostaPrincipalComTypo(verdict.TypoResult!);
                break;
            case EstadoDaResposta.Correta:
                AnimarRespostaPrincipalCorreta(indiceCifra, callback);
                break;
        }
    }

    /// <summary>Sends the power-up home when the player has neither one nor the money for it.</summary>
    bool CanPay(PowerUpController powerup)
    {
        ClearRainPropagatedParticles(imediate: false);
        if (JogadaGuiadaGameplayAcontecendo || TourOf(powerup) is not null || Powerups.CanUsePowerup(powerup.PowerupConfig))
            return true;
        powerup.AnimarVoltarParaOrigem(true);
        Powerups.TrackNoTokens(powerup.Type);
        Scene.ShowOutOfCoins();
        return false;
    }

    /// <summary>Writes the use into the records, and shows what it cost.</summary>
    /// <param name="place">Where on the screen.</param>
    void Charge(PowerUpController powerup, Cifra? cifra, int revealed, Vector2 place)
    {
        var (type, config) = (powerup.Type, powerup.PowerupConfig);
        var tour = TourOf(powerup);
        if (tour is null)
            Powerups.CountUse(this, config);
        Powerups.TrackUse(this, config, cifra, revealed);
        if (tour is not null)
        {
            Powerups.CompleteTour(type);
            tour.DidUsePowerup();
            if (type != PowerupType.ANAGRAM)
                PowerupTour = null;
            return;
        }
        var owned = Powerups.GetPowerupAmount(type);
        Powerups.Consume(Puzzle, type, Refresh);
        Refresh();
        if (owned > 0 && !JogadaGuiadaGameplayAcontecendo)
            return;
        var paid = Scene.PuzzleAssistantHolder.Make(RewardTemplates.PaidCoins);
        paid.Element.WorldPosition = place;
        var seconds = paid.PlayPayCoinsAnimation(config.Preco, 1);
        PowerupPaidInTour?.Invoke(seconds);

        void Refresh()
        {
            Scene.UpdateMenuTop();
            if (Exists)
                powerup.UpdateAmount();
        }
    }

    IPowerupTour? TourOf(PowerUpController powerup) => powerup.Type == PowerupType.REVEAL_LETTER ? null : PowerupTour;
}
