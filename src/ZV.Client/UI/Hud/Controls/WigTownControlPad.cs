namespace ZV.UI;

/// <summary>The shortcuts to the services of the town that the hero stands in.</summary>
public sealed class WigTownControlPad : Widget
{
    private const int _SLOT_SIZE = 90;
    private const int _SHOW_SIZE = 3;

    private static readonly Dictionary<string, List<Data_TownControlPad>> dataTownControlPads = [];

    private UIReuseGrid _reuseGridItemList = null!;
    private SceneObject _prevJobIcon = null!;
    private SceneObject _nextJobIcon = null!;
    private float _origin_x_pos_;
    private float _origin_x_clipoffset_;
    private int _townSlot_Counts;

    private Panel View => _reuseGridItemList.m_ScrollView!.GetComponent<Panel>()!;

    public void Show()
    {
        var rows = RowsOf(Here?.InTownAreaName ?? "");
        if (rows is not [var first, ..] || first.Alliance != 0 && first.Alliance != (int)Me.CurrentAlliance)
            return;

        _townSlot_Counts = rows.Count;
        this.SetShown(true);
        _reuseGridItemList.SetItems(rows.Select(row => new TownControlSlotCellData(row)));
        _FocusSlot(0);
    }

    public void Hide() => this.SetShown(false);

    /// <summary>Scrolls that slot to the front, as far as the list reaches.</summary>
    public void _FocusSlot(int slot_index)
    {
        float shift = _SLOT_SIZE * Math.Clamp(slot_index, 0, Math.Max(0, _townSlot_Counts - _SHOW_SIZE));
        View.Transform.SetLocalPositionX(_origin_x_pos_ - shift);
        View.ClipOffset = View.ClipOffset with { X = _origin_x_clipoffset_ + shift };
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _prevJobIcon.OnTap(() => _onTouch(forwards: false), offset: false);
        _nextJobIcon.OnTap(() => _onTouch(forwards: true), offset: false);
        (_origin_x_pos_, _origin_x_clipoffset_) = (View.Transform.LocalPosition.X, View.ClipOffset.X);
        Hide();
    }

    private static List<Data_TownControlPad> RowsOf(string area) =>
        dataTownControlPads.TryGetValue(area, out var rows)
            ? rows
            : dataTownControlPads[area] = [
                .. Design
                    .GetAllData_TownControlPad()
                    .Values.Where(row => row.Area_Name == area)
                    .OrderBy(row => row.Control_Pad),
            ];

    private void _onTouch(bool forwards)
    {
        var scrolled = (View.ClipOffset.X - _origin_x_clipoffset_) / _SLOT_SIZE;
        _FocusSlot((int)(forwards ? MathF.Floor(scrolled) + 1 : MathF.Ceiling(scrolled) - 1));
    }

    /// <summary>One service of the town.</summary>
    public sealed class TownControlSlotCellData(Data_TownControlPad row) : IReuseCellData
    {
        public Data_TownControlPad zparamData => row;
    }
}
