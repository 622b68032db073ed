/*
 * Takes one portrait as a routine spread over frames: wait, pose a copy of the hero, wait again,
 * photograph the copy and destroy it. Pose puts the copy under the point of the hero's class, and
 * Capture renders it with two cameras in turn into the shared render texture. The points, lights,
 * cameras and pixel mask are shared by all shots.
 */
using System.Collections;

namespace ZV;

public sealed partial class HeroPortraitStudio
{
    /// <summary>
    /// With null, all nodes are hidden.
    /// </summary>
    private static void ShowOnly(List<SceneObject> nodes, SceneObject? shown) =>
        nodes.ForEach(node => node.SetActive(node == shown));

    private static float CenterHeight(Hero hero, SceneObject point) =>
        point.GetComponent<HeroPortraitStudioCenterHeight>()?.Height
        ?? hero.getBone(Config.HeroPortraitShotCenterBoneName)?.Transform.LocalPosition.Length()
        ?? 0;

    private IEnumerator Shoot(HeroRef subject, bool withoutWing, TextureType type)
    {
        yield return null;
        // From here on shot can no longer stop this routine, which would leave the copy behind in
        // the scene.
        _waitingShot = null;
        if (subject.InWorld() is not { } hero || Pose(hero, withoutWing) is not { } clone)
            yield break;

        var heroID = hero.HeroID;
        yield return null;
        // The portrait is looked up after the wait, because destroySecond may have removed it in
        // between.
        if ((type == TextureType.Second ? Second : Current) is { } portrait && clone != null)
            Capture(portrait, heroID);
        clone.Destroy();
    }

    private SceneObject? Pose(Hero hero, bool withoutWing)
    {
        var point = OfClass(heroPoints, hero.HeroID);
        ShowOnly(heroPoints, point);
        if (point is null || hero.Model is not { } model)
            return null;

        var wing = withoutWing ? hero.GetWingObject() : null;
        // Hidden just while the model is copied, so the copy lacks the wing; the hero's own is
        // restored right after.
        wing?.ActiveWing(false);
        hero.resetSpringBones();
        model.GetComponent<Animator>()?.Relax();
        var clone = model.Instantiate(point.Transform);
        wing?.ActiveWing(Logic.Wing.IsWingViewing(hero.UnitIdx));

        clone.SetLayerOfTree(_layer);
        foreach (var renderer in clone.GetComponentsInChildren<Renderer>(includeInactive: true))
        {
            renderer.Enabled = renderer is not ParticleRenderer;
            if (renderer.Enabled)
                renderer.OwnMaterials.FirstOrDefault()?.SetFloat("_HitIntensity", 0);
        }

        // Lowers the copy so that its centre meets the point: a height of 1.2 gives y = -1.2.
        clone.Transform.LocalPosition = new(0, -CenterHeight(hero, point), 0);
        clone.Transform.LocalRotation = Quaternion.Identity;
        if (clone.GetComponent<Animator>() is { } animator)
        {
            animator.Controller = hero.getOriginalAnimationController();
            animator.Enabled = true;
            // The cameras are active only while rendering, so a culled animator would not reach
            // the pose.
            animator.CullWhenOffScreen = false;
            animator.Play(Config.HeroPortraitShotAniName);
        }

        return clone;
    }

    // The first picture finds the silhouette; the second is lit, and is cut out along it.
    private void Capture(PixelTexture portrait, _ID_Hero heroID)
    {
        Expose(preCamera, portrait);
        // Serves both pictures: the second exposure must refill this same array, and the cut-out
        // is written into it before Apply.
        var pixels = portrait.Pixels;
        for (var i = 0; i < pixels.Length; i++)
            _visible_pixels[i] = (pixels[i].R | pixels[i].G | pixels[i].B) != 0;

        ShowOnly(heroLights, OfClass(heroLights, heroID));
        Expose(mainCamera, portrait);
        for (var i = 0; i < pixels.Length; i++)
        {
            if (!_visible_pixels[i])
                pixels[i] = default;
        }

        portrait.Apply();
        SwitchOff();
    }

    private void Expose(Camera camera, PixelTexture portrait)
    {
        (camera.TargetTexture, camera.ClearMode, camera.Background) = (renderTexture, ClearMode.Color, Color.Black);
        camera.SceneObject.SetActive(true);
        camera.Render();
        camera.SceneObject.SetActive(false);
        portrait.ReadPixels(renderTexture);
    }

    private void SwitchOff()
    {
        preCamera.SceneObject.SetActive(false);
        mainCamera.SceneObject.SetActive(false);
        ShowOnly(heroPoints, null);
        ShowOnly(heroLights, null);
    }
}
