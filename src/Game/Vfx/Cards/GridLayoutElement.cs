namespace Quorvel.Pelliwick.View;

/// <summary>Something in a <see cref="GridView"/>, which can fit itself into its cell.</summary>
public class GridLayoutElement : Component
{
    public void FixLayout() => Run(UpdateLayout());

    public virtual IEnumerator<Wait> UpdateLayout()
    {
        yield return Wait.FrameEnd;
    }
}
