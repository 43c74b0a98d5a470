/*
 * Names the ready-made looks of the default button and ties each to its parts. The Presets table
 * gives type, size, colour and icon for a preset, and UrgencyOf ranks it for the Enter key. Every
 * preset has a row in the table, and a new one needs its own, or looking it up by key fails.
 * Without an arm in UrgencyOf it gets the middle rank, 1.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using static ButtonProperties;

public sealed partial class DefaultButtonTemplate
{
    /// <summary>
    /// The members carry no numbers of their own, so their values follow their order here. One put
    /// in between shifts all that come after it, which matters wherever a value is kept as a
    /// number.
    /// </summary>
    public enum Preset
    {
        /// <summary>
        /// As the first member it is also the default value of the enum. It ranks 3, ahead of its
        /// small and tiny kin with 2.
        /// </summary>
        MainActionMedium,
        MainActionSmall,
        /// <summary>
        /// Purple, with the middle rank 1, so Enter may still choose it, unlike the red cancel
        /// presets.
        /// </summary>
        DismissalMedium,
        DismissalSmall,
        /// <summary>
        /// Ranks -1, as do the small one and the two disconnect presets; these four are the ones
        /// that refuse.
        /// </summary>
        CancelMedium,
        CancelSmall,
        /// <summary>
        /// Yellow where the main action is green, but equal to it in rank: 3 for medium, 2 for
        /// small.
        /// </summary>
        SpecialActionMedium,
        SpecialActionSmall,
        SecondaryActionMedium,
        SecondaryActionSmall,
        FacebookConnect,
        FacebookConnectSmall,
        /// <summary>
        /// Small, though the connecting preset is medium; the Play Services pair is medium both
        /// ways.
        /// </summary>
        FacebookDisconnect,
        /// <summary>
        /// Blue like the connecting presets, but with text only and no icon.
        /// </summary>
        FacebookOnlyMedium,
        FacebookOnlySmall,
        /// <summary>
        /// Differs from its counterpart to the eye only by green against red, since both icons lead
        /// to the trophy picture.
        /// </summary>
        PlayServicesConnect,
        PlayServicesDisconnect,
        /// <summary>
        /// Medium and green like the main action, yet its rank is 1, so a main action beside it
        /// comes first for Enter.
        /// </summary>
        AcceptDoubleReward,
        /// <summary>
        /// Shows the icon alone, as do the small and tiny green ones; the medium yellow one has a
        /// text as well.
        /// </summary>
        RewardedVideoSmallYellow,
        RewardedVideoSmallGreen,
        SkipSmallPink,
        MainActionTiny,
        RewardedVideoTinyGreen,
        /// <summary>
        /// Has no colour of its own, nor has the small one: a pink button that takes this preset
        /// gets the coin and the medium size and stays pink.
        /// </summary>
        CoinMedium,
        CoinSmall,
        /// <summary>
        /// The icon alone, whereas the pink skip preset has a text beside it.
        /// </summary>
        SkipOnlySmallGreen,
        ArchiveSmall,
        /// <summary>
        /// The three of this name differ in size only: green, with icon and text, and of rank 1.
        /// </summary>
        RevuMedium,
        RevuSmall,
        RevuTiny,
        RewardedVideoMediumYellow,
    }

    /// <summary>What Enter presses first: what leads on, then what else there is to choose, and never what refuses.</summary>
    static int UrgencyOf(Preset preset) =>
        preset switch
        {
            Preset.MainActionMedium or Preset.SpecialActionMedium => 3,
            Preset.MainActionSmall or Preset.SpecialActionSmall or Preset.MainActionTiny => 2,
            Preset.CancelMedium or Preset.CancelSmall or Preset.FacebookDisconnect or Preset.PlayServicesDisconnect => -1,
            _ => 1,
        };

    /// <summary>What the presets stand for; one without a colour keeps that which the button had.</summary>
    static readonly Dictionary<Preset, (ButtonType Type, ButtonSize Size, ButtonColor? Color, ButtonIcon Icon)> Presets = new()
    {
        [Preset.MainActionMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Green, ButtonIcon.None),
        [Preset.MainActionSmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Green, ButtonIcon.None),
        [Preset.DismissalMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Purple, ButtonIcon.None),
        [Preset.DismissalSmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Purple, ButtonIcon.None),
        [Preset.CancelMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Red, ButtonIcon.None),
        [Preset.CancelSmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Red, ButtonIcon.None),
        [Preset.SpecialActionMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Yellow, ButtonIcon.None),
        [Preset.SpecialActionSmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Yellow, ButtonIcon.None),
        [Preset.SecondaryActionMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Pink, ButtonIcon.None),
        [Preset.SecondaryActionSmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Pink, ButtonIcon.None),
        [Preset.FacebookConnect] = (ButtonType.IconWithText, ButtonSize.Medium, ButtonColor.Blue, ButtonIcon.Facebook),
        [Preset.FacebookConnectSmall] = (ButtonType.IconWithText, ButtonSize.Small, ButtonColor.Blue, ButtonIcon.Facebook),
        [Preset.FacebookDisconnect] = (ButtonType.IconWithText, ButtonSize.Small, ButtonColor.Red, ButtonIcon.Facebook),
        [Preset.FacebookOnlyMedium] = (ButtonType.TextOnly, ButtonSize.Medium, ButtonColor.Blue, ButtonIcon.None),
        [Preset.FacebookOnlySmall] = (ButtonType.TextOnly, ButtonSize.Small, ButtonColor.Blue, ButtonIcon.None),
        [Preset.PlayServicesConnect] = (
            ButtonType.IconWithText,
            ButtonSize.Medium,
            ButtonColor.Green,
            ButtonIcon.PlayServicesConnect
        ),
        [Preset.PlayServicesDisconnect] = (
            ButtonType.IconWithText,
            ButtonSize.Medium,
            ButtonColor.Red,
            ButtonIcon.PlayServicesDisconnect
        ),
        [Preset.AcceptDoubleReward] = (
            ButtonType.IconWithText,
            ButtonSize.Medium,
            ButtonColor.Green,
            ButtonIcon.VideoRewardGreen
        ),
        [Preset.RewardedVideoSmallYellow] = (
            ButtonType.IconOnly,
            ButtonSize.Small,
            ButtonColor.Yellow,
            ButtonIcon.VideoRewardYellow
        ),
        [Preset.RewardedVideoSmallGreen] = (
            ButtonType.IconOnly,
            ButtonSize.Small,
            ButtonColor.Green,
            ButtonIcon.VideoRewardGreen
        ),
        [Preset.SkipSmallPink] = (ButtonType.IconWithText, ButtonSize.Small, ButtonColor.Pink, ButtonIcon.SkipPink),
        [Preset.MainActionTiny] = (ButtonType.TextOnly, ButtonSize.Tiny, ButtonColor.Green, ButtonIcon.None),
        [Preset.RewardedVideoTinyGreen] = (ButtonType.IconOnly, ButtonSize.Tiny, ButtonColor.Green, ButtonIcon.VideoRewardGreen),
        [Preset.CoinMedium] = (ButtonType.IconWithText, ButtonSize.Medium, null, ButtonIcon.Coin),
        [Preset.CoinSmall] = (ButtonType.IconWithText, ButtonSize.Small, null, ButtonIcon.Coin),
        [Preset.SkipOnlySmallGreen] = (ButtonType.IconOnly, ButtonSize.Small, ButtonColor.Green, ButtonIcon.SkipGreen),
        [Preset.ArchiveSmall] = (ButtonType.IconOnly, ButtonSize.Small, ButtonColor.Green, ButtonIcon.Archive),
        [Preset.RevuMedium] = (ButtonType.IconWithText, ButtonSize.Medium, ButtonColor.Green, ButtonIcon.Revu),
        [Preset.RevuSmall] = (ButtonType.IconWithText, ButtonSize.Small, ButtonColor.Green, ButtonIcon.Revu),
        [Preset.RewardedVideoMediumYellow] = (
            ButtonType.IconWithText,
            ButtonSize.Medium,
            ButtonColor.Yellow,
            ButtonIcon.VideoRewardYellow
        ),
        [Preset.RevuTiny] = (ButtonType.IconWithText, ButtonSize.Tiny, ButtonColor.Green, ButtonIcon.Revu),
    };
}
