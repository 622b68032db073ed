namespace ZV.Engine;

/// <summary>Names the actor of the items under it. The game derives groups whose actor it finds at run time.</summary>
public class TrackGroup : Component
{
    [Authored]
    public Transform? Actor { get; set; }
}
