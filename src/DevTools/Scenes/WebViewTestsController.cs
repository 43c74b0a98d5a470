/*
 * Shows the server's terms of service in a page whose close button leads back like the Back
 * button. The inherited Init comes last, so SetReady follows the request to load.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.Modal;

public sealed class WebViewTestsSceneData() : GameManager.SceneData("WebViewTests");

/// <summary>A page of the server.</summary>
public sealed class WebViewTestsController : TestController<WebViewTestsSceneData>
{
    public override void Init(WebViewTestsSceneData data)
    {
        SceneCanvas.Add(PageTemplate.Build("Reader", "Terms", out var page, out var close));
        close.Setup(RoundButtonTemplate.Preset.Close, OnBack);
        page.Load(BaseService.SERVER + "Terms/TermsOfService");
        base.Init(data);
    }
}
