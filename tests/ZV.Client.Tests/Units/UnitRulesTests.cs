/*
 * Drives the unit, NPC and scanner managers through spawning, hiding, targeting, turning,
 * searching and removal, and checks the state left behind. Most tests place NPCs with SpawnNpc,
 * act on them through a reference or handle, and advance frames with Host where the effect is not
 * immediate. A reference can outlive its unit, so alive() is the question asked after a removal.
 */
using System.Runtime.CompilerServices;

namespace ZV.Tests;

public sealed class UnitRulesTests : UnitTest
{
    [Fact]
    public void ARemovalHidesTheUnitAtOnceAndTearsItDownNextFrame()
    {
        var npc = SpawnNpc(At(0, 0));
        var (handle, root) = (npc.get().getHandle(), npc.get().getRootObject());
        Units.disappear(handle);
        // A second removal of the same handle in one frame must change nothing.
        Units.disappear(handle);
        Assert.False(Units.getUnit(handle).alive());
        Assert.Empty(Units.getAllNpcs());
        // The lookup by handle is already dead, yet the earlier reference stays alive until the
        // frames below have run.
        Assert.True(npc.alive());
        // The handle cannot be taken again while its old unit awaits teardown: appear hands back a
        // dead reference.
        Assert.False(Units.appear(handle, UnitType.Trap, new(), false, null).alive());

        Host.Step(2);
        Assert.False(npc.alive());
        // The variable still holds its reference, so == asks whether the scene object was
        // destroyed; Assert.Null would look at the reference alone.
        Assert.True(root == null);
        Assert.Empty(Units.getAllUnits());
    }

    [Fact]
    public void ClearingAMapSparesMarkedUnitsAndForgetsItsExclusions()
    {
        var kept = SpawnNpc(At(0, 0)).get();
        // This flag is what spares the unit from disappearAll below, while unit 5 is cleared.
        kept.ExplicitDisappear = true;
        Units.appear(5, UnitType.Trap, new(), false, null);
        Units.exclude(5);
        Units.disappearAll();
        Assert.Same(kept, Assert.Single(Units.getAllUnits()).get());

        // Handle 5 was excluded before the clear. It is reused in the same frame and must survive
        // the next step, so neither the exclusion nor the old removal may reach the new unit.
        Units.appear(5, UnitType.Trap, new(), false, null);
        Host.Step();
        Assert.True(Units.getUnit(5).alive());
    }

    [Fact]
    public void AFairyDummySharesItsOwnersDataAndSurvivesTheCollector()
    {
        var owner = SpawnNpc(At(3, 4));
        var dummy = MakeDummy(owner);
        GC.Collect();
        GC.WaitForPendingFinalizers();

        Assert.True(dummy.alive());
        Assert.Same(owner.get().getStat(), dummy.get().getStat());
        Assert.Equal(At(3, 4), dummy.get().getPosition());
        // Only the owner is listed; the dummy is alive without being counted among the units.
        Assert.Single(Units.getAllUnits());

        // Kept out of line so that its temporaries die with its stack frame. Inlined, they could
        // keep the dummy reachable from the test and the collection would prove nothing.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static UnitRef MakeDummy(UnitRef owner) => new(UnitCreator.createFairy_For_Dummy(owner).get());
    }

    [Fact]
    public void AModelThatArrivesAfterItsUnitHasLeftIsDestroyed()
    {
        var loaded = false;
        var npc = UnitCreator.createNpc((_ID_Npc)Id("Dummy_Npc"), _ => loaded = true);
        Assert.False(npc.get().isLoadCompleted());
        // The unit goes while its model is still loading. The second that follows lets the load
        // finish, after which the callback must not have run and no Animator may remain.
        Units.disappearAll();
        Host.Run(1);
        Assert.False(loaded);
        Assert.Null(Scenes.Find<Animator>());
    }

    [Fact]
    public void TheModelScalesTheBody()
    {
        var npc = Units
            .appear(
                1,
                UnitType.Npc,
                new()
                {
                    ModelFileName = "Dummy",
                    Radius = 0.4f,
                    Scale = 1.5f,
                },
                false,
                null
            )
            .get();
        // The radius is 0.4 × 1.5 = 0.6.
        Assert.Equal(0.6f, npc.getRadius(), 0.001f);
        Assert.Equal(1.8f, npc.getCollider()!.Height, 0.001f);
        Assert.Equal(1.5f, npc.getActuallyScale());
    }

    [Fact]
    public void HidersDoNotUndoEachOther()
    {
        var root = new SceneObject().AddComponent<UnitTopRoot>();
        var npc = SpawnNpc(At(0, 0)).get();
        var shown = 0;
        npc.setParent(root.SceneObject, true);
        npc.AddVisibleCallback(() => shown++);
        npc.hide(UnitVisibleKey.SKILL_Brand);
        root.Activation(false);
        // The deactivated root force-hides the unit and its tag. Once the root is active again the
        // tag returns, but the unit's own key still hides the body.
        Assert.True(npc.IsForceHidden() && !npc.IsShowUnitTag());

        root.Activation(true);
        Assert.True(
            !npc.IsShow() && npc.IsShowUnitTag() && npc.HasUnitVisibleKey(UnitVisibleKey.SKILL_Brand, only: true)
        );
        npc.show(UnitVisibleKey.SKILL_Brand);
        npc.hide(UnitVisibleKey.RenderLimit);
        npc.show(UnitVisibleKey.RenderLimit);
        // One call over the whole sequence, although two different keys are released.
        Assert.Equal(1, shown);
    }

    [Fact]
    public void ATargetIsAnnouncedOnceAndATrapIsNone()
    {
        var unit = SpawnNpc(At(0, 0)).get();
        UnitRef other = SpawnNpc(At(1, 0));
        List<UnitRef?> heard = [];
        unit.AddTargetChanged(heard.Add);

        unit.setMainTargetUnit(other);
        unit.setMainTargetUnit(other);
        unit.setMainTargetUnit(UnitCreator.createTrap("Spikes"));
        unit.setMainTargetUnit(null);
        unit.setMainTargetUnit(null);
        // Repeated targets are heard once. The trap never shows up in the list: a single null
        // stands for the trap and both nulls after it.
        Assert.Equal([other, null], heard);
    }

    [Fact]
    public void AnAboutFaceTakesItsTimeAndStaysLevel()
    {
        var npc = SpawnNpc(At(0, 0)).get();
        npc.setRotateSpeed(180);
        // The height part is dropped, so the goal is straight back. Up has no level part at all
        // and must leave that goal in place.
        npc.setDirection(new(0, 5, -1));
        npc.setDirection(Vector3.Up);
        Host.Run(0.5f);
        // At 180 degrees a second, half a second gives a quarter turn. Abs accepts a turn to
        // either side.
        Assert.Equal(1, MathF.Abs(npc.getDirection().X), 0.02f);
        Host.Run(0.6f);
        AssertNear(Vector3.Back, npc.getRootTransform().Forward, 0.001f);
    }

    [Fact]
    public void TheNearestNpcInReachHasTheFocusAndTurnsBackWhenItLosesIt()
    {
        var manager = NpcManager.Instance;
        var (first, second) = (SpawnNpc(At(0, 0)), SpawnNpc(At(4, 0)));
        var visitor = UnitCreator.createTrap("Visitor");
        manager.Init(visitor);

        // At x = 1 the first NPC is nearer; x = 2 is 2 from both and the second takes the focus;
        // at x = 9 the second is 5 away and out of reach. Without focus, the first NPC faces its
        // spawn direction again.
        foreach (var (x, expected) in new[] { (1, first), (2, second), (9, NpcRef.Null) })
        {
            visitor.get().setPosition(At(x, 0));
            Host.Run(2);
            Assert.Same(expected, manager.FocusedNpc);
            AssertNear(expected == first ? Vector3.Right : Vector3.Forward, first.get().getDirection());
        }

        // The visitor still stands at x = 9, so only TriggerNpc can bring the focus back to the
        // first NPC.
        manager.TriggerNpc = first;
        manager.CheckingFocusNpc();
        Assert.Same(first, manager.FocusedNpc);
    }

    [Fact]
    public void ScansFindWhatStandsInTheirShape()
    {
        var (ahead, beside, hidden) = (SpawnNpc(At(0, 5.5f)), SpawnNpc(At(2, 0)), SpawnNpc(At(0, 1)));
        hidden.get().excludeSearching(UnitExcludeKey.SpecialMove, false);
        UnitCreator.createTrap("Spikes");
        Host.Run(1);
        var all = Units.getAllUnits();

        Scanner.circle(Vector3.Zero, 5, 1, all, out var found);
        // The two are ahead, at 5.5 and so past the 5 passed in yet still counted, and beside. The
        // NPC excluded from searching and the trap are left out.
        Assert.Equal(2, found.Count);
        Scanner.pan(Vector3.Zero, 5, 1, 90, Vector3.Forward, all, out found);
        Assert.Same(ahead.get(), Assert.Single(found).get());
        // Nothing stands in the forward sector within 3, so the search falls back to the circle,
        // where beside is.
        Scanner.panFirstAndCircle(Vector3.Zero, 3, 1, 90, Vector3.Forward, all, EnemyPriority.None, out found);
        Assert.Same(beside.get(), Assert.Single(found).get());
        Scanner.line(Vector3.Zero, 10, 5.5f, 1, Vector3.Forward, all, out found);
        Assert.Same(ahead.get(), Assert.Single(found).get());
    }

    [Fact]
    public void AHeroShowsItsOwnBodyWhereItWearsNothing()
    {
        var names = TestDesign
            .UseOnly("Item: [{ ID: Cap, SubCategory: IC_Sub_Head }, { ID: Axe, MiddleCategory: IC_Middle_Weapon }]")
            .Names;
        List<Shared.ItemData> worn =
        [
            new() { ZParamID = names["Cap"], IsEquipped = true },
            new() { ZParamID = names["Axe"] },
        ];
        // The equipped cap replaces the default head piece. The axe is owned but not equipped, so
        // the default weapon stays.
        Assert.Equal(
            "Face Chest Boots Gloves Weapon",
            string.Join(' ', UnitCreator.DefaultBody(new Data_Hero(), worn).Select(piece => piece.equipType))
        );
    }

    private NpcRef SpawnNpc(Vector3 position) =>
        NpcManager.Instance.SpawnNpc("", (_ID_Npc)Id("Dummy_Npc"), position, Vector3.Forward, AllianceType.None);
}
