namespace ZV;

/// <summary>The child that shows designers where an area or gimmick is, and that players never see.</summary>
internal static class DesignMarker
{
    /// <summary>Removes the marker, reporting one that did not sit exactly on its owner.</summary>
    public static void Remove(ref SceneObject? visual, Component owner, string kind)
    {
        if (visual == null)
            return;

        if (visual.Transform.Parent != owner.Transform)
            Logger.error("{1}의 visual이 내것이 아닌거 같다, {0}", owner.Name, kind);
        if (!visual.Transform.LocalPosition.IsNear(Vector3.Zero))
            Logger.error("{1}의 visual 로컬포지션 값은 0,0,0 이어야 한다, {0}", owner.Name, kind);
        if (!visual.Transform.LocalRotation.IsIdentity)
            Logger.error("{1}의 visual 로컬로테이션 값은 0,0,0 이어야 한다, {0}", owner.Name, kind);
        visual.DestroyNow();
        visual = null;
    }
}
