namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>Remembers where elements lay, to put them back.</summary>
public sealed class ValuesAssist
{
    public Dictionary<string, RectTransformEssentials> Originals { get; } = [];

    public void AddOriginalValues(string varName, Element element) => Originals.Add(varName, new(element));

    public void GetOriginalValues(string varName, Element element)
    {
        GetOriginalValuesFromSkeleton(varName, element);
        element.AnchoredPosition = Originals[varName].AnchoredPosition;
    }

    /// <summary>Puts all back but the position, which belongs to the figure's animation.</summary>
    public void GetOriginalValuesFromSkeleton(string varName, Element element)
    {
        var original = Originals[varName];
        (element.AnchorMin, element.AnchorMax, element.SizeDelta) = (original.AnchorMin, original.AnchorMax, original.SizeDelta);
    }
}

/// <summary>Where an element lay.</summary>
public sealed class RectTransformEssentials(Element element)
{
    public Vector2 AnchorMin { get; } = element.AnchorMin;

    public Vector2 AnchorMax { get; } = element.AnchorMax;

    public Vector2 AnchoredPosition { get; } = element.AnchoredPosition;

    public Vector2 SizeDelta { get; } = element.SizeDelta;
}
