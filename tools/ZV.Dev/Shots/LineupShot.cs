/*
 * Builds a row of dressed, frozen models from one string and frames them with a long lens. Each
 * comma-separated entry is split into an outfit, a clip and a time; Dress assembles the outfit and
 * Freeze holds the pose. The collected renderers then give the box from which the camera distance
 * follows, unless the options set it.
 */
using System.Globalization;
using System.Numerics;
using ZV.Desktop;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>
/// Figures side by side, dressed and posed: "Mage+Mage_Chest_2+Mage_Weapon_2/LeftWeapon@SKILL01:0.35,@DIE:2,Wolf".
/// A figure without a model is the one before again.
/// </summary>
internal sealed class LineupShot : IShotKind
{
    private const float LongLens = 16;
    private const float DefaultGap = 1.5f;

    public string Name => "lineup";

    public IEnumerable<string> List() => [];

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        var outfit = "";
        List<Renderer> renderers = [];
        foreach (var (index, figure) in name.Split(',').Select(entry => entry.Split('@', ':')).Index())
        {
            if (figure[0] is not "")
                outfit = figure[0];
            var model = Dress(outfit.Split('+'));
            // With the default gap the third figure, index 2, stands 3 units from the first.
            model.Transform.Position = Vector3.Left * index * (options.Number("gap") ?? DefaultGap);
            model.Transform.EulerAngles = new Vector3(0, options.Number("turn") ?? 25, 0);
            if (figure is [_, var clip, .. var time])
                Freeze(model, clip, time is [var seconds] ? float.Parse(seconds, CultureInfo.InvariantCulture) : 0);
            renderers.AddRange(model.GetComponentsInChildren<Renderer>());
        }
        host.Step();

        var box = Studio.BoundsOf(renderers);
        // The width is turned into the height it needs on this screen. A box 6 wide and 2 high at
        // 16:9 gives max(1, 3 * 9 / 16) + 0.1, about 1.79, and so a distance of about 12.7.
        var halfHeight = Math.Max(box.Extents.Y, box.Extents.X * Screen.Height / Screen.Width) + 0.1f;
        var distance = options.Number("distance") ?? halfHeight / MathF.Tan(LongLens / 2 * Maths.DegToRad);
        var at = options.Point("at") ?? box.Center;
        var towardsCamera = Quaternion.Euler(-(options.Number("pitch") ?? 8), 0, 0) * Vector3.Forward;
        Studio.AddCamera(at + towardsCamera * distance, at).FieldOfView = LongLens;
        Studio.AddSun();
        Studio.AddMesh(
            StockMeshes.Cube,
            "Lit; _Color = #8A9BA0",
            Vector3.Down * (0.5f + (options.Number("sink") ?? 0)),
            new Vector3(400, 1, 400)
        );
        Quality.ShadowDistance = distance * 2;
        return true;
    }

    private static SceneObject Dress(string[] names)
    {
        var body = Make(names[0]);
        foreach (var entry in names.Skip(1).Select(name => name.Split('/')))
        {
            var piece = Make(entry[0]);
            // "Piece/Bone" hangs the whole piece on that bone and keeps its local pose; without a
            // bone the piece's skins are moved to the body instead.
            if (entry is [_, var bone])
            {
                piece.Transform.SetParent(Bone(bone), keepWorldPose: false);
                continue;
            }
            foreach (var skin in piece.GetComponentsInChildren<SkinnedMeshRenderer>())
            {
                // The body's node of the same name gives way to the new skin. Its bones are then
                // looked up by name in the body, so that the body's skeleton moves it; a missing
                // name throws.
                Bone(skin.SceneObject.Name).SceneObject.DestroyNow();
                skin.Bones = [.. skin.Bones.Select(own => Bone(own!.Name))];
                skin.Transform.SetParent(body.Transform, keepWorldPose: false);
            }
        }
        return body;

        Transform Bone(string name) =>
            body.Transform.FindInTree(name) ?? throw new StartupException($"There is no node '{name}'.");
    }

    private static SceneObject Make(string name) =>
        ModelShot.Find(name)?.Instantiate() ?? throw new StartupException($"There is no model '{name}'.");

    private static void Freeze(SceneObject model, string clip, float seconds)
    {
        foreach (var animator in model.GetComponentsInChildren<Animator>())
        {
            if (!animator.PlayFromSeconds(clip, seconds))
                throw new StartupException($"'{animator.SceneObject.Name}' has no clip '{clip}'.");

            // Speed zero keeps later steps from moving the pose on.
            animator.Speed = 0;
        }
    }
}
