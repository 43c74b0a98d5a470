/*
 * Names the "BookLibrary" scene and carries whether the store was selected.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

public sealed class BookLibrarySceneData(bool bookstoreSelected) : GameManager.SceneData("BookLibrary")
{
    public bool BookstoreSelected { get; } = bookstoreSelected;
}
