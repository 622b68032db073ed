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
