using Shared;
using CostType = ZParam3.ZParamData_Ziv.CostType;
using EventType = ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Network;

// What purchases, boxes and events hand out.
public sealed partial class GameSender_Internal
{
    private const int RewardedMissionDays = 2;

    private readonly Dictionary<int, int> _boughtCounts = [];
    private readonly HashSet<EventType> _checkedIn = [];
    private bool _playTimeClaimed;

    /// <summary>The first mission of each open day is done, and the others are under way.</summary>
    private static EventMissionData MissionEvent(Data_EventMissionTitle title) =>
        new()
        {
            EventID = title.Index,
            Attend = RewardedMissionDays,
            Missions = ZParam
                .FindDataList(Design.GetAllData_EventMission(), row => row.EventID == title.Index)
                .ConvertAll(row => new EventMissionSyncData
                {
                    EventID = row.EventID,
                    Day = (byte)row.Day,
                    Order = (byte)row.Order,
                    State = row.Order == 1 ? AchievementState.Completed : AchievementState.Proceeding,
                    Progress = row.Order == 1 ? row.ConditionAmount : 0,
                }),
        };

    /// <summary>Only levels are counted offline.</summary>
    private static AchievementData LastingAchievement(Data_Achievement row)
    {
        var progress =
            row.MissionType == (int)ZParam3.ZParamData_Ziv.AchievementMission.AM_HeroLevel
                ? Math.Min(MyHeroData.Level, row.ConditionAmount)
                : 0;
        return new()
        {
            ZParamID = row.ID,
            State = progress >= row.ConditionAmount ? AchievementState.Completed : AchievementState.Proceeding,
            ProgressCount = progress,
        };
    }

    /// <summary>One reward for each box, by the weights of the hero's class.</summary>
    private static List<CostSet> DrawBoxes(CostSet boxes)
    {
        var group = Design.GetData_UnidentifiedItemInfo(boxes.Param)?.Group1;
        var rows = ZParam.FindDataList(
            Design.GetAllData_RewardGroupInfo(),
            row => row.Group == group && Weight(row) > 0
        );
        return rows.Count == 0 ? [boxes] : [.. Enumerable.Range(0, boxes.Amount).Select(_ => Draw())];

        CostSet Draw()
        {
            var roll = Rng.Range(0, rows.Sum(Weight));
            var row = rows.First(row => (roll -= Weight(row)) < 0);
            return Lot(row.RewardType, row.RewardParam, Rng.Range(row.RewardMin, row.RewardMax + 1));
        }

        static int Weight(Data_RewardGroupInfo row) =>
            Me.CurrentHeroID switch
            {
                _ID_Hero.H_Assassin => row.AssassinProp,
                _ID_Hero.H_Mage => row.MageProp,
                _ID_Hero.H_Gunslinger => row.GunslingerProp,
                _ => row.WarriorProp,
            };
    }

    private static IEnumerable<ItemData> Gains(int itemID, int count) =>
        Gained(itemID, 1) is var first && new Item(first).MaxStackCount > 1
            ? [Gained(itemID, count)]
            : [first, .. Enumerable.Range(1, count - 1).Select(_ => NewItem(itemID, 1))];

    // A companion is owned only once, so its row's number serves as its own.
    private void Deliver(
        ItemUpdateType source,
        List<CostSet> goods,
        List<CostData> costs,
        List<ItemData> items,
        List<CostSet> shown
    )
    {
        List<int> Of(CostType type) => [.. goods.Where(lot => lot.Type == (int)type).Select(lot => lot.Param)];

        _receiver.Send_UpdateCostNItemDatas(
            source,
            costs,
            items,
            Of(CostType.CT_Wing)
                .ConvertAll(id => new Shared.WingData
                {
                    WingIdx = id,
                    ZParamID = id,
                    EnchantLevel = 1,
                }),
            Of(CostType.CT_Ride)
                .ConvertAll(id => new RideData
                {
                    Idx = id,
                    ZParamID = id,
                    RideEssenceZParamIDs = FirstEssences(Design.GetData_RideInfo(id) ?? new()),
                }),
            Of(CostType.CT_Costume).ConvertAll(id => new CostumeData { CostumeIdx = id, ZParamID = id }),
            Of(CostType.CT_Fairy)
                .ConvertAll(id => new FairyData
                {
                    FairyIdx = id,
                    ZParamID = id,
                    EnchantLevel = 1,
                    grade = 1,
                }),
            shown,
            []
        );
    }

    private void Award(params IEnumerable<CostSet> rewards) => _buyItem(ItemUpdateType.Quest, [.. rewards], [], 0);

    private void AwardCheckIn(EventType type)
    {
        var day = (Me.EventContainer.GetAttendData(type)?.AttendCount ?? 0) + 1;
        if (
            type == EventType.EventType_RegularAttend
            && _checkedIn.Add(type)
            && Design.GetData_RegularAttendReward(day) is { } row
        )
            Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
    }

    private void AwardPlayTime()
    {
        _playTimeClaimed = true;
        Award(
            Me.EventContainer.GetConnectedTimeDataList()
                .Where(step => !step.Rewarded)
                .Select(step => Design.GetData_ConnectedTimeReward(step.Index))
                .OfType<Data_ConnectedTimeReward>()
                .Select(row => Lot(row.RewardType, row.RewardParam, row.RewardAmount))
        );
    }

    private void AwardMission(int eventID, int day, int order)
    {
        if (
            ZParam.FindData(
                Design.GetAllData_EventMission(),
                row => (row.EventID, row.Day, row.Order) == (eventID, day, order)
            ) is
            { } row
        )
            Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
    }
}
