namespace ZV.Buff;

/// <summary>What has happened to a buff's owner.</summary>
public enum Message
{
    None,

    /// <summary>It was struck. The parameters are the attacker and the damage.</summary>
    Hit,

    /// <summary>It struck someone. The parameters are that unit and the damage.</summary>
    Attack,
    WakeUp,
    BeforeAttack,
    AfterAttack,
}

/// <summary>Why a unit's buffs all end.</summary>
public enum DeactivateStuation
{
    Corpsed,
    ChangedMap,
    Logout,
}

/// <summary>The buffs that the client makes up, without a design row.</summary>
public enum SelfProcessBuffType
{
    Awaken,
}
