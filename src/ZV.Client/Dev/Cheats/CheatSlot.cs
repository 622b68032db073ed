using System.Collections;

namespace ZV.UI;

/// <summary>A cell of a cheat list, which the list's owner draws and answers through callbacks.</summary>
public abstract class CheatSlot<T> : UIReuseScrollViewCell
    where T : IReuseCellData
{
    private const int ADDED_UI_DEPTH = 5;

    public T? Data { get; private set; }
    public override int Index => Data?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        Data = cellData as T;
        base.UpdateData(cellData);
    }

    public bool IsSelected() => Data?.Selected == true;

    public override void SetSelected(bool selected) => Data?.Selected = selected;

    public void OnTouch() => TellTouch(Data);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(OnTouch, offset: false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(RiseAboveList());
    }

    private IEnumerator RiseAboveList()
    {
        yield return Wait.EndOfFrame;
        if (Transform.Parent?.GetComponentInParent<Panel>() is { } list)
            GetComponent<Panel>()?.Depth = list.Depth + ADDED_UI_DEPTH;
    }
}

/// <summary>A cell of the list of cheat categories.</summary>
public sealed class CheatCategorySlot : CheatSlot<CheatCategoryCellData>;

/// <summary>A cell of the list of cheat commands.</summary>
public sealed class CheatCommandSlot : CheatSlot<CheatCommandCellData>;

/// <summary>A cell of the list of item categories.</summary>
public sealed class ItemCategorySlot : CheatSlot<ItemCategoryData>;
