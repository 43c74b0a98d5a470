namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>What the server switches on for a time. Progress is how many puzzles are solved.</summary>
public interface ILiveOpsService
{
    bool ShouldShowTabNotification();
    bool ShouldShowModalWelcomeEvents();
    bool ShouldShowModalWelcomeTodaysCrossword(int progress);
    bool ShouldShowModalWelcomeBookLibrary(int progress);
    bool CanSeeTodaysCrossword();
    bool IsTodayCrosswordUnlocked(int progress);
    string WelcomeEventsModalImageUrl();
    string WelcomeTodaysCrosswordModalImageUrl();
    string WelcomeBookLibraryModalImageUrl();
}
