namespace ZV.Event;

/// <summary>A trap that a map's script declares under a tag.</summary>
public sealed class TrapRegisterInfo
{
    public string Tag { get; set; } = "";
    public string Name { get; set; } = "";
    public _ID_Skill SkillID { get; set; }

    /// <summary>Seconds between shots; 0 fires once.</summary>
    public float Cooltime { get; set; }
}
