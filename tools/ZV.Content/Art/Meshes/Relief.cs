using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>What has been built so far, as seen from the front: the ground that eyes and emblems are laid on.</summary>
internal sealed class Relief(IEnumerable<(Vertex A, Vertex B, Vertex C)> triangles)
{
    private const float Margin = -1e-4f;

    private readonly (Vertex A, Vertex B, Vertex C)[] _triangles = [.. triangles];

    /// <summary>The foremost point at that X and Y, or null beside the mesh.</summary>
    public Vertex? At(Vector2 place)
    {
        Vertex? best = null;
        foreach (var (a, b, c) in _triangles)
        {
            var (toA, toB, toC) = (a.Position.XY - place, b.Position.XY - place, c.Position.XY - place);
            var areas = new Vector3(Vector2.Cross(toB, toC), Vector2.Cross(toC, toA), Vector2.Cross(toA, toB));
            var shares = areas / Vector3.Sum(areas);
            if (!(shares.X >= Margin && shares.Y >= Margin && shares.Z >= Margin))
                continue;

            var position = a.Position * shares.X + b.Position * shares.Y + c.Position * shares.Z;
            if (position.Z <= best?.Position.Z)
                continue;

            var normal = Vector3.Normalize(a.Normal * shares.X + b.Normal * shares.Y + c.Normal * shares.Z);
            best = a with { Position = position, Normal = normal };
        }
        return best;
    }
}
