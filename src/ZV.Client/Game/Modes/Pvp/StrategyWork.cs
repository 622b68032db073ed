using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>
/// The hero's work on a contested object: the button that offers it, the casting bar and the requests.
/// </summary>
internal static class StrategyWork
{
    public delegate void Request(
        int gimmickIdx,
        int gimmickID,
        Obj_Handing_Action action,
        Action<ErrorResult>? answered
    );

    public static WigRVRStrategyButton? Button => WorldScreen.Widget<WigRVRStrategyButton>();

    /// <inheritdoc cref="GimmickWork.Offer"/>
    public static void Offer(Gimmick? closest) =>
        GimmickWork.Offer(closest, () => Button?.SetButtonState(WigRVRStrategyButton.State.Hide, null));

    /// <summary>Holds the hero still until the start is answered.</summary>
    /// <param name="timedHere">No server completes the work, so the client does when the casting time is over.</param>
    /// <param name="reportsBreak">A broken work is reported even when the server times it.</param>
    public static void Start(Gimmick gimmick, Request request, bool timedHere, bool reportsBreak = true)
    {
        var (index, id) = (gimmick.GetGimmickIdx(), gimmick.GetGimmickZParamID());
        Control?.DisableMove();
        Control?.PrepareResearching = true;
        request(
            index,
            id,
            Obj_Handing_Action.START,
            result =>
            {
                if (result == ErrorResult.SUCCESS && Button is { } button)
                    Cast(gimmick, button, timedHere, Ended);
                Control?.EnableMove();
                Control?.PrepareResearching = false;
            }
        );

        void Ended(bool done)
        {
            if (WorldScreen.CastingBar is { IsCasting: true } bar)
                bar.Disable();
            if (timedHere || (reportsBreak && !done))
                request(index, id, done ? Obj_Handing_Action.COMPLATE : Obj_Handing_Action.CANCEL, null);
        }
    }

    private static void Cast(Gimmick gimmick, WigRVRStrategyButton button, bool timedHere, Action<bool> ended)
    {
        var seconds = button.GetStateCastingTime();
        if (seconds > 0)
            WorldScreen.CastingBar?.Disable();
        WorldScreen.CastingBar?.Enable(
            button.GetStateGaugeText(),
            button.GetStateGaugeImgName(),
            seconds,
            disableWhenFinish: false
        );
        if (button.GetButtonState() == WigRVRStrategyButton.State.Targeting && MyHero is { } hero)
            SoundHelper.startSound("Snd_Gimmick_Catapult_Ride", hero.getPosition());
        Control?.StartResearch(
            gimmick.GetGimmickIdx(),
            gimmick.getPosition(),
            button.GetStateAniName(),
            timedHere ? seconds : 0,
            ended
        );
    }
}
