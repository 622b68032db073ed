namespace ZV;

/// <summary>One stat that wings give the hero.</summary>
public class WingStatInfo
{
    public _ID_StatInfo StatType;
    public int Value;
}

/// <summary>A stat of the worn wing, closed until the wing reaches <see cref="OpenGrade"/>.</summary>
public sealed class WingStatInfo_Equip : WingStatInfo
{
    public int OpenGrade;
    public bool IsOpen;
}

/// <summary>A stat earned by the summed levels of all owned wings.</summary>
public sealed class WingStatInfo_TotalEffect : WingStatInfo
{
    public int LevelEffecStep;
}

/// <summary>A stat earned by the number of owned wings.</summary>
public sealed class WingStatInfo_PossessionEffect : WingStatInfo
{
    public int PossessionCount;
}

/// <summary>
/// A stat slot in the promotion preview; <see cref="AddedStat"/> when only the promoted wing fills it.
/// </summary>
public sealed class WingStatInfo_Promotion : WingStatInfo
{
    public bool AddedStat;
    public bool IsShow;
}
