namespace ZV.GameMode;

public class Arena : Base
{
    public bool hasCrown() => NotBuilt.Value<bool>();

    public bool IsGameEnd { get; set; }

    public void StartDeathCamera() => NotBuilt.Call();
}
