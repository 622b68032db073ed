/*
 * Checks how a hero gets its model, body pieces, weapons and ride, and what happens when loads are
 * late, replaced or fail. A test makes a hero through Bare or the lobby creator, asks for changes,
 * and then advances the host with Run or Step, because loading goes on only while the host runs.
 * The result is read back from the scene through Meshes, Wears and RightHand. Assertions placed
 * directly after a call, with no host time between, pin down what must happen at once. An equip
 * order can bundle several requests and reports back when they are finished.
 */
using static ZV.Hero;

namespace ZV.Tests;

/// <summary>A hero with the sample's model and pieces.</summary>
public sealed class DressingTests : UnitTest
{
    /// <summary>
    /// Counts load callbacks for one case. xUnit builds a new instance for each theory row, so the
    /// count starts at zero without a reset.
    /// </summary>
    private int _loadCallbacks;

    [Theory]
    [InlineData(_ID_Hero.H_Warrior)]
    [InlineData(_ID_Hero.H_Assassin)]
    [InlineData(_ID_Hero.H_Mage)]
    [InlineData(_ID_Hero.H_Gunslinger)]
    public void AHeroStaysParkedUntilItIsDressedAndEveryPieceMovesWithItsSkeleton(_ID_Hero heroClass)
    {
        var dressed = 0;
        var hero = UnitCreator.createLobbyHero(heroClass, true, _ => _loadCallbacks++, () => dressed++).get();
        // Stops as soon as the load is reported complete, which is earlier than the dressing. A
        // fixed run time here could skip the state in which the hero is still parked high above
        // the scene.
        Host.RunUntil(hero.isLoadCompleted);
        // Kept from before the dressing, so that the old renderers can later be compared with
        // those that replace them.
        var bare = Meshes(hero);
        Assert.True(hero.getModelPosition().Y > 1000);
        Assert.Equal((1, 0), (_loadCallbacks, dressed));

        Host.Run(1);

        // The second load callback and the single dressed callback both fall into the run above: 1
        // becomes 2 and 0 becomes 1.
        Assert.Equal((2, 1), (_loadCallbacks, dressed));
        AssertNear(Vector3.Zero, hero.getModelPosition());
        // The references themselves are still there, for the next statement reads their names.
        // Equality with null holds because the renderers have been destroyed, which shows that the
        // pieces were replaced and not merely added to.
        Assert.All(bare, mesh => Assert.True(mesh == null));
        Assert.Equal(bare.Select(mesh => mesh.Name).Order(), Meshes(hero).Select(mesh => mesh.Name).Order());
        // A piece comes with bones of its own, so this checks that its renderer was bound to the
        // hero's skeleton. Bones left outside the model would not follow its animation.
        Assert.All(
            Meshes(hero).SelectMany(mesh => mesh.Bones),
            bone => Assert.True(bone!.IsChildOf(hero.Model!.Transform))
        );
    }

    [Fact]
    public void TheNewestRequestWinsAndOneOrderCallsBackOnce()
    {
        var (hero, done) = (Bare(), 0);
        // One order is handed to three requests below, and its callback has to wait for them
        // together.
        var order = EquipElementLoadListner.IssueListner(new(hero));
        order.AddCallback(() => done++);

        // Both requests aim at the same chest slot, and no host time passes between them. The
        // second must win, yet the replaced one must neither block the order nor make it call back
        // again.
        hero.changeElement(ElementType.Chest, 0, "Warrior_Chest_2", true, order);
        hero.changeElement(ElementType.Chest, 0, "Warrior_Chest_3", true, order);
        hero.equipWeaponObject(WeaponHandType.Right, "Warrior_Weapon_2", false, order);
        Host.Run(0.5f);

        Assert.Equal(1, done);
        Assert.True(Wears(hero, "Warrior_Chest_3"));
        Assert.Equal("Warrior_Weapon_2", Assert.Single(RightHand(hero).Children).Name);

        // No host time follows, so the empty hand shows that the old weapon goes during the call
        // itself, before the new one has been loaded.
        hero.equipWeaponObject(WeaponHandType.Right, "Warrior_Weapon_3", true, null);
        Assert.Empty(RightHand(hero).Children);
    }

    [Fact]
    public void WhatFailsToLoadHoldsNobodyUp()
    {
        var (hero, done) = (Bare(), false);
        var order = EquipElementLoadListner.IssueListner(new(hero));
        order.AddCallback(() => done = true);
        // Four ways to get nothing: an unknown chest, a weapon requested as boots, an unknown
        // weapon and an empty name. The order must still finish, or whoever waits for its callback
        // would wait forever.
        hero.changeElement(ElementType.Chest, 0, "Nothing_Chest", false, order);
        hero.changeElement(ElementType.Boots, 0, "Warrior_Weapon_1", false, order);
        hero.equipWeaponObject(WeaponHandType.Right, "Nothing_Weapon", false, order);
        hero.equipWeaponObject(WeaponHandType.Left, "", false, order);

        Host.Run(0.5f);

        Assert.True(done && !hero.IsInAndromeda());
        // The first three names must turn up in the reported errors. Nothing is asserted about an
        // error for the empty name.
        var errors = string.Concat(TakeErrors());
        Assert.All(["Nothing_Chest", "Nothing_Weapon", "Warrior_Weapon_1"], name => Assert.Contains(name, errors));
    }

    [Fact]
    public void AForcedLookKeepsItsPiecesAndStillComesIntoSight()
    {
        var hero = Bare();
        // Has to be set before the change is requested, since the flag is what makes the hero keep
        // its present chest. The final assertion demands that both halves are false: no new chest,
        // and no stay in Andromeda.
        hero.HasForceElement = true;
        hero.changeElement(ElementType.Chest, 0, "Warrior_Chest_2", false, null);

        Host.Run(0.2f);

        Assert.False(Wears(hero, "Warrior_Chest_2") || hero.IsInAndromeda());
    }

    [Fact]
    public void ABoneWithoutAMatchKeepsItsSlotAndAPiecesOwnBonesComeAndGoWithIt()
    {
        var hero = Bare();
        // The cape's renderer borrows the name of the ordinary chest renderer, and that name is
        // how the test finds it again among the hero's meshes.
        var chest = Piece("Warrior_Chest_1").Name;
        // Three kinds of bone are listed on purpose: Tail has no match on the hero, Auto_Root_Cape
        // is brought along by the piece, and Head exists on both sides.
        AddContent(
            "Items/Prefabs/Cape.xml",
            $"""
            <Node>
              <Node name="Spine"><Node name="Auto_Root_Cape" pos="0 0 -1"/></Node><Node name="Tail"/><Node name="Head"/>
              <SkinnedMeshRenderer name="{chest}" mesh="Stock/Cube" bones="Tail Auto_Root_Cape Head"/>
            </Node>
            """
        );

        hero.changeElement(ElementType.Chest, 0, "Cape", false, null);
        Host.Step(3);
        var bones = Meshes(hero).Single(mesh => mesh.Name == chest).Bones;
        // Slots keep the order of the bones attribute. Tail becomes null instead of being dropped,
        // because skin weights refer to bones by index and a shorter array would shift
        // Auto_Root_Cape and Head onto the wrong slots.
        Assert.Equal([null, "Auto_Root_Cape", "Head"], bones.Select(bone => bone?.Name));
        // The piece's own bone now hangs under the hero's Spine and keeps its local offset of 0 0
        // -1, which is Vector3.Back.
        Assert.Equal((hero.getBone("Spine")!.Transform, Vector3.Back), (bones[1]!.Parent, bones[1]!.LocalPosition));

        hero.changeElement(ElementType.Chest, 0, "Warrior_Chest_1", false, null);
        Host.Step(3);
        // This array was taken while the cape was worn, so its second entry still refers to the
        // added bone, which must be destroyed when another chest takes over.
        Assert.True(bones[1] == null);
    }

    [Fact]
    public void AHiddenHeroLoadsItsLastChangeOnceItIsShownAndHasATicket()
    {
        var (hero, granted) = (Bare(), false);
        // The ticket asks the lambda whenever it is checked, so setting granted later is enough
        // and no new ticket is needed.
        hero.setRenderTicket(new(0, () => granted));
        hero.hide(UnitVisibleKey.RenderLimit);
        // Both changes arrive while the hero is hidden. The later one is the one that must be worn
        // in the end.
        hero.changeElement(ElementType.Chest, 0, "Nothing_Chest", false, null);
        hero.changeElement(ElementType.Chest, 0, "Warrior_Chest_2", false, null);
        Host.Step(5);
        hero.show(UnitVisibleKey.RenderLimit);
        Host.Step(5);
        // Being shown is not enough: without the ticket the chest is still not loaded, even after
        // five more steps.
        Assert.False(Wears(hero, "Warrior_Chest_2"));

        granted = true;
        Host.Step(5);

        Assert.True(Wears(hero, "Warrior_Chest_2") && !hero.IsInAndromeda());
    }

    [Fact]
    public void AModelThatArrivesTooLateIsThrownAway()
    {
        // With async loading the unit disappears before its model is there. The run then gives the
        // model time to arrive, and no bone collection may be left in the scenes.
        Units.disappear(Bare(async: true).getHandle());
        Host.Run(0.3f);
        Assert.Empty(Scenes.FindAll<DummyBoneCollection>());
    }

    [Fact]
    public void ARiderSurvivesAChangeOfMount()
    {
        var hero = Bare();
        // The second pass mounts a new ride while the first is still in use. That is the risky
        // case, as the hero's model is a child of the old mount at that moment.
        for (var mounts = 0; mounts < 2; mounts++)
        {
            hero.EquipRide(new RideObject(new UnitRef(hero), "Ride01_1", 1, false, null));
            Host.Run(0.3f);
            Assert.Equal(UnitState.RideMode.On, hero.GetRideMode());
            // On the second pass this proves that the model has moved from the first mount's bone
            // to that of the current one.
            Assert.Same(hero.GetRideObject()!.GetVehicleRideBone()!.Transform, hero.Model!.Transform.Parent);
        }

        hero.DettachRide();
        Host.Step(2);

        Assert.True(hero.isLoadCompleted());
        AssertNear(hero.getPosition(), hero.getModelPosition());
    }

    [Fact]
    public void CostumeAndHelmetSayWhatTheyCover()
    {
        UseDesign("Item: [{ ID: Visor 7001, HideFace: 1 }]\nCostumeInfo: [{ ID: Scarf 7002, HideNeck: 1 }]");
        var hero = Bare();
        hero.AddElementInfoForVisible(ElementType.Head, 7001);
        // Here the chest carries the hero class's own id instead of a costume id, and such an
        // entry covers nothing.
        hero.AddElementInfoForVisible(ElementType.Chest, (int)_ID_Hero.H_Warrior);
        Assert.Equal([(7001, true, false), ((int)_ID_Hero.H_Warrior, false, false)], Covers());

        // The chest has one entry, so 7002 takes the place of the class id instead of becoming a
        // third line. The new chest entry is now listed ahead of the helmet.
        hero.AddElementInfoForVisible(ElementType.Chest, 7002);
        Assert.Equal([(7002, false, true), (7001, true, false)], Covers());

        IEnumerable<(int, bool, bool)> Covers() =>
            hero.GetPairElementListForElementVisible().Select(worn => (worn.ElementID, worn.HideFace, worn.HideNeck));
    }

    [Fact]
    public void ACostumesArmsStayInHandWhateverWeaponIsUnderThem()
    {
        UseDesign(
            """
            Item: [{ ID: Sword 7001, MiddleCategory: IC_Middle_Weapon, SubCategory: IC_Sub_BigSword, PrefabName: Warrior_Weapon_2 }]
            CostumeInfo: [{ ID: Arms 7002, Type: CT_Weapon, PrefabName: Warrior_Weapon_3 }]
            """
        );
        var hero = Bare();
        Logic.Costume.Send_EquippedCostume(hero.UnitIdx, new() { ZParamID = 7002, IsEquipped = true }, []);
        // Gives the costume's weapon time to reach the hand, so the sword below arrives second and
        // would replace it if the latest weapon simply won.
        Host.Run(0.5f);
        Logic.Items.Send_ChangeEquipped(hero.UnitIdx, [new() { ZParamID = 7001, IsEquipped = true }]);
        Host.Run(0.5f);
        Assert.Equal("Warrior_Weapon_3", Assert.Single(RightHand(hero).Children).Name);
    }

    /// <summary>
    /// Makes a warrior directly through Units.appear, without the lobby's dressing callbacks. By
    /// default it loads synchronously, so callers can change its pieces straight away.
    /// </summary>
    private static Hero Bare(bool async = false)
    {
        var handle = UnitCreator.GET_INSTANT_HANDLE;
        var description = new UnitDescription
        {
            InstantIdx = handle,
            ZParamID = (int)_ID_Hero.H_Warrior,
            ModelFileName = "Warrior",
            Scale = 1,
        };
        var hero = Units.appear(handle, UnitType.Hero, description, async, null).asHero().get();
        // A hero made with async loading has no model yet at this point, and the search for its
        // effects is then skipped.
        if (hero.Model is { } model)
            hero.getRenderManager().FindAllFx(model);
        return hero;
    }

    /// <summary>
    /// Inactive children count too, so the result does not depend on which parts are switched on at
    /// the moment.
    /// </summary>
    private static SkinnedMeshRenderer[] Meshes(Hero hero) =>
        hero.Model!.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true);

    /// <summary>
    /// Loads the piece's prefab and not the copy worn by a hero. A wrong name ends in an exception
    /// here, so it suits only pieces that exist.
    /// </summary>
    private static SkinnedMeshRenderer Piece(string name) =>
        ResourceManager
            .Instance.Load<SceneObject>(Constants.ITEM_PATH, name)!
            .GetComponentInChildren<SkinnedMeshRenderer>()!;

    /// <summary>
    /// Compares the mesh and not the renderer's name, since different pieces can share a name, as
    /// the cape and the chest do above.
    /// </summary>
    private static bool Wears(Hero hero, string piece) => Meshes(hero).Any(mesh => mesh.Mesh == Piece(piece).Mesh);

    private static Transform RightHand(Hero hero) => hero.getDummy(DummyBone.DummyBoneType.RightWeapon)!.Transform;
}
