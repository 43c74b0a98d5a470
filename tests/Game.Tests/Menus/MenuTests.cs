/*
 * Works through the menus around the map and the home screen: the title logo, the small options
 * menu, the settings and what opens over them, the code form and the page of other games. The
 * constructor stores three languages and stages the map with its navigation bar; each test then
 * opens its scene and acts through taps, drags and held presses. Results are read from the stored
 * device, the scene stack, the logged events or the requests that reached the fake server.
 * `OpenSettings` and `Tap` hold the steps several tests share.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

public sealed class MenuTests : ScreenTests
{
    public MenuTests()
    {
        foreach (var locale in (string[])["en", "pt", "fr"])
        {
            var language = BuiltInLanguages.AsPlayerLanguage(locale);
            Save(new Language(language.Id, language.Nome, locale, locale == "en", locale == "pt"));
        }
        Stage<MapSceneData>("Map", static () => MenuBars.Of(NavigationBarButton.Map));
    }

    static Domain.Device Device => PlayerService.GetDevice();

    /// <summary>
    /// The number is that of the last letter in the title for that language. Its bone must stand
    /// elsewhere than that of the first letter.
    /// </summary>
    [Theory]
    [InlineData("de", 9), InlineData("ru", 8), InlineData("ko", 3)]
    public void The_title_is_written_in_the_letters_of_the_player(string language, int letters)
    {
        // The locale must be in place before Home opens, since the title is made for it; the
        // figure then needs time until it has something current to show.
        PlayerLocale.Source = () => language;
        Open("Home");
        var title = Player.Find("Logo").Get<Figure>()!;
        Player.PlayUntil(() => title.Current() is not null);
        Assert.NotEqual(title.BonePosition("letter-1"), title.BonePosition($"letter-{letters}"));
    }

    [Fact]
    public void The_small_menu_silences_the_music_for_good_and_closes_by_itself()
    {
        Open("Map");
        Player.Tap("SettingsButton");
        Player.Tap("music/Switch");
        // Holds only if both are off: the stored setting, which outlasts the menu, and the sound
        // manager that is playing now.
        Assert.False(Device.Music || SoundManager.Instance!.Music);
        Assert.True(Device.Sounds);
        // Back closes the small menu and leaves the scene alone, so the stack is still "Map". A
        // tap beside the menu, further down, closes it too.
        GameManager.Instance.Back();
        Assert.Equal("Map", Stack);
        Assert.False(Player.Stage.Root.Find("OptionsMenu")!.Active);
        Player.Tap("SettingsButton");
        Player.Tap(new System.Numerics.Vector2(60, 500));
        Assert.False(Player.Stage.Root.Find("OptionsMenu")!.Active);
    }

    [Fact]
    public void Settings_count_at_once_and_the_way_back_leads_through_what_lies_over_them()
    {
        OpenSettings();
        Player.Tap("settings_select_first_tile/Switch");
        Player.Tap("settings_sound/Switch");
        // Both switches are already stored while the settings are still open; there is no step
        // that saves them.
        Assert.Equal((true, false), (Device.SelectFirstSlot, Device.Sounds));
        Assert.Contains("firebase settings_sound_switch mudou_para=OFF", Events);

        Player.Tap("settings_language/Dropdown");
        Player.Play(1);
        // Each back press takes away one layer: first the language list, then the data page, and
        // last the settings themselves, with the map remaining beneath.
        GameManager.Instance.Back();
        Player.Play(1);
        Tap("ManageData");
        Player.Play(2);
        GameManager.Instance.Back();
        Player.Play(2);
        Assert.True(Player.Find("settings_sound").ActiveInTree);
        GameManager.Instance.Back();
        Player.Play(1);
        Assert.Null(Player.Stage.Root.Find("ModalMenu"));
        Assert.Equal("Map", Stack);
    }

    [Fact]
    public void Another_language_is_asked_for_and_begins_the_game_anew()
    {
        OpenSettings();
        Player.Tap("settings_language/Dropdown");
        Player.Play(1);
        // The next one on the wheel.
        var wheel = Player.Find("Wheel").WorldCentre;
        // Dragging up by 76 moves the wheel on by one entry. Which language that is depends on the
        // order of the wheel, so the test merely checks at the end that it is no longer "pt".
        Player.Drag(wheel, wheel - new System.Numerics.Vector2(0, 76), 30);
        Player.Play(1);
        Player.Tap("Ok");
        Player.Play(1);
        Player.Tap("Button1");
        Player.PlayUntil(() => GameManager.SceneStack.Peek().SceneName == "Home");
        Settle();
        Assert.NotEqual("pt", Game.GetService<ILanguageService>().GetPlayerLanguage().Locale);
    }

    [Fact]
    public void Progress_is_reset_by_a_button_that_is_held_long_enough()
    {
        // The reply carries `Versao` 1, by which the last assertion recognises that the stored
        // progress came from the server.
        Answers["Player/ResetarProgresso"] =
            $$"""[{"Language":"{{Language}}","Mundo":1,"GrupoDeFases":0,"Versao":1,"Fases":[]}]""";
        OpenSettings();
        Tap("Reset");
        Player.Play(0.5);
        var button = Player.Find("Button1").WorldCentre;
        Player.Stage.Pointers.Down(0, button);
        // The needed time lies between the two holds: 2.9 seconds send nothing, 3.2 seconds send
        // the reset. A change to the duration must stay within that gap or move both numbers.
        Player.Play(2.9);
        Player.Stage.Pointers.Up(0, button);
        Player.Play(0.5);
        Assert.DoesNotContain(Game.Server.Requests, static request => request.Path == "/Player/ResetarProgresso");

        Player.Stage.Pointers.Down(0, button);
        Player.Play(3.2);
        Player.Stage.Pointers.Up(0, button);
        WaitFor("Player/ResetarProgresso");
        Player.PlayUntil(() => GameManager.SceneStack.Peek().SceneName == "Home");
        Assert.Equal(1, Stored<Progresso>().Single().Versao);
    }

    [Fact]
    public void A_code_is_redeemed_in_capitals_once_it_is_long_enough()
    {
        const string Route = "Reward/Claim/RedeemCode";
        var form = RedeemCodeController.Build(Place.Top(300, 0, 32));
        Open("Map");
        GameManager.Instance.Layers.Alerts.Add(form.Element);
        form.Setup();
        // Six characters are too few: the form shows its error by itself and sends no request.
        Redeem("gift26");
        Assert.DoesNotContain(Game.Server.Requests, static request => request.Path == "/" + Route);
        Assert.True(form.ErrorText.ActiveInTree);

        foreach (var (result, rewards) in (ReadOnlySpan<(int, string)>)[(4, ""), (1, """{"Item":1,"Count":20}""")])
        {
            // The space before the last brace matters: in a raw string with two dollar signs, a
            // hole's end followed by two more closing braces in a row does not compile.
            Answers[Route] =
                $$"""[{"PlayerRefresh":{{Wallet}},"Reward":{"ChestContents":[{{rewards}}],"BookReward":null,"ResultType":{{result}}} }]""";
            Redeem("gift2026");
            Player.PlayUntil(() => form.ErrorText.ActiveInTree || form.DescriptionText.ActiveInTree);
            // Result 4 shows the error, result 1 opens the collect modal. They run in this order
            // because the modal stays open after success.
            Assert.Equal(
                (result == 4, result == 1),
                (form.ErrorText.ActiveInTree, CollectModalManager.Instance.CollectModal is not null)
            );
        }
        // The eight typed characters "gift2026" arrive as "GIFT202": turned into capitals and cut
        // to seven.
        Assert.EndsWith("code=GIFT202", Sent(Route));

        void Redeem(string code)
        {
            // Emptied first, so that what is typed does not mix with the code from the round
            // before.
            form.CodeInputField.Text = "";
            Player.Tap("Code");
            Player.Type(code);
            Player.Tap("Redeem");
        }
    }

    [Fact]
    public void Other_games_lead_to_their_pages()
    {
        Open("Map");
        // The games are numbered 1 to 4 and each link ends in its number, so the address shows
        // which tile was hit; FURRY_PAIRS is number 2.
        Controller.Home.MoreGamesController.Setup([
            .. Enumerable
                .Range(1, 4)
                .Select(static one => new QuorvelGameInformations(
                    (QuorvelGame)one,
                    "Game " + one,
                    "",
                    "https://quorvel.example/games/" + one,
                    "",
                    ""
                )),
        ]);
        Player.Play(0.5);
        Player.Tap("FURRY_PAIRS");
        Assert.Equal("https://quorvel.example/games/2", Links.Last);
    }

    void OpenSettings()
    {
        Open("Map");
        Player.Tap("SettingsButton");
        Player.Tap("settings");
        Player.Play(1);
    }

    /// <summary>Scrolls there first.</summary>
    void Tap(string name)
    {
        var element = Player.Find(name);
        // The element must lie inside a scroll view, or this fails on null. The two steps after it
        // let the new position take effect before the tap.
        element.GetAbove<ScrollView>()!.Reveal(element);
        Player.Step(2);
        Player.Tap(element);
    }
}
