/*
 * Places the pins of the player and their friends on the map by group index, and walks the
 * player's pin on when a group is finished. MakePlayerPins fills MapPins through CreatePin.
 * MovePin makes a fresh player pin and hands it to MovePinToGroup, which animates it and calls
 * back on arrival. Positions come from LevelButtons, so the buttons have to exist before a pin is
 * placed.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Device = Quorvel.Pelliwick.Util.Device;

// Who is where.
public sealed partial class MapSceneController
{
    static readonly SoundClip WalkSound = SoundManager.Effect("pin_walks"),
        UnlockSound = SoundManager.Effect("group_unlocks");

    /// <summary>Keeps touches off while the player's pin moves.</summary>
    public required InputBlockerController InputBlocker { get; init; }

    public required ModalMapPinDetails ModalPinDetails { get; init; }

    /// <summary>By the index of their group.</summary>
    public Dictionary<int, MapPin> MapPins { get; } = [];

    public Tween? UserPinTween { get; private set; }

    /// <summary>
    /// Elements and dictionary are emptied together, so that MapPins keeps no pin whose element is
    /// gone. A group without a button gets no entry, because CreatePin returns null for it.
    /// </summary>
    public void MakePlayerPins(Dictionary<int, List<PlayerProfile>> playerFriendsByGroup, int playerGroup)
    {
        PinHolder.DestroyChildren();
        MapPins.Clear();
        foreach (var (group, friends) in playerFriendsByGroup)
            if (CreatePin(group, group == playerGroup, friends) is { } pin)
                MapPins[group] = pin;
    }

    public void RefreshPlayerPin()
    {
        foreach (var pin in MapPins.Values.Where(static pin => pin.IsPlayer))
            pin.RefreshPinImage(PlayerProfileService.GetMyLocalProfile());
    }

    public MapPin? CreatePin(int groupToPutOn, bool isPlayer, List<PlayerProfile> additionalUsers)
    {
        const string Trouble = "Trying to put pin on unexistent button";
        if (!LevelButtons.TryGetValue(groupToPutOn, out var button))
        {
            // The breadcrumbs are left before the report is made, so that they can go with it.
            CrashReports.Breadcrumb($"[CreatePin Error] buttonHolder.childCount: {ButtonHolder.Children.Count}");
            CrashReports.Breadcrumb($"[CreatePin Error] groupToPutOn: {groupToPutOn}");
            CrashReports.Breadcrumb($"[CreatePin Error] isPlayer: {isPlayer}");
            CrashReports.Breadcrumb(
                $"[CreatePin Error] additionalUsers: {string.Join(' ', additionalUsers.Select(static user => user.Id))}"
            );
            CrashReports.NonFatal(Trouble, Trouble);
            return null;
        }
        var pin = PinHolder.Make(MapParts.Pin);
        pin.Init(button, isPlayer, additionalUsers, OnClickFriendPin);
        pin.Element.LocalPosition = button.PinPosition;
        if (!Device.IsTablet)
            return pin;
        pin.Element.Scale = new(TabletScale);
        pin.Element.Y -= 25;
        return pin;
    }

    /// <summary>The group before this one is done: the player goes on, and the group opens.</summary>
    public void MovePin(int endGroup, Action animationCompleteCallback)
    {
        // The token passes through both callbacks and is given back when the unlock animation
        // ends, just before the caller is told.
        var token = InputBlocker.BlockInput();
        if (MapPins.GetValueOrDefault(endGroup - 1) is { } left)
            left.RemovePlayer();
        // A new pin without friends does the walking, while the one left behind keeps its entry in
        // MapPins. With endGroup 4 it starts at group 3, so both groups need a button.
        var pin = CreatePin(endGroup - 1, true, [])!;
        MovePinToGroup(pin, endGroup, () =>
        {
            // The pin that already stands at the goal is looked up before the next line puts the
            // walking one in its place.
            pin.ArriveAt(LevelButtons[endGroup], MapPins.GetValueOrDefault(endGroup));
            MapPins[endGroup] = pin;
            SoundManager.Instance?.PlaySound(UnlockSound);
            LevelButtons[endGroup].GroupProgress = 0;
            LevelButtons[endGroup]
                .AnimatedUnlock(() =>
                {
                    InputBlocker.UnblockInput(token);
                    animationCompleteCallback();
                });
        });
    }

    public void MovePinToGroup(MapPin playerPin, int endGroup, Action animationCompleteCallback)
    {
        const double Time = 0.5;
        // The walk begins once the clouds are gone. Its tween is kept so that Destroyed can stop
        // it when the scene goes away.
        RetreatClouds(endGroup, () =>
        {
            playerPin.Element.LocalPosition = LevelButtons[endGroup - 1].PinPosition;
            SoundManager.Instance?.PlaySound(WalkSound);
            UserPinTween = playerPin
                .Element.LocalMoveTo(LevelButtons[endGroup].PinPosition, Time)
                .With(Ease.Linear)
                .Then(animationCompleteCallback);
        });
    }

    public void ShowLockedGroupTooltip(int indice, Vector2 labelPosition)
    {
        AnalyticsService.MapLevelGroupBlocked(indice);
        PinoTravadoController.Show(labelPosition, indice);
    }

    void OnClickFriendPin(MapPin pin)
    {
        SoundManager.Instance?.PlayClickSound();
        ModalPinDetails.ShowFor(pin);
    }
}
