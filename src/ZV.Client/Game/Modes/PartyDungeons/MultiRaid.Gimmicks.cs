/*
 * Lets the player work on gimmicks in the raid. ListenToGimmicks registers two callbacks: one
 * reacts when the closest gimmick changes and offers or hides the button, the other starts the
 * work when the button is clicked. A click locks movement, asks the server to START unless the
 * gimmick is a spawn point, and then runs the research under a casting bar. Where this client
 * times the work, its end is reported as COMPLATE or CANCEL.
 */
using Shared;
using ZV.UI;
using GimmickType = ZParam3.ZParamData_Ziv.GimmickType;

namespace ZV.GameMode;

public sealed partial class MultiRaid
{
    private const float NoLimit = 0;

    private static WigRaidInterationButton? Button => WorldScreen.Widget<WigRaidInterationButton>();
    private static WigCastingBar? CastingBar => WorldScreen.Widget<WigCastingBar>();
    private static bool IsCasting => CastingBar?.GetBarType() == WigCastingBar.BarType.CastingTime;

    private static void ListenToGimmicks()
    {
        WigRaidInterationButton.ClickGimmickCallback = _GimmickClickCallback;
        GimmickManager.Instance.AddClosestGimmickCallback(_SetClosestGimmick);
    }

    private static void HideButton() => Button?.SetButtonState(WigRaidInterationButton.State.Hide, null);

    private static void _SetClosestGimmick(Gimmick? closest)
    {
        if (Button is null || CastingBar is not { } bar)
            return;

        // A missing hero counts as dead here: isCorpse() then yields null, and null != false is
        // true.
        if (closest is null || MyHero?.isCorpse() != false)
        {
            HideButton();
            bar.Disable();
        }
        else if (IsCasting)
            HideButton();
        else
            GimmickManager.Instance.FindGimmick<Gimmick_Raid>(closest)?.ArrivedGimmick();
    }

    private static void _GimmickClickCallback(Gimmick gimmick)
    {
        // The click counts only if its gimmick is still the closest one, and CheckingResearch runs
        // last, after the button and control are known to exist.
        if (
            GimmickManager.Instance.FindClosestGimmick()?.IsSameGimmick(gimmick) != true
            || Button is not { } button
            || Control is not { } control
            || !control.CheckingResearch()
        )
            return;

        // The button's values are read now because the work may begin later, in the server's
        // answer, when the button may show another state.
        var (seconds, animation) = (button.GetStateCastingTime(), button.GetStateAniName());
        var (title, gauge) = (button.GetStateGaugeText(), button.GetStateGaugeImgName());
        control.DisableMove();
        control.PrepareResearching = true;
        if (gimmick.GetGimmickType() == GimmickType.RaidSpawnPoint)
        {
            // A spawn point needs no START: movement is released at once, the work is timed here,
            // and CompleteResearch runs when the report is answered, whatever the result.
            Release();
            Handle(seconds, done => Report(done, _ => control.CompleteResearch()));
            return;
        }

        Request(
            Obj_Handing_Action.START,
            result =>
            {
                // Released before the result is checked, so a refused START does not leave the
                // hero locked.
                Release();
                if (result != ErrorResult.SUCCESS)
                    return;

                if (seconds > 0)
                    CastingBar?.Disable();
                // Online, the server says when the work is done.
                if (Main.PlayWithoutServer)
                    Handle(seconds, done => Report(done, null));
                else
                    Handle(NoLimit, null);
            }
        );

        void Release()
        {
            control.EnableMove();
            control.PrepareResearching = false;
        }

        void Handle(float limit, Action<bool>? ended)
        {
            CastingBar?.Enable(title, gauge, seconds);
            control.StartResearch(
                gimmick.GetGimmickIdx(),
                gimmick.Transform.Position,
                animation,
                limit,
                done =>
                {
                    // The bar is disabled only while it still shows casting, so a bar that has
                    // since changed type is left alone.
                    if (IsCasting)
                        CastingBar?.Disable();
                    ended?.Invoke(done);
                }
            );
        }

        void Report(bool done, Action<ErrorResult>? answered) =>
            Request(done ? Obj_Handing_Action.COMPLATE : Obj_Handing_Action.CANCEL, answered);

        void Request(Obj_Handing_Action action, Action<ErrorResult>? answered) =>
            Logic.MultiRaid.Req_Obj_Handling_Action(
                gimmick.GetGimmickIdx(),
                gimmick.GetGimmickZParamID(),
                action,
                answered
            );
    }
}
