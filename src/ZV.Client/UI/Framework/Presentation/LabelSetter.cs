namespace ZV.UI;

/// <summary>Fills its object's label with a text of the game or of a cut scene.</summary>
public sealed class LabelSetter : Component
{
    public bool useCutSceneText;

    /// <summary>The text's name, which wins over the id.</summary>
    public string zparamStrID = "";
    public _ID_TextTable strID = T_COMMON_NONE;

    protected override void OnCreate()
    {
        if (!useCutSceneText && zparamStrID != "")
            Utility.tryStringToEnum(zparamStrID, ref strID);
        GetComponent<Label>()?.Text = useCutSceneText ? StringTable.GetCutSceneString(zparamStrID) : strID.Text();
    }
}
