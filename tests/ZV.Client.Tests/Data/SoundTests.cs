/*
 * Checks sound effects and background music by running simulated time and reading the volume of
 * each playing AudioSource. The constructor supplies two effects and two music tracks with clips
 * of known length, then starts SoundManager. Tests start sounds through SoundHelper or changeBGM,
 * advance Host, and compare the Audible text or the number of idle helpers.
 */
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.Tests;

public sealed class SoundTests : ClientTest
{
    public SoundTests()
    {
        DropSampleContent();
        AddContent(
            "Sound/Prefabs/AudioSourceContainer.xml",
            """<AudioSourceContainer sourcePathList="Fx/Hit Fx/Roar" bgmPathList="Town Cave"/>"""
        );
        foreach (var (name, seconds) in new[] { ("Fx/Hit", 1), ("Fx/Roar", 2), ("Town", 3), ("Cave", 3) })
        {
            AddContent($"Sound/Prefabs/{name}.xml", """<AudioSource volume="0.8"/>""");
            // The clip is set on the loaded template before SoundManager starts, so that sources
            // made from it have a length: Hit 1 s, Roar 2 s, Town and Cave 3 s.
            Resources.Load<Template>($"Sound/Prefabs/{name}")!.Root.GetComponent<AudioSource>()!.Clip = new AudioClip(
                new float[seconds * 8000],
                1,
                8000
            );
        }

        // With a prefab volume of 0.8, full music volume is 0.8 × 0.5 = 0.40 and full effect
        // volume is 0.80.
        Options.SetOptionValue(Option_Sound_BGM, 50);
        Options.SetOptionValue(Option_Sound_Effect, 100);
        SoundManager._createSingleton();
        Sounds.initialize();
    }

    private static SoundManager Sounds => SoundManager.Instance;

    [Fact]
    public void QuickRepeatsAreDroppedAndThePoolRefillsAndShrinks()
    {
        Assert.NotNull(SoundHelper.startSound("Hit"));
        Assert.Null(SoundHelper.startSound("Hit"));
        Assert.Null(SoundHelper.startSound("Unknown"));
        for (var i = 1; i < 20; i++)
            Assert.NotNull(SoundHelper.startSound("Hit", allow_short_cycle_play: true));

        // Time adds up to 0.5, 2, 4, 7 and 10 s. All 20 one-second hits are idle by 2 s, then the
        // pool shrinks until it holds at 12.
        foreach (var (seconds, idle) in new[] { (0.5f, 0), (1.5f, 20), (2f, 15), (3f, 12), (3f, 12) })
        {
            Host.Run(seconds);
            Assert.Equal(idle, Sounds.IdleCount);
        }
        Assert.Empty(Scenes.FindAll<AudioSource>(includeInactive: true));
    }

    [Fact]
    public void ADuckingEffectLowersTheOthersWhileItPlays()
    {
        SoundHelper.startSound("Roar");
        SoundHelper.startSound("Hit", duckingRatio: 0.75f);

        // Roar drops to 0.8 × (1 − 0.75) = 0.20 and recovers once Hit ends after 1 s.
        Host.Run(0.5f);
        Assert.Equal("Hit 0.80, Roar 0.20", Audible());
        Host.Run(1);
        Assert.Equal("Roar 0.80", Audible());
    }

    [Fact]
    public void AnEffectEndsWithItsFadeOrWithTheObjectItFollows()
    {
        var unit = new SceneObject();
        var follower = SoundHelper.startSound("Hit", unit)!;
        SoundHelper.startSound("Roar")!.stopFadeOut(1);
        unit.DestroyNow();
        follower.stop();

        Host.Run(0.5f);
        Assert.Equal("Roar 0.40", Audible());
        Host.Run(0.6f);
        // Roar's helper returns to the pool; the one following the destroyed unit is lost with it,
        // so the pool is one short.
        Assert.Equal(("", Config.SoundHelperPreloadCount - 1), (Audible(), Sounds.IdleCount));
    }

    [Fact]
    public void MusicCrossFadesCalmsDownAndRestartsAfterItsSilence()
    {
        Sounds.changeBGM("Town");
        Sounds.changeBGM("Cave", loop: true, restart_time: 1, fade_time: 1);
        // Asking for the track already playing must not disturb its fade: after 0.25 s of 1 s,
        // Cave is at 0.10 and Town at 0.30.
        Sounds.changeBGM("Cave");
        Expect(0.25f, "Cave 0.10, Town 0.30");
        Expect(1, "Cave 0.40");

        Sounds.bgmCalmDown(BGMCalmDownType.Random);
        Assert.Null(SoundHelper.startSound("Hit"));
        Expect(0.25f, "Cave 0.00");
        Sounds.stopBGMCalmDown(BGMCalmDownType.Random);
        Expect(0.5f, "Cave 0.20");

        // Cave's 3 s end during this wait. After 1 s of silence it restarts, at full volume
        // without another one-second fade.
        Expect(1.5f, "");
        Expect(1, "Cave 0.40");

        Sounds.stopBGM();
        Expect(2, "");
        Sounds.changeBGM("Cave");
        Expect(0.1f, "Cave 0.40");

        void Expect(float seconds, string audible)
        {
            Host.Run(seconds);
            Assert.Equal(audible, Audible());
        }
    }

    /// <summary>
    /// Sorted so that scene order does not matter. A playing source at zero volume is still listed,
    /// which tells a calmed track from a stopped one.
    /// </summary>
    private static string Audible() =>
        string.Join(
            ", ",
            Scenes
                .FindAll<AudioSource>()
                .Where(source => source.IsPlaying)
                .Select(source => $"{source.Name} {source.Volume:0.00}")
                .Order()
        );
}
