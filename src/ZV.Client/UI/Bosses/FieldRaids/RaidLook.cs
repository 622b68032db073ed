/*
 * Gathers the texts, icons and reward lookups that the raid screens share, so that they present
 * the same state alike. The reward helpers go from an event's ID to its reward row and from a
 * reward group to one item, giving null when a row is missing. The Show methods write straight
 * into the widgets passed to them.
 */
using Shared;

namespace ZV.UI;

/// <summary>Which prizes, realms and achievements the raid screens show, and how.</summary>
internal static class RaidLook
{
    public const int DefaultDepth = -1;
    private const string NotAchieved = "FFFFFF3D";

    public static string PortraitOf(AllianceType realm) =>
        realm.Choose("Face/Portrait_zedazu", "Face/Portrait_rirevaza");

    public static string RankingTitle(bool conquered) =>
        (conquered ? T_FIELDRAID_CONQUER_RANKING : T_FIELDRAID_DAMAGE_RANKING).Text();

    public static string RankingIcon(bool conquered) => conquered ? "Menu/icon_raid_2" : "Menu/button_RvR";

    public static string DamageTitle(AllianceType realm) =>
        $"{realm.Name} {T_WINDOW_FIELDRAID_SIMPLERESULT_DAMAGE_AMOUNT.Text()}";

    /// <summary>The first item of a reward group.</summary>
    public static CostSet? ItemOf(int group) => RewardRows.FirstOf(group) is { } row ? One(row) : null;

    /// <summary>
    /// Only the item's ID comes from the row; the amount is fixed at 1.
    /// </summary>
    public static CostSet One(Data_RewardGroupInfo row) => CostSets.Of((int)CostType.CT_Item, row.RewardParam, 1);

    public static Data_FieldRaidReward? RewardsOfEvent(int eventID) =>
        Design.GetData_BossEventInfo(eventID) is { } row ? Design.GetData_FieldRaidReward(row.Reward) : null;

    /// <summary>
    /// An emblem not achieved is both greyed and tinted. The text isn't derived from achieved, so
    /// the caller must pass the one that fits.
    /// </summary>
    public static void ShowEmblem(Picture icon, Label label, bool achieved, _ID_TextTable text)
    {
        (icon.Gray, icon.Tint) = (!achieved, achieved ? Formats.White : NotAchieved);
        label.Text = text.Text();
    }

    public static void ShowKill(Picture icon, Label label, bool killed) =>
        ShowEmblem(icon, label, killed, killed ? T_FIELDRAID_KILL_SUCCESS : T_FIELDRAID_KILL_FAIL);

    /// <summary>
    /// The cells carry only the item's ID. Type, amount and caption are read from prizes by the
    /// record's index when a slot is drawn, so the list must keep its order while the grid uses it.
    /// </summary>
    public static void ShowPrizes(this UIReuseGrid grid, List<RaidPrize> prizes, int depth = DefaultDepth)
    {
        grid.ShowSlots(
            prizes.Select(prize => new ItemCellData { zParamID = (_ID_Item)prize.Param }),
            (slot, record) => Draw(slot, prizes[record.Index])
        );

        void Draw(ItemSlot slot, RaidPrize prize) =>
            WinFieldRaidInfo._SetReward(
                slot,
                (int)prize.Type,
                prize.Param,
                prize.Amount,
                prize.Title == 0 ? "" : prize.Title.Text(),
                Color.White,
                depth
            );
    }
}
