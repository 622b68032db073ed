namespace ZV.UI;

/// <summary>Brings an entry of a list into view.</summary>
internal static class ScrollViewReveal
{
    /// <summary>Springs the entry as near to the middle as the list's ends allow.</summary>
    public static void Reveal(this ScrollView view, Transform entry, float strength)
    {
        var (window, content) = (view.Panel.ClearView, view.Bounds);
        var wanted = view.Transform.InverseTransformPoint(entry.Position);
        var shift = view.CanMoveHorizontally
            ? Vector3.UnitX * (window.Center.X - Within(wanted.X, content.Min.X, content.Max.X, window.Width))
            : Vector3.UnitY * (window.Center.Y - Within(wanted.Y, content.Min.Y, content.Max.Y, window.Height));
        PanelSpring.Begin(view.SceneObject, view.Transform.LocalPosition + shift, strength);

        static float Within(float middle, float min, float max, float span) =>
            Math.Max(Math.Min(middle, max - span / 2), min + span / 2);
    }
}
