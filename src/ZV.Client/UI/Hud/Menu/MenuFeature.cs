namespace ZV.UI;

/// <summary>A feature's tile in the main menu. Its attributes say all that the menu knows of the feature.</summary>
public sealed class MenuFeature : Component
{
    private const string ChosenSuffix = "_on";

    private static readonly Color _chosenEdge = new Color32(0, 35, 125, 255);

    private Label _secLabelName = null!;

    public WinID Window { get; private set; }

    /// <summary>Tells apart the tiles that share a window.</summary>
    public int UniqueID { get; private set; }

    /// <summary>The content that must be open before the tile can be used.</summary>
    public ContentsType Lock { get; private set; }

    /// <summary>The content without whose offer the tile stays hidden.</summary>
    public ContentName? Offer { get; private set; }

    /// <summary>A method of the menu, for a feature that takes more than opening its window.</summary>
    public Action? Open { get; private set; }

    public BadgeItem Badge { get; private set; } = null!;

    /// <summary>Whether its badge counts for the category and the menu button.</summary>
    public bool BadgeCounts { get; private set; } = true;

    [Runtime]
    public WigMainMenu.Category Category { get; set; }

    [Runtime]
    public bool IsLocked { get; set; }

    public bool IsNewlyUnlocked => BadgeManager.Contain(BadgeType.Contents, (long)Lock);

    public void ShowSelected(bool selected)
    {
        var tile = GetComponent<Sprite>()!;
        var plain = tile.SpriteName.Replace(ChosenSuffix, "");
        tile.SpriteName = selected ? plain + ChosenSuffix : plain;
        (_secLabelName.EffectColor, _secLabelName.Effect) = selected
            ? (_chosenEdge, TextEffect.Outline)
            : (Color.Black, TextEffect.Shadow);
    }
}
