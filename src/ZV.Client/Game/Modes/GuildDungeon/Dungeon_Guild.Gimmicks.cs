using Shared;
using ZV.UI;

namespace ZV.GameMode;

// Handling the raid's gimmicks with the interaction button and the casting bar.
public sealed partial class Dungeon_Guild
{
    private static WigRaidInterationButton? Button => WorldScreen.Widget<WigRaidInterationButton>();
    private static WigCastingBar? Bar => WorldScreen.Widget<WigCastingBar>();
    private static bool IsCasting =>
        Bar is { } bar && bar.IsEnabled() && bar.GetBarType() == WigCastingBar.BarType.CastingTime;

    private static void ListenToGimmicks()
    {
        WigRaidInterationButton.ClickGimmickCallback = _GimmickClickCallback;
        GimmickManager.Instance.AddClosestGimmickCallback(_SetClosestGimmick);
    }

    private static void _SetClosestGimmick(Gimmick? closest)
    {
        if (Button is not { } button || Bar is null)
            return;

        if (MyHero?.isCorpse() != false || closest is null || IsCasting)
            button.SetButtonState(WigRaidInterationButton.State.Hide, null);
        else
            GimmickManager.Instance.FindGimmick<Gimmick_Raid>(closest)?.ArrivedGimmick();
    }

    private static void _GimmickClickCallback(Gimmick clicked)
    {
        if (Button is not { } button || Bar is not { } bar || Control is not { } control)
            return;
        if (GimmickManager.Instance.FindClosestGimmick()?.IsSameGimmick(clicked) != true || !control.CheckingResearch())
            return;

        var (seconds, animation) = (button.GetStateCastingTime(), button.GetStateAniName());
        var (caption, gauge) = (button.GetStateGaugeText(), button.GetStateGaugeImgName());
        control.DisableMove();
        control.PrepareResearching = true;
        if (clicked.GetGimmickType() == GimmickType.RaidSpawnPoint)
        {
            bar.Enable(
                caption,
                gauge,
                seconds,
                disableWhenFinish: false,
                callback: () =>
                {
                    Release();
                    Research(seconds, done => Report(done, _ => control.CompleteResearch()));
                }
            );
            return;
        }

        Request(
            Obj_Handing_Action.START,
            result =>
            {
                Release();
                if (result != ErrorResult.SUCCESS)
                    return;

                if (seconds > 0)
                    bar.Disable();
                bar.Enable(caption, gauge, seconds);

                // A real server ends the research itself.
                if (Main.PlayWithoutServer)
                    Research(seconds, done => Report(done, null));
                else
                    Research(0, null);
            }
        );

        void Release()
        {
            control.EnableMove();
            control.PrepareResearching = false;
        }

        void Research(float limit, Action<bool>? ended) =>
            control.StartResearch(
                clicked.GetGimmickIdx(),
                clicked.getPosition(),
                animation,
                limit,
                done =>
                {
                    if (IsCasting)
                        bar.Disable();
                    ended?.Invoke(done);
                }
            );

        void Report(bool done, Action<ErrorResult>? answered) =>
            Request(done ? Obj_Handing_Action.COMPLATE : Obj_Handing_Action.CANCEL, answered);

        void Request(Obj_Handing_Action action, Action<ErrorResult>? answered) =>
            Logic.GuildDungeon.Req_Obj_Handling_Action(
                clicked.GetGimmickIdx(),
                clicked.GetGimmickZParamID(),
                action,
                answered
            );
    }
}
