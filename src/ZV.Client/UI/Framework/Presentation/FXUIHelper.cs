namespace ZV.UI;

/// <summary>
/// Loads 3D effects for the interface: those that move by themselves; one over an element is an
/// <see cref="InterfaceEffect"/>.
/// </summary>
public static class FXUIHelper
{
    /// <summary>A new effect under a node, or null when there is no such effect.</summary>
    /// <param name="renderQueueTarget">The element that it is drawn just before or after.</param>
    public static SceneObject? GetFxUI(
        string path,
        Transform parentTr,
        Element? renderQueueTarget = null,
        int sortingOrderOffset = 0,
        int renderQueueOffset = 0
    )
    {
        if (ResourceManager.Instance.Load<SceneObject>(path) is not { } effect)
            return null;

        effect.Transform.SetParent(parentTr, keepWorldPose: false);
        if (renderQueueTarget == null)
            return effect;

        effect.SetLayerOfTree(renderQueueTarget.SceneObject.Layer);
        var modifier = effect.GetOrAddComponent<RenderQueueModifier>();
        modifier.m_target = renderQueueTarget;
        modifier.SetOffset(sortingOrderOffset, renderQueueOffset);
        return effect;
    }
}
