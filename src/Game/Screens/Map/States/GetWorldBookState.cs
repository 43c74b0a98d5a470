namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.FeatureModal;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>Celebrates the book of a finished world. One that cannot be had now waits for the next visit to the map.</summary>
public sealed class BookToShowState(MapStateContext context) : ModalState(context)
{
    const string Owner = "get_world_book";

    protected override void Show(Action dismiss)
    {
        var (scene, library) = (Context.SceneController, Context.LibraryService);
        scene.ShowOverlay(Owner);
        library.GetBookToShow(book =>
        {
            if (!IsCurrent)
                return;
            scene.HideOverlay(Owner);
            if (book is null || library.GetPlayerBookLibrary() is not { } own)
            {
                dismiss();
                return;
            }
            scene.ShowBookRewardModal(book, own, () =>
            {
                library.BookWasShown();
                dismiss();
            });
        });
    }
}

/// <summary>Shows the book of a finished world to players who have a library, and leads on to the next world.</summary>
public sealed class GetWorldBookState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        if (Context.LibraryService.HasBookToShow)
            Manager.PushState(new BookToShowState(Context));
        else
            CarregarProximoMundo();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        CarregarProximoMundo();
    }

    void CarregarProximoMundo()
    {
        if (Context.CurrentWorldNumber == Context.WorldCount)
        {
            // The player stays; no other world is new to him.
            Context.JustCompletedWorld = false;
            Manager.SwapState(new MapNavigationState(Context));
            return;
        }
        GoToWorld(Context.CurrentWorldNumber + 1, 0, LoadMode.NEXT_WORLD);
    }
}
