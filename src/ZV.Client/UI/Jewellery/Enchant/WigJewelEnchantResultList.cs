namespace ZV.UI;

/// <summary>The attempts of a jewel enchant.</summary>
public sealed class WigJewelEnchantResultList : Widget
{
    private readonly List<JewelEnchantResultListItem> _lines = [];
    private Grid _grid = null!;
    private SceneObject _listItem = null!;

    public void SetData(List<JewelEnchantResultInfo> resultInfoList)
    {
        while (_lines.Count < resultInfoList.Count)
            _lines.Add(_listItem.CopyUnder(_grid.Transform).GetComponent<JewelEnchantResultListItem>()!);
        foreach (var (i, line) in _lines.Index())
        {
            line.SceneObject.SetActive(i < resultInfoList.Count);
            if (resultInfoList.ElementAtOrDefault(i) is { } info)
                line.SetData(info.bSuccess, info.strEnchantResult, info.strEnchantProb, info.strEnchantLevel);
        }
        _grid.Reposition();
        _grid.GetComponentInParent<ScrollView>()?.ResetPosition();
    }
}
