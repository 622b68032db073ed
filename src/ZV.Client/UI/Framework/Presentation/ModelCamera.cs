namespace ZV.UI;

/// <summary>Makes the cameras that film a model for a picture in a window. They see nothing but such models.</summary>
internal static class ModelCamera
{
    public static Camera Create()
    {
        var rig = ResourceManager.Instance.Load<SceneObject>(Manager.UIPrefabPath, "UIPrefab_HeroRTTCamera")!;
        var camera = rig.GetComponent<Camera>()!;
        camera.TargetTexture ??= new RenderTexture(Canvas.Height, Canvas.Height, depth: true);
        return camera;
    }

    /// <summary>Ends the camera together with its picture.</summary>
    public static void Discard(Camera? camera)
    {
        if (camera == null)
            return;

        camera.TargetTexture.DestroyNow();
        camera.TargetTexture = null;
        camera.SceneObject.Destroy();
    }
}
