namespace Quorvel.Pelliwick.Service;

using System.Globalization;

public sealed partial class AnalyticsService
{
    /// <summary>
    /// Something that happened in the game, and who is told of it: the backend's analytics alone, unless it says more.
    /// </summary>
    public sealed class AnalyticsEvent(string name, Dictionary<string, string>? parameters = null)
    {
        public string Name { get; } = name;
        public Dictionary<string, string> Parameters { get; } = parameters ?? [];
        public bool Firebase { get; private set; } = true;
        public bool AppsFlyer { get; private set; }
        public string AppsFlyerName { get; private set; } = name;
        public bool Backend { get; private set; }
        public bool Anonymous { get; private set; }

        /// <summary>Takes the place of a parameter of the same key.</summary>
        public AnalyticsEvent With(string key, object? value)
        {
            Parameters[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
            return this;
        }

        public AnalyticsEvent ToFirebase(bool toFirebase)
        {
            Firebase = toFirebase;
            return this;
        }

        public AnalyticsEvent ToAppsFlyer(bool toAppsFlyer = true, string? appsFlyerName = null)
        {
            AppsFlyer = toAppsFlyer;
            AppsFlyerName = appsFlyerName ?? AppsFlyerName;
            return this;
        }

        /// <param name="anonymous">Tells the server at once and without the player's name, also before the player has agreed to
        /// anything.</param>
        public AnalyticsEvent ToBackend(bool toBackend = true, bool anonymous = false)
        {
            Backend = toBackend;
            Anonymous = anonymous;
            return this;
        }
    }
}
