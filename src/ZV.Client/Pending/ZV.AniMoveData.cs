namespace ZV;

public class AniMoveData
{
    public void start(float speed, Vector3 direction) => NotBuilt.Call();

    public void reset() => NotBuilt.Call();

    public void setDirection(Vector3 direction) => NotBuilt.Call();

    public bool isFinished() => NotBuilt.Value<bool>();

    public Vector3 CalcRelative(float preAniTime, float deltaAniTime, Vector3 dir) => NotBuilt.Value<Vector3>();
}
