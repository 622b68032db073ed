/*
 * Shows guild dungeon or raid boss results; the first argument's type selects the overload.
 */
namespace ZV.UI;

public class FieldRaidSimpleResult : Widget
{
    public void Show(Shared.GuildDungeonResult result, Action? destroyed) => NotBuilt.Call();

    /// <summary>
    /// Unlike the guild form, this one requires a non-null destroyed callback.
    /// </summary>
    public void Show(Shared.RaidBossResult result, BossEventInfo info, Action destroyed) => NotBuilt.Call();
}
