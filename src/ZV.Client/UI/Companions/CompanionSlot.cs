namespace ZV.UI;

/// <summary>The card of a fairy or a mount: icon, grade, and the pieces that summon it.</summary>
public abstract class CompanionSlot<T> : RecordCell<T>
    where T : IReuseCellData
{
    protected BadgeItem _badgeSlot = null!;

    private readonly InterfaceEffect _selectFX = new(InterfaceEffect.Selection, -9);
    private Picture _iconTexture = null!;
    private SceneObject _selectObject = null!;
    private SceneObject _haveItem = null!;
    private SceneObject _equipObject = null!;
    private List<SceneObject> _gradeObjects = [];
    private Picture _partIcon = null!;
    private Label _partCountLabel = null!;
    private Table _countTable = null!;
    private Transform _fxAnchor = null!;

    public bool ShowsSelection => this.IsShown() && _currentCellData is { Selected: true };

    public Vector3 GetFXPosition() => _fxAnchor.Position;

    protected abstract void _OnTouch();

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(_OnTouch, offset: false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _selectFX.Hide();
    }

    /// <summary>A grade of 0 stands for one that is not owned.</summary>
    protected void DrawCard(T cell, bool touchable, string icon, int grade, bool equipped)
    {
        GetComponent<TouchBox>()?.Enabled = touchable;
        _selectObject.SetActive(cell.Selected);
        _selectFX.Show(_iconTexture, cell.Selected);
        _iconTexture.ShowIcon(icon);
        _haveItem.SetActive(grade == 0);
        _equipObject.SetActive(equipped);
        _gradeObjects.ShowOnly(Math.Max(0, grade - 1));
    }

    protected void DrawPieces(int itemID, int? needed)
    {
        var held = Holdings.CountOf(itemID);
        _partIcon.ShowIcon(Design.GetData_Item(itemID)?.IconName);
        _partCountLabel.Text = needed is { } amount
            ? Formats.Held(held, amount, over: " / ", lack: Formats.Full, enough: Formats.Special)
            : Formats.Grouped(held);
        _countTable.Reposition();
    }
}
