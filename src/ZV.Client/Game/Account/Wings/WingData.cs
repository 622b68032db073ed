using ZV.UI;

namespace ZV;

/// <summary>One wing with its promotions: the grade the hero owns, or the first grade as a placeholder.</summary>
public sealed class WingData
{
    private const int StatSlots = 3;
    private const int MaxPromotionsSearched = 10;

    private readonly List<WingStatInfo_Equip> _equipStatList = [];
    private Shared.WingData _db_data;

    public WingData(int zparamID)
    {
        _db_data = new() { WingIdx = -1, ZParamID = zparamID };
        WingZParamData = Design.GetAllData_WingInfo()[zparamID];
        SetLevel(1);
    }

    public WingData(Shared.WingData wingData)
        : this(wingData.ZParamID) => UpdateWingInfo(wingData);

    public Data_WingInfo WingZParamData { get; private set; }
    public bool HasItem { get; private set; }
    public int EnchantLevel { get; private set; }

    /// <summary>The accumulated ether at which the next level is reached.</summary>
    public int MaxEther { get; private set; }

    public int ZParamID => _db_data.ZParamID;
    public long DB_Idx => _db_data.WingIdx;
    public int GroupID => WingZParamData.ListGroup;
    public int Ether => _db_data.AccEther;
    public bool IsEquipped => _db_data.IsEquipped;
    public bool IsMaxLevel => HasItem && EnchantLevel >= WingZParamData.MaxLevel;
    public bool IsMaxGrade => HasItem && WingZParamData.TranscendenceResultID == 0;
    public bool EnableAddEther => HasItem && !IsMaxLevel && Holdings.Of(CurrencyType.Ether) >= Logic.Wing.GetMaxEther();
    public bool IsActiveBadge => IsMaxLevel ? !IsMaxGrade : EnableAddEther;
    public bool IsNewBadge => HasItem && BadgeManager.Contain(BadgeType.Wing, WingZParamData.ID);

    public Shared.WingData GetSharedWingData() => _db_data;

    public List<WingStatInfo_Equip> GetWingEquipStatInfoList() => _equipStatList;

    /// <summary>Takes the server's record, unless it is of a lower grade than the one held.</summary>
    public void UpdateWingInfo(Shared.WingData wingData)
    {
        if (Design.GetData_WingInfo(wingData.ZParamID) is not { } row || row.Grade < WingZParamData.Grade)
            return;

        WingZParamData = row;
        _db_data = wingData;
        HasItem = true;
        SetLevel(Logic.Wing.GetWingLevelByTotalEther(Ether));
    }

    /// <summary>Adds ether ahead of the server's answer; true when that gains a level.</summary>
    public bool EnchantWingByEther(int deltaEther)
    {
        _db_data.AccEther += deltaEther;
        if (Ether < MaxEther)
            return false;

        SetLevel(Logic.Wing.GetWingLevelByTotalEther(Ether));
        return true;
    }

    private void SetLevel(int level)
    {
        EnchantLevel = level;
        MaxEther = Logic.Wing.GetWingMaxEther(level);
        _equipStatList.Replace(Enumerable.Range(0, StatSlots).Select(EquipStatOf).OfType<WingStatInfo_Equip>());
    }

    // A slot that only a promoted wing fills is listed closed, with its value at the moment of that promotion.
    private WingStatInfo_Equip? EquipStatOf(int slot)
    {
        var row = WingZParamData;
        var level = EnchantLevel;
        for (var promotions = 0; promotions <= MaxPromotionsSearched; promotions++)
        {
            var (stat, value, perLevel) = slot switch
            {
                0 => (row.BasicOption, row.BasicOptionValue, row.BasicOptionValueAdd),
                1 => (row.SubOption_1, row.SubOptionValue_1, row.SubOptionValueAdd_1),
                _ => (row.SubOption_2, row.SubOptionValue_2, row.SubOptionValueAdd_2),
            };
            if (stat != 0)
                return new()
                {
                    StatType = (_ID_StatInfo)stat,
                    Value = value + level * perLevel,
                    OpenGrade = row.Grade,
                    IsOpen = HasItem && promotions == 0,
                };

            level = row.MaxLevel;
            row = Design.GetData_WingInfo(row.TranscendenceResultID);
            if (row is null)
                return null;
        }

        Logger.error("날개 스탯 {0}번째 인덱스 데이터를 찾는데 10번 넘개 루프 하고 있다.", slot);
        return null;
    }
}
