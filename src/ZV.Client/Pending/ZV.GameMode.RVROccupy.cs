namespace ZV.GameMode;

public class RVROccupy : Base
{
    public Shared.Occupy_Role GetMyRoleType() => NotBuilt.Value<Shared.Occupy_Role>();

    public bool IsGameEnd() => NotBuilt.Value<bool>();
}
