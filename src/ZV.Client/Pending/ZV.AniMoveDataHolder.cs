namespace ZV;

public class AniMoveDataHolder : HideSingletonMB<AniMoveDataHolder>
{
    public AniMoveData? get(string name) => NotBuilt.Value<AniMoveData?>();
}
