namespace ZV;

/// <summary>One honorific title, acquired or not.</summary>
public sealed class TitleInfo(int id, string name, int categry, int allianceType, bool select, bool isAcquired)
{
    public int ID = id;
    public string Name = name;
    public int Category = categry;

    /// <summary>The realm that may wear it; 0 for every realm.</summary>
    public int AllianceType = allianceType;
    public bool Select = select;
    public bool IsAcquired = isAcquired;

    public TitleInfo()
        : this(0, "", 0, 0, select: false, isAcquired: false) { }
}
