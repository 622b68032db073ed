namespace ZV.UI;

/// <summary>What a growth step has changed, with each raised stat before and after.</summary>
public sealed class ChangeEffectResultViewer : ChangeList
{
    private Table _newSkillInfoParentTable = null!;
    private FairySkillInfoUI _newSkillInfo = null!;
    private Table _increseSkillInfoParentTable = null!;
    private FairySkillInfoUI _increseSkillInfo = null!;
    private Table _newStatInfoTable = null!;
    private Table _increseStatInfoParentTable = null!;
    private Table _increseStatInfoTable = null!;
    private StatInfo _originalNewStatInfo = null!;
    private StatInfo _originalIncreaseCurrentStatInfo = null!;
    private StatInfo _originalIncreaseNextStatInfo = null!;

    public void SetInfo(
        FairySkillInfo? newFairySkillInfo,
        FairySkillInfo? increseCurrentFairySkillInfo,
        FairySkillInfo? increseNextFairySkillInfo,
        Dictionary<_ID_StatInfo, int> newStats,
        Dictionary<_ID_StatInfo, int> increseCurrentStats,
        Dictionary<_ID_StatInfo, int> increseNextStats,
        float? increaseCurrentMoveSpeed = null,
        float? increaseNextMoveSpeed = null
    )
    {
        RemoveRows();
        ShowSection(_newSkillInfoParentTable, newFairySkillInfo is not null);
        if (newFairySkillInfo is not null)
            _newSkillInfo.SetFairySkillInfo(newFairySkillInfo, 1);

        ShowSection(
            _increseSkillInfoParentTable,
            (increseCurrentFairySkillInfo, increseNextFairySkillInfo) is ({ }, { })
        );
        if ((increseCurrentFairySkillInfo, increseNextFairySkillInfo) is ({ } before, { } after))
            _increseSkillInfo.SetFairySkillInfo(after, 1, before.Level);

        foreach (var (stat, value) in newStats)
            _newStatInfoTable.AddRow(_originalNewStatInfo).SetInfo(stat, value);
        ShowSection(_newStatInfoTable, newStats.Count > 0);

        // The table has two columns, so that each pair of rows stands side by side.
        if ((increaseCurrentMoveSpeed, increaseNextMoveSpeed) is ({ } speed, { } nextSpeed))
        {
            AddSpeedRow(_originalIncreaseCurrentStatInfo, _increseStatInfoTable, speed);
            AddSpeedRow(_originalIncreaseNextStatInfo, _increseStatInfoTable, nextSpeed);
        }
        foreach (var (stat, value) in increseCurrentStats.Where(stat => increseNextStats.ContainsKey(stat.Key)))
        {
            _increseStatInfoTable.AddRow(_originalIncreaseCurrentStatInfo).SetInfo(stat, value);
            _increseStatInfoTable.AddRow(_originalIncreaseNextStatInfo).SetInfo(stat, increseNextStats[stat]);
        }
        _increseStatInfoTable.Reposition();
        ShowSection(_increseStatInfoParentTable, _increseStatInfoTable.Transform.Children.Any());
        Arrange();
    }
}
