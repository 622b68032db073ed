namespace ZV;

/// <summary>The kinds of timeline event. Each is the name of its class.</summary>
public enum TimelineEventType
{
    None,
    SkillCustomPoint,
    SkillEffectPoint,
    NextSkillPoint,
    NextSkillComboPoint,
    EnableMovePoint,
    SkillDashStop,
    FX,
    ChangeFXByItem,
    ManagedFX,
    Shake,
    ShakeByPrefab,
    LightEffectByPrefab,
    Sound,
    LocalizedSound,
    LocalizedRandomSound,
    RandomSound,
    LaunchProjectileForSkill,
    FootstepSound,
    RemoveManagedFX,
    DecalByPrefab,
    ShowSubMesh,
    HideSubMesh,
    DodgeStartPoint,
    DodgeEndPoint,
    FOVZoomByPrefab,
    ChangeTimeScaleByPrefab,
}
