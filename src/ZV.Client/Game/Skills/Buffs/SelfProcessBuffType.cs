namespace ZV.Buff;

/// <summary>The buffs that the client makes up, without a design row.</summary>
public enum SelfProcessBuffType
{
    Awaken,
}
