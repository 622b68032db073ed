/*
 * Shows one achievement, with Init taking title and id apart from later state updates.
 */
namespace ZV.UI;

public class HelperCard_Achievement : HelperCard
{
    public int ZParamID { get; set; }

    public void Init(string title, int zparamId) => NotBuilt.Call();

    public void HelperInfoUpdate(QuestState state, string desc) => NotBuilt.Call();

    public void SetTouchCallback(Action? callback) => NotBuilt.Call();
}
