namespace Quorvel.Engine;

/// <summary>Keeps its element at the joint of a figure's bone.</summary>
public sealed class BoneFollower : Component
{
    public required Figure Figure { get; init; }

    public required string Bone { get; init; }

    protected internal override void LateUpdate()
    {
        if (Figure.Exists) Element.WorldPosition = Figure.BonePosition(Bone);
    }
}
