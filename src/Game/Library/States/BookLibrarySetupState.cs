/*
 * Decides where a visit to the library starts. Both the local and the downloaded library lead to
 * StartStateMachine, which swaps this state for the next one, while dismissing a failed download
 * leaves the scene.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.State.Interface;

/// <summary>Fetches the player's library if needed, then opens it, or begins the guided visit.</summary>
public sealed class BookLibrarySetupState(BookLibraryStateContext context, Action onSetupComplete) : BookLibraryBaseState(context)
{
    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        if (Context.HasValidLocalLibrary())
            StartStateMachine();
        else
            Context.DownloadPlayerBookLibrary(StartStateMachine, Context.SceneController.LeaveScene);
    }

    void StartStateMachine()
    {
        if (Context.ShouldShowTutorial())
            Manager.SwapState(new JogadaGuiadaPlayerLibraryState(Context));
        else
        {
            Manager.SwapState(new PlayerLibraryState(Context));
            // The library goes in first, so that it lies below the store and is there when the
            // store is popped.
            if (Context.SceneData.BookstoreSelected)
                Manager.PushState(new BookstoreState(Context));
        }
        onSetupComplete();
    }
}
