namespace Quorvel.Engine;

/// <summary>Two numbers between which chance decides; a single number leaves it nothing to decide.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float both) => new(both, both);

    public static implicit operator Between((float Min, float Max) ends) => new(ends.Min, ends.Max);

    internal float Pick(Random chance) => Min == Max ? Min : Min + (Max - Min) * chance.NextSingle();
}
