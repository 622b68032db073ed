namespace ZV.UI;

/// <summary>What a growth step is going to change.</summary>
public sealed class ChangeEffectViewer : ChangeList
{
    private Table _newSkillTable = null!;
    private Table _changeSkillTable = null!;
    private Table _newStatTable = null!;
    private Table _increseStatTable = null!;
    private StatInfo _originalNewStatInfo = null!;
    private StatInfo _originalIncreseStatInfo = null!;
    private FairySkillInfoUI _originalNewSkillInfo = null!;
    private FairySkillInfoUI _originalChangeSkillInfo = null!;

    public void SetInfo(
        FairySkillInfo? newFairySkill,
        FairySkillInfo? changeFairySkill,
        Dictionary<_ID_StatInfo, int> newStats,
        Dictionary<_ID_StatInfo, int> increseStats,
        float? increaseMoveSpeed = null
    )
    {
        RemoveRows();
        if (newFairySkill is not null)
            _newSkillTable.AddRow(_originalNewSkillInfo).SetFairySkillInfo(newFairySkill, 1);
        if (changeFairySkill is not null)
            _changeSkillTable.AddRow(_originalChangeSkillInfo).SetFairySkillInfo(changeFairySkill, 1);
        foreach (var (stat, value) in newStats)
            _newStatTable.AddRow(_originalNewStatInfo).SetInfo(stat, value);
        if (increaseMoveSpeed is { } speed)
            AddSpeedRow(_originalIncreseStatInfo, _increseStatTable, speed);
        foreach (var (stat, value) in increseStats)
            _increseStatTable.AddRow(_originalIncreseStatInfo).SetInfo(stat, value);

        ShowSection(_newSkillTable, newFairySkill is not null);
        ShowSection(_changeSkillTable, changeFairySkill is not null);
        ShowSection(_newStatTable, newStats.Count > 0);
        ShowSection(_increseStatTable, increseStats.Count > 0 || increaseMoveSpeed is not null);
        Arrange();
    }
}
