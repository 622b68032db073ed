namespace ZV.GameMode;

public class HeadBattle() : UnbuiltMode(Type.HeadBattle)
{
    public bool IsGameEnd() => NotBuilt.Value<bool>();
}
