namespace ZV.Event;

/// <summary>A monster of a numbered group; with no monster set, it stands for any one of that group.</summary>
public sealed class MonsterRegisterInfo_Random : MonsterRegisterInfo
{
    public int GroupNumber;
}
