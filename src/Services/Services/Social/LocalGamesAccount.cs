namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Keeps the saved games in the player's folder, on a computer whose maker has no accounts for players.</summary>
public sealed class LocalGamesAccount(UserFolder folder) : IGamesAccount
{
    public bool IsSupported => true;

    public void Authenticate(Action<bool, string> onResult) => Later(() => onResult(true, ""));

    public void SignOut() { }

    public void Open(string name, Action<ISavedGame?> onResult) =>
        Later(() => onResult(new SavedGame(folder, Path.Combine("saved-games", name))));

    static void Later(Action answer) => Stage.Current.Post(answer);

    sealed class SavedGame(UserFolder folder, string file) : ISavedGame
    {
        public void Read(Action<byte[]?> onResult) => Later(() => onResult(Try(() => folder.Read(file) ?? [])));

        public void Commit(byte[] content, Action<bool> onResult) =>
            Later(() =>
                onResult(
                    Try(() =>
                    {
                        folder.Write(file, content);
                        return content;
                    })
                        is not null
                )
            );

        public void Delete() =>
            Try(() =>
            {
                folder.Delete(file);
                return file;
            });

        static T? Try<T>(Func<T> access)
            where T : class
        {
            try
            {
                return access();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }
}
