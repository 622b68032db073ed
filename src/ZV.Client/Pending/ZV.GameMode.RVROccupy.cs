namespace ZV.GameMode;

public class RVROccupy : Base
{
    public Shared.Occupy_Role GetMyRoleType() => NotBuilt.Value<Shared.Occupy_Role>();
}
