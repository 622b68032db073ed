namespace ZV;

/// <summary>The tutorials by main quest, and how far the running one has come.</summary>
public sealed class TutorialContainer
{
    private static readonly string[] _arrFXPath =
    [
        "UI/Prefabs/UIPrefab_Tutorial_item_Circle",
        "UI/Prefabs/UIPrefab_Tutorial_item_Ractangle_01",
        "UI/Prefabs/UIPrefab_Tutorial_item_Ractangle_02",
        "UI/Prefabs/UIPrefab_Tutorial_item_Ractangle_03",
        "UI/Prefabs/UIPrefab_Tutorial_item_NonTarget",
    ];

    public Dictionary<int, TutorialData> TutorialDatas { get; set; } = [];
    public int CurrTutorialQuestZParamID { get; set; }
    public int CurrTutorialStep { get; set; }

    public string GetFXPath(StepFxType type) => _arrFXPath[(int)type];

    public void Clear() => TutorialDatas.Clear();
}
