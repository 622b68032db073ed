namespace ZV.UI;

/// <summary>A hero's profile: who it is, its stats and what it owns.</summary>
public sealed class WigHeroDetailInfo : Widget
{
    private List<StatInfo> _statInfoList = [];
    private long _battlePower;

    public void SetHeroBaseInfo(int level, string name, string designation, string guildName, string className)
    {
        LabelOf("LabelLV")?.Text = T_LOBBY_LEVEL.Text(level);
        LabelOf(Constants.LABEL_NAME)?.Text = name;
        SetLine("LabelDesignation", designation);
        SetLine("LabelGuild", guildName);
        SetLine("LabelClass", className);
    }

    public void setBattlePower(long battlePower) => _battlePower = battlePower;

    public void SetStats(UnitStat heroStat) =>
        _statInfoList.ForEach(line =>
            line.SetValue(line.GetStatType == STAT_BattlePower ? _battlePower : heroStat.getStat(line.GetStatType))
        );

    public void SetAlliance(AllianceType allianceType) =>
        SetLine("LabelAlliance", allianceType.IsRealm ? allianceType.Title : Formats.Unknown);

    public void SetAmountDiamond(int amount) => SetLine("LabelDia", Formats.Grouped(amount));

    public void SetAmountGold(long amount) => SetLine("LabelGold", Formats.Grouped(amount));

    public void SetAmountBuddyCoin(int amount) => SetLine("LabelBuddyCoin", Formats.Grouped(amount));

    public void SetAmountGuildCoin(int amount) => SetLine("LabelGuildCoin", Formats.Grouped(amount));

    private Label? LabelOf(string name) => Utility.findChildComponent<Label>(SceneObject, name, includeInactive: true);

    private void SetLine(string name, string value)
    {
        if (LabelOf(name) is { } line)
            Utility.SetLabelValue(line, Constants.LABEL_VALUE, value);
    }
}
