using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>How a shape looks, and what it moves with.</summary>
public sealed record Paint
{
    /// <summary>As <see cref="Engine.Material.Parse"/> reads it.</summary>
    public string Material { get; init; } = "Lit";

    public Color Color { get; init; } = Color.White;

    /// <summary>What the colour has turned into by the last row.</summary>
    public Color? Fade { get; init; }

    /// <summary>Colours that take over, each from its row on.</summary>
    public IReadOnlyList<Color?> RowColors { get; init; } = [];

    /// <summary>For the ends of a loft and the two sides of a plate.</summary>
    public Color? CapColor { get; init; }

    public string Bones { get; init; } = "";
    public IReadOnlyList<string?> RowBones { get; init; } = [];
    public bool Smooth { get; init; }

    /// <summary>The colour of the faces' backs, which are left out without one.</summary>
    public Color? Lining { get; init; }

    /// <summary>How much lighter or darker a face may be, by chance.</summary>
    public float Mottle { get; init; }

    public Color ColorAt(float faceRow, float share) =>
        RowColors.ElementAtOrDefault((int)faceRow) ?? Color.Lerp(Color, Fade ?? Color, share);

    public string BonesAt(float row) => RowBones.ElementAtOrDefault((int)(row + 0.5f)) ?? Bones;
}
