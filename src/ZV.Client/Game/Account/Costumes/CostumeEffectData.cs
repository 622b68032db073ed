namespace ZV;

/// <summary>One stat bonus of a costume, locked until the costume reaches <see cref="openLevel"/>.</summary>
public sealed class CostumeEffectData
{
    public int statZParamID;
    public int statValue;
    public int openLevel;
    public bool isLock;
}
