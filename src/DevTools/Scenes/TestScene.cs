/*
 * Registers a template for each developers' scene under the scene's name. Registering builds
 * nothing: the stored function calls Build when the template is used, and that makes the canvas,
 * the scrolling list and the controller anew. The controller gets canvas and list when it is
 * constructed and fills them later, in its Init.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>
/// The screens of the developers: a column of controls that scrolls. Only <c>./play --scene NAME</c> leads to them.
/// </summary>
public static class TestScene
{
    /// <summary>
    /// Must run before Shortcut.To is called with one of these names, because that method refuses
    /// names that Templates does not have.
    /// </summary>
    public static void Register()
    {
        // The name has to fit the scene data too: for a scene without a case of its own,
        // Shortcut.Open looks for a type called name + "SceneData".
        Add("DebugGoToPuzzle", static (canvas, list) =>
            new DebugGoToPuzzleSceneController { SceneCanvas = canvas, Controls = list }
        );
        Add("DebugMapSelection", static (canvas, list) =>
            new DebugMapSelectionSceneController { SceneCanvas = canvas, Controls = list }
        );
        Add("PlayerInfoDebug", static (canvas, list) =>
            new PlayerInfoDebugSceneController { SceneCanvas = canvas, Controls = list }
        );
        Add("DebugDatamapper", static (canvas, list) => new DebugDatamapperController { SceneCanvas = canvas, Controls = list });
        Add("CascataTest", static (canvas, list) => new CascataTestController { SceneCanvas = canvas, Controls = list });
        Add("AdServiceTest", static (canvas, list) => new AdServiceTestSceneController { SceneCanvas = canvas, Controls = list });
        Add("AdsRewardedTest", static (canvas, list) => new AdsRewardedTestController { SceneCanvas = canvas, Controls = list });
        Add("DebugApiCaller", static (canvas, list) => new DebugApiCallerController { SceneCanvas = canvas, Controls = list });
        Add("DebugIot", static (canvas, list) => new DebugIotSceneController { SceneCanvas = canvas, Controls = list });
        Add("ModalTest", static (canvas, list) => new ModalTestController { SceneCanvas = canvas, Controls = list });
        Add("NavigationBarTest", static (canvas, list) =>
            new NavigationBarTestSceneController { SceneCanvas = canvas, Controls = list }
        );
        Add("PackInternoModalTest", static (canvas, list) =>
            new PackInternoModalTestController { SceneCanvas = canvas, Controls = list }
        );
        Add("PickerTest", static (canvas, list) => new PickerTestController { SceneCanvas = canvas, Controls = list });
        Add("PreloaderTransitionTest", static (canvas, list) =>
            new PreloaderTransitionTestController { SceneCanvas = canvas, Controls = list }
        );
        Add("RateMyAppTest", static (canvas, list) => new RateMyAppTestController { SceneCanvas = canvas, Controls = list });
        // The controller's own class name is free. What counts is that "TestEmojiTray" leads to
        // TestEmojiTraySceneData.
        Add("TestEmojiTray", static (canvas, list) => new TestEmojiTrayScene { SceneCanvas = canvas, Controls = list });
        Add("AchievementTest", static (canvas, list) => new AchievementTestController { SceneCanvas = canvas, Controls = list });
        Add("GraphicTest", static (canvas, list) => new GraphicTestController { SceneCanvas = canvas, Controls = list });
        Add("ImageCacheTest", static (canvas, list) => new ImageCacheTestController { SceneCanvas = canvas, Controls = list });
        Add("WebViewTests", static (canvas, list) => new WebViewTestsController { SceneCanvas = canvas, Controls = list });
        Add("DeviceInfoTest", static (canvas, list) => new DeviceInfoTestController { SceneCanvas = canvas, Controls = list });
        // This controller takes no controls, so the list that Build made stays empty.
        Add("SafeAreaDebug", static (canvas, _) => new SafeAreaDebugSceneController { SceneCanvas = canvas });
    }

    static void Add(string name, Func<Element, Element, SceneController> head) => Templates.Add(name, () => Build(name, head));

    /// <summary>
    /// The function head makes the controller from the canvas and the list, in this order. Both are
    /// of type Element, so the compiler would not notice if they were swapped.
    /// </summary>
    static Element Build(string name, Func<Element, Element, SceneController> head)
    {
        // Starts with no height and grows with its children through FitHeight, which gives the
        // scroll view something to scroll.
        var list = new Element("Controls", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Spacing = 16,
                Padding = new(0, 0, 0, 40),
                FitHeight = true,
                Align = new(0.5f, 0),
            },
        };
        // The title takes 50 units from 20 downwards and so ends at 70; the view below starts at
        // 90 and clips what scrolls out of it.
        var canvas = new Element(name + "Canvas", Place.Fill)
        {
            new Box { Fill = Fill.Down("#3b008a", "#1d005e") },
            Plain.Text(name, 30, Place.Top(20, 50)),
            new Element("View", Place.Inset(0, 90, 0, 0))
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };
        // The canvas goes in first and is complete when head runs. The controller becomes a
        // component of the root, beside the canvas and not inside it.
        return new(name, Place.Fill) { canvas, head(canvas, list) };
    }
}
