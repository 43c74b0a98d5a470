namespace Quorvel.Pelliwick.Service;

// The consent to the terms. Who has not agreed yet is counted without a name.
public sealed partial class AnalyticsService
{
    public static void ModalGdprAppeared(bool newUser) => TrackConsent("modal_gdpr_appeared", newUser);

    public static void ModalGdprAppearedFirstTime(bool newUser) => TrackConsent("modal_gdpr_appeared_first_time", newUser);

    public static void ModalGdprAccepted(bool newUser) => TrackConsent("modal_gdpr_accepted", newUser);

    static void TrackConsent(string name, bool newUser) =>
        TrackEvent(new AnalyticsEvent(name).With("newUser", newUser).ToFirebase(false).ToBackend(anonymous: true));
}
