/*
 * Rolls rows of credits upwards until they have passed, then shows the logo. OnCreate turns the
 * credit data into rows through AddRow and FlushTriple; both use Append, which adds each row's
 * height to _sumHeight. From then on update moves the table until it has climbed that far above
 * the target, then clears _isScroll and stops. Rewind restores the start state after building and
 * on closing.
 */
using static ZParam3.ZParamData_Ziv.LanguageType;

namespace ZV.UI;

/// <summary>The credits, which roll upwards and end on the game's logo.</summary>
public sealed class WinCredit() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const int TripleColumns = 3;

    private Table _table = null!;
    private List<SceneObject> _creditItemPrefabs = [];
    private Element _widgetCredit = null!;
    private Transform _targetTransform = null!;
    private SceneObject _objLogo = null!;
    private float _startPositionY = -200;
    private float _speed = 40;

    private int _sumHeight;
    private bool _isScroll = true;

    public static WinID ID => WinID.Credit;

    /// <summary>
    /// The values index _creditItemPrefabs, so their order must match that list.
    /// </summary>
    private enum Layout
    {
        Heading,
        Single,
        Double,
        Triple,
        Subheading,
    }

    /// <summary>Each logo texture holds two logos, one above the other.</summary>
    public void SetLogoByLanguageType()
    {
        if (_objLogo.GetComponent<Picture>() is not { } logo)
        {
            Logger.error("엔딩 크레딧 로고를 설정할 수 없습니다!!, Logo Texture is null!!");
            return;
        }

        logo.ShowArt(
            (LanguageType)Config.LanguageType is LT_TraditionalChinese or LT_SimpleChinese ? "NewLogo02" : "NewLogo01"
        );
        // The half is picked by where it starts: Simplified Chinese takes NewLogo02 from 0,
        // Traditional Chinese NewLogo02 from 0.5, Japanese NewLogo01 from 0, and the rest
        // NewLogo01 from 0.5.
        logo.UvRect = new(0, (LanguageType)Config.LanguageType is LT_SimpleChinese or LT_Japanese ? 0 : 0.5f, 1, 0.5f);
    }

    public override void update(float elapsed_time)
    {
        if (!_isScroll)
            return;

        _table.Transform.SetLocalPositionAddY(_speed * elapsed_time);
        // With a start of -200, a speed of 40, a target at 0 and a _sumHeight of 3000, the table
        // travels 3200 units in 80 seconds.
        if (_table.Transform.LocalPosition.Y < _targetTransform.LocalPosition.Y + _sumHeight)
            return;

        _isScroll = false;
        SetLogoByLanguageType();
        _objLogo.SetActive(true);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Rewind();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _sumHeight = _widgetCredit.Height;
        List<string> names = [];
        foreach (var row in Design.GetAllData_CreditInfo().Values)
        {
            var isTriple = (Layout)row.Layout == Layout.Triple;
            if (isTriple)
                names.Add(TextInfo.CreditInfo.Name.Of(row.Index));
            // Consecutive triple entries share a row. Four of them before a heading give a row of
            // three names, a row of one name and two blanks, and then the heading, because the
            // flush comes before AddRow.
            if (!isTriple || names.Count == TripleColumns)
                FlushTriple(names);
            if (!isTriple)
                AddRow(row);
        }

        // Writes out names still waiting when the data ends on a triple entry.
        FlushTriple(names);
        _table.Reposition();
        Rewind();
    }

    private void Rewind()
    {
        _isScroll = true;
        _objLogo.SetActive(false);
        _table.Transform.SetLocalPositionY(_startPositionY);
    }

    private void AddRow(Data_CreditInfo row)
    {
        var item = Append((Layout)row.Layout);
        if ((Layout)row.Layout == Layout.Double)
            item?.SetDouble(TextInfo.CreditInfo.Position.Of(row.Index), TextInfo.CreditInfo.Name.Of(row.Index));
        else
            item?.SetSingle(TextInfo.CreditInfo.Name.Of(row.Index));
    }

    private void FlushTriple(List<string> names)
    {
        if (names.Count > 0)
            Append(Layout.Triple)
                ?.SetTriple(names[0], names.ElementAtOrDefault(1) ?? "", names.ElementAtOrDefault(2) ?? "");
        names.Clear();
    }

    private CreditItem? Append(Layout layout)
    {
        var row = _creditItemPrefabs.ElementAtOrDefault((int)layout) is { } template ? _table.AddRow(template) : null;
        _sumHeight += row?.GetComponent<Element>()?.Height ?? 0;
        return row?.GetComponent<CreditItem>();
    }
}
