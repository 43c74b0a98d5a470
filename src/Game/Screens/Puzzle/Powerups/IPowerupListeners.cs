namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Hears when a power-up is taken up and let go.</summary>
public interface IPowerupEventHandler
{
    void OnPowerupPointerDown(PowerUpController powerupController);

    void OnPowerupPointerUp(PowerUpController powerupController);
}

// What the power-ups can be dropped on.

public interface IPowerupRevealLetterDropListener
{
    void OnPowerupDrop(PowerupDureController powerupDureController);
}

public interface IPowerupRevealWordDropListener
{
    void OnPowerupDrop(PowerupAnswerController powerupAnswerController);
}

public interface IPowerupAnagramDropListener
{
    void OnPowerupDrop(PowerupAnagramController powerupAnagramController);
}

public interface IPowerupLetterRainDropListener
{
    void OnPowerupDrop(PowerupRainController powerupRainController);
}
