namespace ZV.Auto;

/// <summary>Something that the game tells the running brain.</summary>
public abstract class Message(Message.Type type)
{
    public enum Type
    {
        None,
        TouchTarget,
        StartTaunt,
        FinishTaunt,
        ChangeController,
    }

    public Type ThisType { get; } = type;
}

/// <summary>The player has chosen a unit, or none.</summary>
public sealed class Message_TouchTarget() : Message(Type.TouchTarget)
{
    public UnitRef? Target { get; set; }

    /// <summary>Pins the target.</summary>
    public bool ForceTarget { get; set; }

    /// <summary>Chosen by steering at it rather than by a touch.</summary>
    public bool Menual { get; set; }
}

/// <summary>A unit forces the hero to attack it.</summary>
public sealed class Message_StartTaunt() : Message(Type.StartTaunt)
{
    public UnitRef? Target { get; set; }
}

/// <summary>The taunt is over.</summary>
public sealed class Message_FinishTaunt() : Message(Type.FinishTaunt);

/// <summary>The player or auto-play has taken over the hero's movement.</summary>
public sealed class Message_ChangeController() : Message(Type.ChangeController)
{
    public HeroController.Controller Controller { get; set; }
}
