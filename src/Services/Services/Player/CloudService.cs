namespace Quorvel.Pelliwick.Service;

/// <summary>The place for what should follow the player to another device. A desktop has none, so nothing is kept.</summary>
public static class CloudService
{
    public const string ICLOUD_KEY_PLAYER_TOKEN = "8f79af8b-5c99-48b8-abd7-c61d2f279117";
    public const string ICLOUD_KEY_PLAYER_LANGUAGE = "09939e1a-9609-45a6-af1a-69fb467207a9";
    public const string ICLOUD_KEY_PLAYER_COUNTRY = "5fa1475d-0d91-493d-92f8-03bf2f56ae1c";
    public const string ICLOUD_KEY_DEVICE_ID = "acbdf862-a452-46b2-bfa0-c0efba86c5ce";

    public static void Save(string value, string key) { }

    public static string GetString(string key) => "";

    public static void DeleteAll() { }
}
