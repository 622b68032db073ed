using ZV.UI;

namespace ZV.GameMode;

/// <summary>How the hero works on a raid's points, with the interaction button and the casting bar.</summary>
internal sealed class RaidPoints
{
    /// <summary>Leaving a point also ends the casting bar.</summary>
    public bool LeavingEndsCast { get; init; }

    /// <summary>At a summoning circle, the casting bar fills before the work begins and not along with it.</summary>
    public bool CastsBeforeSummoning { get; init; }

    private static WigRaidInterationButton? Button => WorldScreen.Widget<WigRaidInterationButton>();

    public static void HideButton() => Button?.SetButtonState(WigRaidInterationButton.State.Hide, null);

    public void Listen()
    {
        WigRaidInterationButton.ClickGimmickCallback = _GimmickClickCallback;
        GimmickManager.Instance.AddClosestGimmickCallback(_SetClosestGimmick);
    }

    private void _SetClosestGimmick(Gimmick? closest) => GimmickWork.Offer(closest, HideButton, LeavingEndsCast);

    private void _GimmickClickCallback(Gimmick clicked)
    {
        if (
            Button is { } button
            && WorldScreen.CastingBar is { } bar
            && Control is { } control
            && GimmickWork.MayStart(clicked)
        )
            new RaidWork(clicked, button, bar, control).Start(CastsBeforeSummoning);
    }
}
