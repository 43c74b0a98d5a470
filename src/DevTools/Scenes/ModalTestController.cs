/*
 * Opens the menus of ModalMenuManager from buttons and offers a login for a start without a
 * player. The profile is handed LoadShop as a callback, the same method the shop button runs.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.Modal;

public sealed class ModalTestSceneData() : GameManager.SceneData("ModalTest");

/// <summary>The menus that fill the screen, and the first login.</summary>
public sealed class ModalTestController : TestController<ModalTestSceneData>
{
    protected override (string Title, Action Act)[] List() =>
        [
            ("init login", Login),
            ("settings", static () => ModalMenuManager.Instance.LoadSettings(false)),
            ("profile", static () => ModalMenuManager.Instance.LoadProfile(ModalMenuManager.Instance.LoadShop, false)),
            ("shop", ModalMenuManager.Instance.LoadShop),
        ];

    static void Login()
    {
        // With a player present the press does nothing. Otherwise products and achievements are
        // updated from the three-argument callback of Login, not before; the other callback
        // ignores what it gets.
        if (PlayerService.GetPlayer() is null)
            PlayerService.Login(
                "",
                "",
                static (_, _, _) =>
                {
                    ProductService.UpdateProducts(null);
                    AchievementService.Update(null);
                },
                static _ => { }
            );
    }
}
