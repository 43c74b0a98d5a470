namespace Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>
/// Small values by key, each a whole number, a fraction or a text. They reach the disk at the next <see cref="Flush"/>.
/// </summary>
public interface IPreferenceStore
{
    bool HasKey(string key);
    int GetInt(string key, int whenAbsent);
    float GetFloat(string key, float whenAbsent);
    string GetString(string key, string whenAbsent);
    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetString(string key, string value);
    void DeleteKey(string key);
    void DeleteAll();
    void Flush();
}
