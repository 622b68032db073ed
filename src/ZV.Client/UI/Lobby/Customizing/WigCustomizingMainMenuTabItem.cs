/*
 * Shows one category as a header over a grid of menu buttons. WigCustomizingMainMenu fills the
 * grid, handles taps on the header and decides which category is folded.
 */
namespace ZV.UI;

/// <summary>A category's header, and the menu buttons that fold out under it.</summary>
public sealed class WigCustomizingMainMenuTabItem : Widget
{
    private const string SELECT_BACK_IMAGE = "select_back_02";
    private const string DESELECT_BACK_IMAGE = "select_back_01";

    private Sprite _imgBack = null!;
    private Label _lblName = null!;
    private Grid _grid = null!;

    public SceneObject Button => _imgBack.SceneObject;

    public void SetFolding(bool folded)
    {
        _grid.SetShown(!folded);
        _imgBack.SpriteName = folded ? DESELECT_BACK_IMAGE : SELECT_BACK_IMAGE;
        // Laid out after its visibility is set; the surrounding table is the caller's to
        // reposition.
        _grid.Reposition();
    }

    public void SetTabName(string name) => _lblName.Text = name;

    public Grid GetUIGrid() => _grid;
}
