/*
 * Takes pictures of a stage set up by hand in the lobby, after the cut scene has been skipped.
 * Wolf builds each monster's render directly from its model, and Play gives three of the four a
 * different effect, then adds snow and an explosion. The effects are started just before the
 * pictures, and the same scene is then shot at three quality levels, so the pictures differ mainly
 * in post-processing.
 */
namespace ZV.Scenarios;

/// <summary>
/// A newcomer skips the realm cut scene. Then the stage is pictured plain, post-processed, and with effects on
/// monsters.
/// </summary>
public sealed class PictureEffects : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby(readyHeroes: false);
        player.Wait(0.4f);
        player.Shot("cut-scene");
        player.ClickText("Skip");
        Assert.False(Scenes.Find<CutsceneManager>()!.IsPlayingCutScene);
        player.Wait(1.2f);
        // The interface is switched off so that it does not cover the stage.
        Scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);

        // The wolves stand 1.6 apart around the centre. The first gets no effect and serves as the
        // comparison for the hit, the dissolve and the fade.
        UnitRender[] wolves = [Wolf(-2.4f), Wolf(-0.8f), Wolf(0.8f), Wolf(2.4f)];
        var snow = ResourceManager.Instance.Load<SceneObject>("FX/Prefabs/SnowFall")!;
        snow.Transform.Position = Vector3.Up * 7;
        player.Wait(4);
        wolves[1].StartMaterialFx(eMaterialEffectType.Hit, 0, null);
        wolves[2].StartMaterialFx(eMaterialEffectType.Dissolve, 0, null);
        // This wolf alone is moved on by 0.45, so its dissolve is well under way in the picture
        // while the hit has only begun.
        wolves[2].Update(0.45f);
        wolves[3].StartFadeOut();
        wolves[3].ChangeFadeRate(0.5f);
        Assert.NotNull(FXHelper.startFX("FX_Explosion", new Vector3(0, 3, 6), eFxLodLevel.High, force: true));
        player.Wait(0.1f);

        var stack = CameraAnchor.Instance.postFX!;
        foreach (
            var quality in (Options.OptionQuality[])
                [Options.OptionQuality.Low, Options.OptionQuality.High, Options.OptionQuality.Ultra]
        )
        {
            Options.applyQualityPostProcess(quality);
            stack.SetFocalTransform(CameraAnchor.Instance.Transform);
            player.Step();
            // Low quality must switch the whole stack off, and the other two must switch it on.
            Assert.Equal(quality != Options.OptionQuality.Low, stack.Enabled);
            player.Shot($"{quality}");
        }
    }

    /// <summary>
    /// Places a wolf at the given x, turned by 150 degrees, and shows it. The render needs its
    /// managers and its mesh data, in that order, before Show.
    /// </summary>
    private static UnitRender Wolf(float x)
    {
        var (render, model) = (
            new UnitRender(),
            ResourceManager.Instance.Load<SceneObject>(Constants.MONSTER_MODEL_PATH, "Wolf")!
        );
        model.Transform.SetPose(new(x, 0, 1), Quaternion.Euler(0, 150, 0));
        render.InitManager();
        render.InitMeshData(model, null, true, null);
        render.Show();
        return render;
    }
}
