namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.View.Map;

/// <summary>Clouds over the part of the map that is still ahead, drawn back a fifth of the map at a time.</summary>
public sealed class MapCloudController : Component
{
    public const int MapDivisions = 5;

    public required MapCloudView MapCloudView { get; init; }

    public Vector2 MapSize { get; private set; }

    /// <summary>Up to here the map can be seen.</summary>
    public float MaxX { get; private set; }

    public void Setup(Vector2 mapSize, float maxX)
    {
        (MapSize, MaxX) = (mapSize, maxX);
        MapCloudView.Setup(mapSize, SectionForXPosition(maxX), MapDivisions);
    }

    public int SectionForXPosition(float xPosition) => (int)Math.Ceiling(xPosition / ((double)MapSize.X / MapDivisions));

    public bool CloudsShouldRetreat(float nextMaxX) =>
        GrupoABService.SeeNuvemMapa() && SectionForXPosition(nextMaxX) > SectionForXPosition(MaxX);

    public void RetreatClouds(float nextMaxX, Action callback)
    {
        if (CloudsShouldRetreat(nextMaxX))
            AnimateCloudsRetreat(SectionForXPosition(nextMaxX), callback);
        else
            callback();
    }

    public void AnimateCloudsRetreat(int section, Action callback) => MapCloudView.RevealMap(section, callback);
}
