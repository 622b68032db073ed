namespace ZV;

public class Area : Behaviour
{
    public Vector3 getPosition() => NotBuilt.Value<Vector3>();
}
