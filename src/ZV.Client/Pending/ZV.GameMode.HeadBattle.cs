namespace ZV.GameMode;

public class HeadBattle : Base
{
    public bool IsGameEnd() => NotBuilt.Value<bool>();
}
