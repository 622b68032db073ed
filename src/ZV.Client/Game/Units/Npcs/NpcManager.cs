/*
 * Spawns the map's NPCs and decides which one has the player's attention. Init must give it the
 * hero first, since update does nothing without one. At intervals CheckingFocusNpc picks a new
 * focus and tells the rest of the game, while TurnFocusedNpc turns the chosen one at every update.
 * SpawnNpc lists each NPC, and the searches go through that list, passing over references whose
 * unit has left the world.
 */
namespace ZV;

/// <summary>The NPCs of the map, and which of them the player can talk to.</summary>
public sealed class NpcManager : Singleton<NpcManager>
{
    private const string NpcLayer = "NPC";
    private const string MonsterLayer = "Monster";

    private readonly List<NpcRef> _npcList = [];
    private UnitRef _mainHero = UnitRef.Null;
    /// <summary>
    /// The choice of the last check, against which the next one is compared. FocusedNpc takes its
    /// value from here but can also be set from outside.
    /// </summary>
    private NpcRef _newFocusedNpc = NpcRef.Null;
    private NpcRef? _forceRotationNpc;
    private Transform? _forceRotationTransform;
    /// <summary>
    /// Whether the last update found a forced NPC, so that the first one after it can be told
    /// apart.
    /// </summary>
    private bool _usingForceRotation;
    private Ticker _check_timer;

    public NpcRef FocusedNpc { get; set; } = NpcRef.Null;

    /// <summary>Takes the focus however far away it is.</summary>
    public NpcRef? TriggerNpc { get; set; }
    public Action? NpcChangedCallback { get; set; }

    /// <summary>No talk is offered meanwhile, as its buttons would take the place of those for the fight.</summary>
    private static bool IsInAutoBattle => AutoPlay?.IsEnabledBattle() == true && MyHero?.IsFighting == true;

    public void Init(UnitRef mainHero) => _mainHero = mainHero;

    /// <summary>
    /// Drops the references only; the NPCs themselves are not taken out of the unit manager here.
    /// </summary>
    public void ClearAll()
    {
        _npcList.Clear();
        _mainHero = UnitRef.Null;
        _newFocusedNpc = NpcRef.Null;
        RotationByForceTarget(null, null);
        _usingForceRotation = false;
        _check_timer = default;
    }

    /// <param name="rotation">The direction that it faces.</param>
    public NpcRef SpawnNpc(string tag, _ID_Npc npc_id, Vector3 position, Vector3 rotation, AllianceType alliance)
    {
        // A model that is loaded already reports back within this call, before the NPC is set up.
        var ready = false;
        // The callback does nothing while ready is false, and the check at the end of this method
        // makes up for it.
        var reference = UnitCreator.createNpc(
            npc_id,
            unit =>
            {
                if (ready)
                    _LoadComplated(unit.asNpc());
            }
        );
        if (reference.InWorld() is not { } npc)
            return NpcRef.Null;

        Here?.SetUnitContainer(reference.asUnit());
        npc.setPosition(position);
        npc.setDirection(rotation, immediate: true);
        npc.SetOriginDirection(rotation);
        npc.setState(UnitState.Type.Idle);
        npc.setNpcTag(tag);
        npc.SetAlliance(alliance);
        UnitWorld.ShowName(npc, Names.NpcTitle((int)npc_id));
        // Listed before the game mode is told, so that a search by the game mode can find it.
        _npcList.Add(reference);
        Here?.getGameMode()?.unitAppear(reference.asUnit());

        // From here on a late model is handled by the callback, and one that is already there by
        // the check that follows. Either way the tag and the alliance are set by then, and the
        // quest mark depends on the alliance.
        ready = true;
        if (npc.isLoadCompleted())
            _LoadComplated(reference);
        return reference;
    }

    public void RemoveNpc(NpcRef? npc)
    {
        if (npc.InWorld() is { } leaving)
            RemoveNpc(leaving.getHandle());
    }

    public void RemoveNpc(int handle)
    {
        // For an unknown handle the search gives NpcRef.Null, which is not in the list, so the
        // unit manager is not called.
        if (_npcList.Remove(FindNpc(handle)))
            UnitManager.Instance.disappear(handle);
    }

    public List<NpcRef> GetNpcList() => _npcList;

    public NpcRef FindNpc(int handle) => Find(npc => npc.getHandle() == handle) ?? NpcRef.Null;

    public NpcRef FindNpc(string tag) => Find(npc => npc.getNpcTag() == tag) ?? NpcRef.Null;

    /// <summary>
    /// Gives null when nothing matches, whereas the searches by handle and by tag alone give
    /// NpcRef.Null.
    /// </summary>
    public NpcRef? FindNpc(_ID_Npc npc_id) => Find(npc => npc.GetZParamID() == npc_id);

    public NpcRef? FindNpc(string spawnPointName, string tag) =>
        Find(npc => npc.getDescription().SpawnPointName == spawnPointName && npc.getNpcTag() == tag);

    /// <summary>
    /// Leaves out the interaction radius, but the NPC must still be shown. Null without a hero.
    /// </summary>
    public NpcRef? FindClosestNpcForEscape() => FindClosest(withinReach: false);

    /// <summary>Makes the focused NPC face something other than the hero, until it is called with nothing.</summary>
    public void RotationByForceTarget(NpcRef? npc, Transform? target) =>
        (_forceRotationNpc, _forceRotationTransform) = (npc, target);

    /// <summary>
    /// Does nothing for an NPC that has left the world.
    /// </summary>
    public void RotatoToOrigin(NpcRef? npc) => npc.InWorld()?.setDirection(npc!.get().GetOriginDirection());

    public void update(float elapsed_time)
    {
        if (_mainHero.InWorld() is not { } hero)
            return;

        // Turning happens at every update, the search for a focus only when the timer ticks.
        TurnFocusedNpc(hero);
        if (_check_timer.Ticks(elapsed_time, Config.NpcSearchRepeatTime))
            CheckingFocusNpc();
    }

    public void CheckingFocusNpc()
    {
        var previous = _newFocusedNpc;
        // The order is the priority: a valid TriggerNpc wins even in auto battle, auto battle then
        // rules out everyone else, and only after that does distance count.
        _newFocusedNpc =
            Ref.check(TriggerNpc) ? TriggerNpc
            : IsInAutoBattle ? NpcRef.Null
            : FindClosest(withinReach: true) ?? NpcRef.Null;
        // Only a valid focus that stays the same ends the check. With no focus before, the steps
        // below run at each check, even if there is still none, so NpcChangedCallback must bear
        // repeated calls.
        if (Ref.check(previous) && previous.Equals(_newFocusedNpc))
            return;

        FocusedNpc = _newFocusedNpc;
        Logic.NPC.NpcFocusOnHero(FocusedNpc);
        NpcChangedCallback?.Invoke();
        // The NPC that lost the focus turns back to the way it faced when it was spawned.
        RotatoToOrigin(previous);
    }

    private static void _LoadComplated(NpcRef reference)
    {
        var npc = reference.get();
        // A model that arrives on the monster layer has its whole tree moved over from the root.
        if (npc.Model?.Layer == Layers.Find(MonsterLayer))
            npc.getRootObject().SetLayerOfTree(Layers.Find(NpcLayer));
        else
            npc.setLayer(NpcLayer);

        // A quest mark needs a quest at this NPC, a realm that lets the player talk to it, and a
        // user interface that is already there.
        if (!npc.IsQuestNpc() || !npc.IsInteractionNpc() || Ui?.QuestMarkManager is not { } marks)
            return;

        marks.Create(reference);
        marks.SelectAndSetQuestMark((int)npc.GetZParamID());
    }

    /// <summary>
    /// References to units that are gone are skipped, so the test is only ever given an NPC in the
    /// world.
    /// </summary>
    private NpcRef? Find(Predicate<Npc> match) =>
        _npcList.Find(reference => reference.InWorld() is { } npc && match(npc));

    private NpcRef? FindClosest(bool withinReach)
    {
        if (_mainHero.InWorld() is not { } hero)
            return null;

        NpcRef? closest = null;
        var least = float.MaxValue;
        foreach (var reference in _npcList)
        {
            if (reference.InWorld() is not { } npc || !npc.IsShow())
                continue;

            var distance = Vector3.Distance(npc.getPosition2D(), hero.getPosition2D());
            // Each NPC's own radius sets its reach: one at 4 with radius 3 is out, while one at 5
            // with radius 6 is taken. Of two equally far away the later in the list wins.
            if (distance <= least && (!withinReach || distance <= npc.GetInteractionRadius()))
                (closest, least) = (reference, distance);
        }
        return closest;
    }

    private void TurnFocusedNpc(Unit hero)
    {
        // Both flags are brought up to date before the return below, so they stay right while
        // nobody has the focus.
        var wasForced = _usingForceRotation;
        _usingForceRotation = Ref.check(_forceRotationNpc);
        if (_newFocusedNpc.InWorld() is not { } npc)
            return;

        // A forced turn ignores IgnoreRotaion. If the target is gone but the force still holds,
        // neither branch runs and the NPC keeps its direction. The first update after the force
        // ends snaps back to the hero, and later ones are not immediate.
        if (_usingForceRotation && _forceRotationTransform != null)
            npc.setDirection(_forceRotationTransform.Position - npc.getPosition(), immediate: true);
        else if (!_usingForceRotation && !npc.IgnoreRotaion())
            npc.setDirection(hero.getPosition() - npc.getPosition(), immediate: wasForced);
    }
}
