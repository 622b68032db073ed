/*
 * Owns the core of the current map and puts the markers of NPCs, heroes and monsters on it. Init
 * drops the old core, copies a new one from the template and turns the root; until then the
 * methods that add or update markers do nothing. Units go by their unit index as handle, which
 * HandleOf makes, and the update methods find a marker again by that same handle.
 */
namespace ZV.UI;

/// <summary>
/// What the field's minimap and the realm battles' share: a core for each map, and the markers of units.
/// </summary>
public abstract class MinimapWidget(UpdateType type) : Widget(type)
{
    protected SceneObject _minimapRoot = null!;

    [Runtime]
    protected MiniMapCore? _minimapCore;

    private SceneObject _minimapCoreGO = null!;

    /// <param name="fullScreenName">Not used: every view shows the same picture.</param>
    public virtual void Init(
        string mapName,
        string normalName,
        string fullScreenName,
        Vector3 leftUp,
        Vector3 rightDown,
        int rotation
    )
    {
        // The old core goes first, while _minimapCore still points to it; otherwise its markers
        // and picture would be left behind.
        ResetMinimapObject();
        _minimapCore = _minimapCoreGO.CopyAs<MiniMapCore>(_minimapRoot.Transform);
        _minimapCore.Init(normalName, leftUp, rightDown, rotation);
        // The root turns by the same angle that the core received, which the markers use to stay
        // upright.
        _minimapRoot.Transform.LocalEulerAngles = new(0, 0, rotation);
    }

    public virtual void ResetMinimapObject() => DropCore();

    public MiniMap_Object? GetMinimapObject(string handle) => _minimapCore?.GetMinimapObject(handle);

    public void AddNpcObject(NpcRef? npc)
    {
        if (npc.InWorld() is not { } unit || !unit.IsImportantNpc())
            return;

        // Without a quest mark manager the NPC is treated as having no mark.
        var mark = Manager.Instance.QuestMarkManager?.GetQuestMarkType((int)unit.GetZParamID()) ?? QuestMarkType.Hide;
        // An NPC that has a marker already gets null here, and its marker keeps its icon.
        _minimapCore
            ?.Add_NpcObject(HandleOf(unit), unit.getRootTransform())
            ?.IconUpdate(mark, MiniMap_Npc.FirstJobOf(unit));
    }

    /// <summary>
    /// Has no effect if the handle is unknown or belongs to another kind of marker; the two methods
    /// below work alike.
    /// </summary>
    public void MyHeroObjectUpdate(string handle, bool isPartyLeader) =>
        (GetMinimapObject(handle) as MiniMap_MyHero)?.IconUpdate(isPartyLeader);

    public void OtherHeroObjectUpdate(string handle, bool isPartyLeader, bool isPartyMember, bool enemy) =>
        (GetMinimapObject(handle) as MiniMap_OtherHero)?.IconUpdate(isPartyLeader, isPartyMember, enemy);

    public void NpcObjectUpdate(string handle, QuestMarkType questMarkType, int jobID) =>
        (GetMinimapObject(handle) as MiniMap_Npc)?.IconUpdate(questMarkType, jobID);

    protected static string HandleOf(Unit unit) => $"{unit.UnitIdx}";

    protected override void OnDestroy()
    {
        base.OnDestroy();
        DropCore();
    }

    /// <summary>Null where the hero has a marker already.</summary>
    protected MiniMap_Object? AddHeroMarker(Hero hero)
    {
        var party = Me.PartyDataContainer;
        var isLeader = party.IsPartyLeader(hero.HeroIdx);
        if (IsMyHero(hero))
        {
            var mine = _minimapCore?.Add_MyHeroObject(HandleOf(hero), hero.getRootTransform());
            mine?.IconUpdate(isLeader);
            // Null also when there is no core yet.
            return mine;
        }
        var other = _minimapCore?.Add_OtherHeroObject(HandleOf(hero), hero.getRootTransform());
        other?.IconUpdate(isLeader, party.IsPartyMember(hero.HeroIdx), IsEnemy(hero));
        return other;
    }

    protected void AddMonsterMarker(Monster monster) =>
        _minimapCore?.Add_MonsterObject(HandleOf(monster), monster.getRootTransform(), monster.IsBossOrRaidBoss);

    /// <summary>
    /// Does nothing without a core, so a reset and the later destruction can both call it.
    /// </summary>
    private void DropCore()
    {
        // The core clears its markers, prototypes and picture before its own object is destroyed.
        _minimapCore?.Destroy();
        _minimapCore?.SceneObject.Destroy();
        _minimapCore = null;
    }
}
