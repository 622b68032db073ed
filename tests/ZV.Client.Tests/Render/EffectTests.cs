/*
 * Plays effects and cut scenes on a simulated host and checks when they start, end and give back
 * what they hold. The constructor creates the FXContainer singleton that the tests reach through
 * Effects; tests that need event effects or time scaling create those singletons themselves before
 * use. Time moves on through Host.Step and Host.Run, so the seconds passed there decide whether an
 * effect is still playing at an assertion.
 */
namespace ZV.Tests;

/// <summary>The effect pool, scripted effects and cut scenes, with the sample's templates.</summary>
public sealed class EffectTests : WorldTest
{
    public EffectTests() => FXContainer._createSingleton(FXContainer.Folder, nameof(FXContainer));

    private static FXContainer Effects => FXContainer.Instance;

    [Fact]
    public void APlayedOutEffectGoesAndItsHelperComesBackOnce()
    {
        Host.Step(1);
        // Read before any helper is taken, so the equality at the end proves that the helper came
        // back exactly once.
        var idle = Effects.IdleCount;
        Assert.Null(Effects.getFX("FX_Unknown", eFxLodLevel.High, true));
        Assert.Null(Effects.getFX("FX_Slash", eFxLodLevel.None, false));
        var helper = Effects.getFX("FX_Slash", eFxLodLevel.Low, false)!;
        var asset = helper.fx_asset;

        Host.Run(1.6f);
        Assert.True(asset == null);
        Assert.Empty(Effects.getFXUsingHelpers());

        // The effect has already ended and its helper is no longer in use. Returning and
        // destroying it again must not add it to the idle pool a second time.
        Effects.retriveHelper(helper);
        helper.destroy(true);
        Assert.Equal(idle, Effects.IdleCount);
    }

    [Fact]
    public void ALastingEffectStartsOnceFollowsItsUnitAndEndsByItsKey()
    {
        var handler = new TimelineEventHandler_Unit(new(Hero), new());
        var aura = new ManagedFX
        {
            PrefabName = "FX_Buff_Power",
            Attached = true,
            Offset = Vector3.Up,
            RemoveKey = "aura",
        };
        handler.callback(aura);
        // The same RemoveKey is sent twice; Assert.Single below shows that the second call starts
        // nothing.
        handler.callback(aura);
        PutHero(3, 4);
        Host.Run(2);
        var asset = Assert.Single(Effects.getFXUsingHelpers()).fx_asset!;
        // The hero stands at (3, 4) on the ground and the offset adds one unit of height, giving
        // (3, 1, 4).
        AssertNear(new(3, 1, 4), asset.Transform.Position);

        handler.callback(new RemoveManagedFX { RemoveKey = "aura" });
        Assert.Empty(Effects.getFXUsingHelpers());
        Host.Run(4);
        // The local variable still holds its reference, so this passes because the == operator
        // reports a destroyed object as null.
        Assert.True(asset == null);
    }

    [Fact]
    public void EndingAnEffectThatIsOverLeavesItsHelpersNextEffectAlone()
    {
        // With nothing preloaded, the next getFX hands back the helper that the finished effect
        // released, which Assert.Same confirms.
        Config.FxHelperPreloadCount = 0;
        var controller = new ManagedFXController();
        var first = Effects.getFX("FX_Slash", eFxLodLevel.High, false)!;
        controller.AddManagedFX(new ManagedFX(), first);
        Host.Run(1.6f);
        Assert.Same(first, Effects.getFX("FX_Buff_Power", eFxLodLevel.High, false));

        // The controller was given this helper for the first effect, but it now plays another.
        // Clear must not destroy it on the strength of that old entry.
        controller.Clear();

        Assert.False(first.isDestroyed());
    }

    [Fact]
    public void AScriptedEffectLastsUntilItIsCleared()
    {
        EventFXManager._createSingleton();
        AddContent(
            "FX/Prefabs/BG/Mist.xml",
            "<FXAsset_AutoDeactivator><ParticleSystem rate='10'/></FXAsset_AutoDeactivator>"
        );
        Place("<EventFX_Single name='Well' FX_Name='Mist'><Node name='FXRoot'/></EventFX_Single>");
        var anchor = (EventFX_Single)EventFXManager.Instance.GetEvnetFX("Well")!;
        anchor.Play();
        Host.Run(4);
        anchor.Play();
        // Playing again without a Clear in between logs an error that mentions Clear; it is
        // expected and taken here.
        TakeError("Clear");

        anchor.Clear(false);
        anchor.Play();
        // After Clear(false) the old effect is still under FXRoot beside the new one, hence two
        // children; half a second later one is left.
        Assert.Equal(2, anchor.FXRoot!.Transform.ChildCount);
        Host.Run(0.5f);
        Assert.Equal(1, anchor.FXRoot.Transform.ChildCount);
    }

    [Fact]
    public void AHitStopLastsItsRealTime()
    {
        TimeScaleDataContainer._createSingleton(TimeScaleDataContainer.Folder, nameof(TimeScaleDataContainer));
        TimeScaleManager._createSingleton();
        new TimelineEventHandler_Unit(new(Hero), new()).callback(
            new ChangeTimeScaleByPrefab { PrefabName = "TimeScale_HitStop" }
        );
        Host.Step(3);
        Assert.True(Time.Scale < 0.5f);
        Host.Run(0.2f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void OnlyTheNearestOtherHeroesAreShown()
    {
        // The render count of 2 holds although the temporary maximum is 5: the heroes at (2, 0)
        // and (0, 15) are shown and the one at (30, 0) is not.
        Hero[] others = [SpawnHero(At(30, 0)), SpawnHero(At(2, 0)), SpawnHero(At(0, 15))];
        var manager = new UnitRenderManager();
        manager.SetRenderCount(2);
        manager.setTemporaryMaxRenderCount(5);
        manager.update(1);
        Assert.Equal([false, true, true], others.Select(hero => hero.IsShow()));
    }

    [Fact]
    public void ACutSceneClearsTheStageSilencesEffectsAndEndsOnce()
    {
        Network.Interface.register<Network.IGameSender>(new Network.SilentGameSender());
        var (monster, ended) = (new UnitRef(SpawnMonster("Dummy_Melee", At(30, 30))), 0);
        var instance = ResourceManager.Instance.Load<SceneObject>("Cutscene/Prefabs/AllianceSelect_Cutscene")!;
        var director = TheWorld.CutsceneManager = instance.GetComponentInChildren<CutsceneManager>()!;
        director.Play("", () => ended++, true, 0);
        // A second Play while the first is running must not lead to a second ending; the count
        // checked below stays at 1.
        director.Play("", () => ended++, true, 0);
        Host.Run(1);
        Assert.False(monster.alive());
        Assert.Null(Effects.getFX("FX_Slash", eFxLodLevel.High, false));

        director.CurrentCutscene!.Skip();
        // Skip does not have to finish at once: 1.2 seconds pass before the callback, the
        // destroyed instance and the reset flag are checked.
        Host.Run(1.2f);

        Assert.Equal((1, true, false), (ended, instance == null, MeshRender.m_cutScenePlaying));
        Assert.Null(TheWorld.CutsceneManager);
    }
}
