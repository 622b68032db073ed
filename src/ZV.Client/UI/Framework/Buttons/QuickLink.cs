namespace ZV.UI;

/// <summary>Leads to one article of the advice window.</summary>
public sealed class QuickLink : Component
{
    /// <summary>The article's name, which wins over the id.</summary>
    public string zparamStrID = "";
    public _ID_Advice AdviceID;

    public void Link(WindowManager manager, WinID returnWinID)
    {
        if (zparamStrID != "")
            Utility.tryStringToEnum(zparamStrID, ref AdviceID);
        (manager.GetWindow(WinID.Advice) as WinAdvice)?.QuickLink((int)AdviceID, returnWinID);
    }
}
