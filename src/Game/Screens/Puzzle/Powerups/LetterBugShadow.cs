namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Marks the cell below a letter bug that is carried, with a ring around it while its letter is missing.</summary>
public sealed class LetterBugShadow<T>(Element ring, Sprite look)
    where T : Component
{
    const float Lift = 45;

    static readonly SoundClip MovementSfx = SoundManager.Effect("tab_tick"),
        UseSfx = SoundManager.Effect("reveal_letter");

    (Picture Image, Sprite? Before) marked;

    /// <summary>Null while there is none below it.</summary>
    public T? Cell { get; private set; }

    public void MoveTo(T? cell, Picture? image, Vector2 scale, bool open)
    {
        if (cell == Cell)
            return;
        Leave();
        if (cell is null)
            return;
        (Cell, marked) = (cell, (image!, image!.Sprite));
        image.Sprite = look;
        (ring.WorldPosition, ring.Scale, ring.Active) = (cell.Element.WorldCentre, scale, open);
        SoundManager.Instance?.PlaySound(MovementSfx);
    }

    /// <returns>The cell that was marked.</returns>
    public T? Leave()
    {
        var left = Cell;
        if (left is not null)
            marked.Image.Sprite = marked.Before;
        (Cell, ring.Active) = (null, false);
        return left;
    }

    /// <summary>Sets out to lay a letter into a cell.</summary>
    public static Tween FlyTo(Element bug, Vector2 position)
    {
        SoundManager.Instance?.PlaySound(UseSfx);
        return bug.WorldMoveTo(position + new Vector2(0, Lift * bug.Stage!.Scale), 0.15);
    }
}
