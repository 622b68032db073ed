namespace ZV.Engine;

/// <summary>A component beside a camera that works on its picture.</summary>
public interface IImageEffect
{
    /// <summary>Runs just before the camera decides what it sees.</summary>
    void OnPreCull() { }

    /// <summary>Must fill the destination; null is the screen.</summary>
    void OnRenderImage(RenderTexture source, RenderTexture? destination);
}
