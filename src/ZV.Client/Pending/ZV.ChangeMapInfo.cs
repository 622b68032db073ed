namespace ZV;

public class ChangeMapInfo
{
    public string BGM = "";
    public float BGMRestartSec;
    public string AmbientSound = "";
}
