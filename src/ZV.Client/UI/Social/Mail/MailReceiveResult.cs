/*
 * Lists collected rewards in a popup, one line for each kind after equal ones are added up.
 * SetList builds the lines and on the way gathers the items among them, which Close then hands to
 * BMPopupManager to check for a follow-up popup.
 */
using Shared;

namespace ZV.UI;

/// <summary>Lists the rewards that were just collected, like with like.</summary>
public sealed class MailReceiveResult : OneTimePopup, IBackShieldHelper
{
    private readonly List<Data_Item> _items = [];
    private Label _labelTitle = null!;
    private Label _labelGuide = null!;
    private SceneObject _btnOk = null!;
    private Grid _grid = null!;
    private SceneObject _lineTemplate = null!;
    private Element _back = null!;

    public void SetText(string title, string desc) => (_labelTitle.Text, _labelGuide.Text) = (title, desc);

    public void SetList(List<CostSet> list)
    {
        Logic.Items.AddUpEqual(list).ForEach(AddLine);
        _grid.Reposition();
    }

    public UIBackShield.DisplayInfo? GetDisplayInfo() => new() { Depth = this.PanelDepth };

    public override void Close()
    {
        base.Close();
        // Only rewards of the Item kind with design data are gathered, so a parcel of currency
        // alone brings no check.
        if (_items.Count > 0)
            BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_ItemGet, _items);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOk.OnTap(Close).AnswerTo(Key.Enter);
    }

    protected override void OnStart()
    {
        base.OnStart();
        new InterfaceEffect(Constants.FX_UI_Mail_Result, InterfaceEffect.Behind).Show(_back, parent: Transform);
    }

    private void AddLine(CostSet reward)
    {
        var kind = CurrencyContainer.ConvertToCurrencyType(reward);
        // A reward without a known look gets no line and is not gathered for the check on closing
        // either.
        if (GoodsLook.Of(kind, reward.Param) is not { } look)
            return;

        var line = _grid.AddRow(_lineTemplate);
        line.Part<Picture>("Icon").ShowIcon(look.Icon);
        line.Part<Label>("LabelAmount").Text = $"X {Formats.Grouped(reward.Amount)}";
        var name = line.Part<Label>(Constants.LABEL_NAME);
        name.Text = look.Name;
        // Only items and wings are tinted by grade; other kinds keep the label colour of the
        // template.
        if (kind is CurrencyType.Item or CurrencyType.Wing)
            name.Tint = Formats.GradeHex(look.Grade);
        if (kind == CurrencyType.Item && Design.GetData_Item(reward.Param) is { } item)
            _items.Add(item);
    }
}
