using Shared;
using ZV.UI;

namespace ZV.Logic;

// Looking at another hero, and the names and portraits of the classes.
public static partial class Heroes
{
    private const int BannedForGood = -1;

    private static RemoteInfoManager RemoteHeroes => World.Instance.RemoteInfoManager;

    public static void RequestOtherHeroInfo(long heroIdx)
    {
        Prompts.BeginWait();
        if (IsMyHero(heroIdx) && Me.CurrentHeroList.Find(hero => hero.HIDX == heroIdx) is { } own)
        {
            var showHelmet = Items.IsHelmetViewing(Me.CurrentUnitIdx) ? (byte)1 : (byte)0;
            var title = Me.TitleContainer.CurrentTitleZParamID;
            ReceiveOtherHeroInfo(Error_Remote.SUCCESS, own, title, MyHeroData.GuildSimpleData.GuildName, showHelmet);
        }
        else if (RemoteHeroes.GetRemoteInfo(heroIdx) is { } known)
        {
            Prompts.EndWait();
            ShowRemoteHero(known);
        }
        else
        {
            RemoteHeroes.CurrentRequestHeroIdx = heroIdx;
            Server.ReqRemoteHeroInfo(heroIdx);
        }
    }

    public static void ReceiveOtherHeroInfo(
        Error_Remote error_result,
        HeroSimpleData2 hero,
        int titleID,
        string guildName,
        byte showHelmet
    )
    {
        if (!AcceptLookUp(error_result) || Design.GetData_Hero(hero.ZParamID) is not { } row)
            return;

        var items = Item.ListKnown(hero.EquippedItemList);
        var stats = BaseStats(row, hero.Level);
        stats.setStat(STAT_BattlePower, hero.BattlePower);
        stats.Change(items.SelectMany(item => item.GetAllStatInfoList()), add: true);
        ItemHelper.ChangeStatBySetItem(stats, null, items, true);
        stats.calculate();

        var window = OpenHeroWindow(hero.HeroName);
        var guild = string.IsNullOrEmpty(guildName) ? Formats.Unknown : guildName;
        window?.SetOtherHero(hero, items, stats, TitleText(titleID), guild, showHelmet == 1);
        var live = IsMyHero(hero.HIDX) ? MyHero?.GetBattlePower() : null;
        window?.InitBattlePower((int)(live ?? hero.BattlePower));
    }

    public static void ReceiveRemoteHeroInfo(Error_Remote error_result, RemoteData remoteData)
    {
        if (!AcceptLookUp(error_result))
            return;

        RemoteHeroes.CacheRemoteInfo(remoteData);
        ShowRemoteHero(remoteData);
    }

    internal static ItemData RecordOf(RemoteItemData remote) =>
        new()
        {
            ZParamID = remote.ZParamID,
            EnchantLevel = remote.EnchantLevel,
            BreakCount = remote.BreakCount,
            RemainTime = remote.RemainTime,
            BelongingType = remote.BelongingType,
            itemOptionDataList = remote.Options,
            UniqueOptionDataList = remote.UniqueOptionDataList,
            OptionSkillDataList = remote.OptionSkillDataList,
            SubGrade = remote.SubGrade,
            AcquireType = remote.AcquireType,
            ExtraLevel = remote.ExtraLevel,
            GrowthAttributeDataList = remote.GrowthAttributeDataList,
            JewelLinkList = remote.SocketInfosList.ConvertAll(socket => new JewelLink
            {
                SocketType = socket.SocketType,
                ItemIdx = socket.JewelZParamID,
                Socket = socket.Socket,
            }),
        };

    public static string GetHeroClassName(_ID_Hero heroID, int secondClassID) =>
        Design.GetData_SecondClass(secondClassID) is { } second ? Names.SecondClass(second.ID)
        : HeroClass.Of(heroID) is { } first ? first.Name.Text()
        : "invalid";

    public static string GetHeroPortraitIconName(_ID_Hero heroID, int secondClassID) =>
        Design.GetData_SecondClass(secondClassID)?.IconPortrait ?? HeroClass.Of(heroID)?.Portrait ?? "";

    /// <summary>Zero when the hero is not banned, -1 when the ban never ends.</summary>
    public static int GetHeroBanEndUnixTime(_ID_Hero hero_id) =>
        Me.CurrentAccountData.HeroList.Find(hero => hero.ZParamID == (int)hero_id) switch
        {
            { HeroBanState: (byte)SharedWeb.HeroBanState.Limit } hero => hero.HeroBanEndUnixTime,
            { HeroBanState: (byte)SharedWeb.HeroBanState.Infinity } => BannedForGood,
            _ => 0,
        };

    private static void ShowRemoteHero(RemoteData data)
    {
        if (Design.GetData_Hero(data.ZParamID) is not { } row)
            return;

        var stats = BaseStats(row, data.HeroLevel);
        stats.setStat(STAT_BattlePower, data.BattlePower);
        foreach (var stat in data.Stats)
            stats.setStat((_ID_StatInfo)stat.First, stat.Second);

        var window = OpenHeroWindow(data.HeroName);
        window?.SetOtherHero(data, data.EquippedItems.ConvertAll(ItemOf), stats, TitleText(data.EquippedTitle));
        window?.InitBattlePower(data.BattlePower);
    }

    private static Item ItemOf(RemoteItemData remote)
    {
        Item item = new(RecordOf(remote));
        item.SetRemoteItemDataList(remote.SocketInfosList);
        return item;
    }

    private static WinOtherHeroInfo? OpenHeroWindow(string heroName)
    {
        var window = WorldScreen.Open<WinOtherHeroInfo>();
        window?.SetWindowTitle(heroName);
        return window;
    }

    private static string TitleText(int titleID) => Me.TitleContainer.GetTitleByID(titleID)?.Name ?? Formats.Unknown;

    private static bool AcceptLookUp(Error_Remote result)
    {
        Prompts.EndWait();
        if (result == Error_Remote.SUCCESS)
            return true;

        PacketResult.ShowErrorResult(result);
        if (result == Error_Remote.FAILED_NOT_EXIST_HERO)
            ForgetHero(RemoteHeroes.CurrentRequestHeroIdx);
        RemoteHeroes.CurrentRequestHeroIdx = 0;
        return false;
    }

    private static void ForgetHero(long heroIdx)
    {
        var friends = Me.FriendContainer;
        if (friends.IsBlockedHero(heroIdx))
        {
            friends.RemoveBlock(heroIdx);
            Friend.RefreshBlockUI(false);
        }
        if (friends.IsFriend(heroIdx))
        {
            var state = friends.GetFriendStateByIndex(heroIdx);
            friends.DeleteFriendInfo(heroIdx);
            Friend.RefreshUI(state, false);
        }
    }
}
