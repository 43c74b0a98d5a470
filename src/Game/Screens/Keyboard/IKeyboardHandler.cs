namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>A screen that takes what is typed: a letter, nothing for the delete key, a blank for the space bar.</summary>
public interface IKeyboardHandler
{
    void OnKeyBoardKeyClick(string key);
}
