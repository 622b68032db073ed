/*
 * Ties a design row and an optional AI object to the common unit life cycle. appear must come
 * first, as it sets the row that the model path, the kind and the pool lookup read. The model then
 * comes either from the base loader or as a copy of a template in MonsterManager, and both ways
 * should end in _modelLoadCompleted. While the monster lives, update runs the base and then the
 * AI, and disappear takes the AI, the collider and the model away again.
 */
namespace ZV;

/// <summary>A unit with a design row and a brain: every monster, elite and boss.</summary>
public sealed class Monster : Unit
{
    /// <summary>
    /// Null until appear or setMonsterData has run, in spite of its type, so Kind and the model
    /// path cannot be read before then.
    /// </summary>
    private Data_Monster _monster_data = null!;
    private AI.Object? _ai_object;
    /// <summary>
    /// Holds back only the AI's update; the base update goes on, which a corpse still needs.
    /// </summary>
    private bool _stop_ai;
    private int _level;
    private string _monsterTag = "";
    private int _teamIndex;
    private int _groupID;
    /// <summary>
    /// Null while no rim has been asked for, and otherwise the last one asked for.
    /// </summary>
    private (Color Color, float Power)? _rim;

    public Monster(int handle)
        : base(handle, UnitType.Monster) => _meshRender = new UnitRender();

    public MonsterType Kind => (MonsterType)_monster_data.Type;
    /// <summary>
    /// Narrower than IsAnyBoss, which takes the whole range of kinds from MONSTER_BOSS to
    /// MONSTER_GUILD_BOSS.
    /// </summary>
    public bool IsBossOrRaidBoss => Kind is MonsterType.MONSTER_BOSS or MonsterType.MONSTER_RAID_BOSS;

    /// <summary>Whether monsters of this kind are bosses, those of fields and guilds among them.</summary>
    public static bool IsAnyBoss(MonsterType kind) =>
        kind is >= MonsterType.MONSTER_BOSS and <= MonsterType.MONSTER_GUILD_BOSS;

    /// <summary>Whether a unit is on the side of the player's hero.</summary>
    public static bool IsOurNPC(UnitRef unit) => IsOnOurSide(unit.InWorld());

    public Data_Monster getMonsterData() => _monster_data;

    public void setMonsterData(Data_Monster data) => _monster_data = data;

    public AI.Object? getAI() => _ai_object;

    public void setAI(AI.Object? ai) => _ai_object = ai;

    public void stopAI() => _stop_ai = true;

    public void resumeAI() => _stop_ai = false;

    /// <summary>The name under which the map's script knows it; empty for the server's own spawns.</summary>
    public string getMonsterTag() => _monsterTag;

    public void setMonsterTag(string? tag) => _monsterTag = tag ?? "";

    public int getTeamIndex() => _teamIndex;

    public void setTeamIndex(int teamIndex) => _teamIndex = teamIndex;

    public int GetGroupID() => _groupID;

    public void SetGroupID(int groupID) => _groupID = groupID;

    public override int getLevel() => _level;

    /// <summary>
    /// The calc flag has no effect here; the level is only stored.
    /// </summary>
    public override void setLevel(int level, bool calc) => _level = level;

    public override bool IsForceHidden() => HasUnitVisibleKey(UnitVisibleKey.UnitTopRoot);

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (!_stop_ai)
            _ai_object?.update(elapsed_time);
    }

    public override void appear(UnitDescription desc, bool async, ModelLoadCompleteCallback? callback)
    {
        // The row says which folder the model is in.
        _monster_data =
            Design.GetData_Monster(desc.ZParamID)
            ?? throw new KeyNotFoundException($"There is no Monster row {desc.ZParamID}.");
        Name = desc.Name;
        base.appear(desc, async, callback);
    }

    public override void disappear(bool with_texture)
    {
        // The AI must not be destroyed, nor the base clean-up run, a second time for a unit that
        // has already gone.
        if (_disappeared)
            return;

        _ai_object?.destroy();
        disableCollider();
        base.disappear(with_texture);
    }

    /// <summary>
    /// The pool uses this too, so that a template and a model loaded directly come from the same
    /// folder.
    /// </summary>
    internal static string ModelFolder(Data_Monster row) =>
        row.IsNpc == 1 ? Constants.NPC_MODEL_PATH : Constants.MONSTER_MODEL_PATH;

    /// <summary>Kept for a model that has not arrived yet.</summary>
    internal void SetRim(Color color, float power)
    {
        _rim = (color, power);
        _meshRender.SetRim(color, power);
    }

    protected override string _getModelPath() => ModelFolder(_monster_data);

    protected override void _buildModel(string model_name, bool async)
    {
        // A unit outside the pool, or one without a model name, takes the base class's way, and
        // only there does async count.
        if (!_description.UsePool || model_name == "")
        {
            base._buildModel(model_name, async);
            return;
        }

        // Makes sure of a template before asking for a copy. If none could be loaded, GetModel
        // gives null and that null is passed on as the finished model.
        MonsterManager.Instance.CheckAndDynamicPooling(model_name, (_ID_Monster)ZParamID);
        _modelLoadCompleted(MonsterManager.Instance.GetModel(model_name));
    }

    protected override void _modelLoadCompleted(SceneObject? asset)
    {
        asset.OrNull()?.Name = ModelName;
        // The pattern matches only if a rim was set, so a model without one keeps its own look. A
        // model that was not adopted gets none.
        if (TryAdopt(asset, distanceLod: !AlwaysAnimate) && _rim is var (color, power))
            _meshRender.SetRim(color, power);
    }

    protected override void _unloadAsset(bool with_texture)
    {
        // Only the monster's own copy is destroyed, so the template can serve the next spawn.
        if (_description.UsePool)
            MonsterManager.ReleaseModel(new MonsterRef(this));
        base._unloadAsset(with_texture);
    }
}
