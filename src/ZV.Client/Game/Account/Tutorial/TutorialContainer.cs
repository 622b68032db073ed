/*
 * Stores the loaded tutorials with the current quest and step, and turns a highlight type into its
 * prefab path; Clear drops the tutorials but keeps the quest and step.
 */
using ZV.UI;

namespace ZV;

/// <summary>The tutorials by main quest, and how far the running one has come.</summary>
public sealed class TutorialContainer
{
    /// <summary>
    /// Indexed by the value of StepFxType, so the order must match the enum: NonTarget is 4 and
    /// takes the fifth path.
    /// </summary>
    private static readonly string[] _arrFXPath =
    [
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_item_Circle",
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_item_Ractangle_01",
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_item_Ractangle_02",
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_item_Ractangle_03",
        $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_item_NonTarget",
    ];

    public Dictionary<int, TutorialData> TutorialDatas { get; set; } = [];
    public int CurrTutorialQuestZParamID { get; set; }
    public int CurrTutorialStep { get; set; }

    public string GetFXPath(StepFxType type) => _arrFXPath[(int)type];

    public void Clear() => TutorialDatas.Clear();
}
