namespace ZV.GameMode;

public class RVROccupyTutorial : Base
{
    public bool IsTutorialGimmick(GimmickType gimmickType) => NotBuilt.Value<bool>();
}
