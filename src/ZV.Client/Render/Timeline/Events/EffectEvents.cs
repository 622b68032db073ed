namespace ZV;

/// <summary>Plays an effect at a bone.</summary>
public abstract class EffectEvent : Timeline.Event
{
    /// <summary>Empty for the model's root.</summary>
    public string BoneName { get; set; } = "";
    public int Hash_BoneName { get; set; }
    public Vector3 Offset { get; set; }

    /// <summary>Euler angles, after the bone's own turn.</summary>
    public Vector3 Rotation { get; set; }

    /// <summary>The effect follows the bone.</summary>
    public bool Attached { get; set; }

    /// <summary>The effect stays upright and faces north.</summary>
    public bool KeepRotation { get; set; }

    public override Color getColor() => new(0, 0, 1, 0.8f);
}

/// <summary>Plays an effect.</summary>
public sealed class FX : EffectEvent
{
    public string PrefabName { get; set; } = "";

    /// <summary>The effect turns with the character.</summary>
    public bool CharacterDirection { get; set; }

    /// <summary>It plays on the unit's target.</summary>
    public bool UseSkillTarget { get; set; }

    /// <summary>It plays even when the unit is hidden or effects are off.</summary>
    public bool Force { get; set; }

    /// <summary>It runs at the unit's attack speed.</summary>
    public bool Scaled { get; set; }
}

/// <summary>Plays one of two effects, by the unit's equipment.</summary>
public sealed class ChangeFXByItem : EffectEvent
{
    public string[] PrefabNames { get; set; } = [];
    public bool CharacterDirection { get; set; }
    public bool UseSkillTarget { get; set; }
    public bool Scaled { get; set; }
}

/// <summary>Starts an effect that lasts until it is removed.</summary>
public sealed class ManagedFX : EffectEvent
{
    public string PrefabName { get; set; } = "";

    /// <summary>A change of clip leaves none of its particles.</summary>
    public bool FXDestroyimmediately { get; set; }
    public bool RemoveAtChangeAni { get; set; }
    public bool RemoveAtDeath { get; set; }
    public bool Force { get; set; }
    public string RemoveKey { get; set; } = "";
}

/// <summary>Ends the lasting effects that have this key.</summary>
public sealed class RemoveManagedFX : Timeline.Event
{
    public string RemoveKey { get; set; } = "";

    public override Color getColor() => new(1, 0, 1, 0.8f);
}

/// <summary>A flash of light near the unit.</summary>
public sealed class LightEffectByPrefab : Timeline.Event
{
    public string PrefabName { get; set; } = "";
    public Vector3 Offset { get; set; }
}

/// <summary>A mark on the ground near the unit.</summary>
public sealed class DecalByPrefab : Timeline.Event
{
    public string PrefabName { get; set; } = "";
    public Vector3 Offset { get; set; }
}

/// <summary>Activates a node of the model.</summary>
public sealed class ShowSubMesh : Timeline.Event
{
    public string SubMeshName { get; set; } = "";
}

/// <summary>Deactivates a node of the model.</summary>
public sealed class HideSubMesh : Timeline.Event
{
    public string SubMeshName { get; set; } = "";
}
