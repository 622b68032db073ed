/*
 * Looks up roles and results by an int unit index but leadership by a long hero index, so callers
 * must not mix the two.
 */
namespace ZV.GameMode;

public class RVROccupy() : UnbuiltMode(Type.RVROccupy)
{
    public Shared.Occupy_Role GetMyRoleType() => NotBuilt.Value<Shared.Occupy_Role>();

    public bool IsGameEnd() => NotBuilt.Value<bool>();

    public Shared.OccupyHeroResult? GetRVRHeroInfo(int unitIdx) => NotBuilt.Value<Shared.OccupyHeroResult?>();

    public void SetRoleEmblem(int unitIdx, Shared.Occupy_Role role) => NotBuilt.Call();

    public long CurrentLeaderHeroIdx { get; set; }

    /// <summary>
    /// Does not compare heroIdx with CurrentLeaderHeroIdx; the answer comes from NotBuilt.
    /// </summary>
    public bool IsLeader(long heroIdx) => NotBuilt.Value<bool>();
}
