namespace ZV;

/// <summary>
/// Camera work for one class of hero. The groups of the other classes are removed before the cut scene plays.
/// </summary>
public sealed class InGameCameraActorGroup : TrackGroup
{
    public _ID_Hero HeroID;
}
