/*
 * Fills the page for the party raid that the player picks. ChooseDungeon finds the dungeon's row
 * by ID, and _ShowMultiRaidDetailInfo stores it, marks it in the list and writes its texts,
 * requirements, remaining entries, teleport price and rewards. The chosen dungeon and its price
 * remain in fields, and choosing another dungeon replaces both.
 */
namespace ZV.UI;

// The page of party raids: what the chosen one asks for and pays.
public sealed partial class WinFieldRaidInfo
{
    private Label _raidDungeon_Title = null!;
    private Label _raidDungeon_Desc = null!;
    private Label _raidDungeon_ReviveLimit = null!;
    private Label _raidDungeon_BattlePower = null!;
    private Label _raidDungeon_Level = null!;
    private Label _remain_count = null!;
    private Label _enterCostAmount = null!;
    private Picture _enterCurrency = null!;
    private Picture _texRaidDungeonImage = null!;
    private List<UIReuseGrid> _gridReward_Dungeon = [];
    private Data_DungeonInfo? _selectedDungeonInfo;
    private Price? _teleportPrice;

    public Data_DungeonInfo? GetSelectedDungeonInfo() => _selectedDungeonInfo;

    /// <summary>
    /// Only falling short counts as unmet: for a need of 50, holding 49 marks the number and
    /// holding 50 leaves it plain.
    /// </summary>
    private static string Requirement(_ID_TextTable text, int needed, long held) =>
        text.Text(held < needed ? Formats.Unmet(Formats.Grouped(needed)) : Formats.Grouped(needed));

    private void ChooseDungeon(int dungeonID)
    {
        // An ID without a row is logged, and the page keeps the dungeon it showed.
        if (Design.GetData_DungeonInfo(dungeonID) is { } dungeon)
            _ShowMultiRaidDetailInfo(dungeon);
        else
            Logger.error("존재하지 않는 멀티던전 정보를 클릭, dungeonId:{0}", dungeonID);
    }

    private void _ShowMultiRaidDetailInfo(Data_DungeonInfo dungeon)
    {
        _selectedDungeonInfo = dungeon;
        _wig_raidInfoScroll.Select(dungeon);
        (_raidDungeon_Title.Text, _raidDungeon_Desc.Text) = (
            Names.Dungeon(dungeon.ID),
            Names.DungeonDescription(dungeon.ID)
        );
        _texRaidDungeonImage.ShowArt(dungeon.SubTexture);
        _raidDungeon_ReviveLimit.Text = T_WINDOW_RAIDDUNGEON_ENTRY_REVIVE_LIMIT.Text(dungeon.ReviveCash_Count);
        _raidDungeon_Level.Text = Requirement(
            T_WINDOW_RAIDDUNGEON_ENTRY_LEVEL,
            dungeon.OpenHeroLevel,
            MyHeroData.Level
        );
        _raidDungeon_BattlePower.Text = Requirement(
            T_WINDOW_RAIDDUNGEON_ENTRY_CP,
            dungeon.OpenCombatPower,
            MainHero.Power
        );

        // Without a record of entries the full allowance counts as left, so a StartParam of 3
        // reads 3/3 and the teleport button stays usable.
        var entries =
            Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)dungeon.ID)?.enterRemainCount
            ?? dungeon.StartParam;
        _remain_count.Text =
            $"{T_WINDOW_STORY_DUNGEON_COUNT.Text().Tinted(Formats.Caption)} {entries}/{dungeon.StartParam}";
        _teleportButton.SetUsable(entries > 0, ButtonFace.Accent, explains: true);
        ShowTeleportCost(dungeon);
        _InitMultiDungeonReward((_ID_DungeonInfo)dungeon.ID);
    }

    private void ShowTeleportCost(Data_DungeonInfo dungeon)
    {
        // Null when there is no price for the map, in which case the amount is left blank.
        _teleportPrice = ServicePrices.ForTeleport(dungeon.PairMapID);
        _enterCostAmount.Text = _teleportPrice is null ? "" : $"X {Formats.Grouped(_teleportPrice.Money)}";
        if (_teleportPrice is { } price)
            _enterCurrency.ShowCoin(price.Currency);
    }

    private void _InitMultiDungeonReward(_ID_DungeonInfo dungeon)
    {
        var clear = Me.DungeonManager.GetDungeonClearRewardList(dungeon, out _);
        var extra = Me.DungeonManager.GetExtraRewardInfo(dungeon);
        // The first grid takes the rewards for clearing and the second the extra ones, so the list
        // needs two grids in this order. Rows that do not suit the player's class are left out.
        _gridReward_Dungeon[0].ShowRewards(clear.Where(row => row.SuitsMyClass));
        _gridReward_Dungeon[1].ShowRewards(extra.Where(row => row.SuitsMyClass));
    }
}
