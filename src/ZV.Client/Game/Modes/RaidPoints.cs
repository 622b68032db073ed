using Shared;
using ZV.UI;
using GimmickType = ZParam3.ZParamData_Ziv.GimmickType;

namespace ZV.GameMode;

/// <summary>How the hero works on a raid's points, with the interaction button and the casting bar.</summary>
internal sealed class RaidPoints
{
    private const float NoLimit = 0;

    /// <summary>Leaving a point also ends the casting bar.</summary>
    public bool LeavingEndsCast { get; init; }

    /// <summary>A summoning circle is cast at before the work on it begins.</summary>
    public bool CastsBeforeSummoning { get; init; }

    private static WigRaidInterationButton? Button => WorldScreen.Widget<WigRaidInterationButton>();
    private static WigCastingBar? Bar => WorldScreen.Widget<WigCastingBar>();

    public static void HideButton() => Button?.SetButtonState(WigRaidInterationButton.State.Hide, null);

    public void Listen()
    {
        WigRaidInterationButton.ClickGimmickCallback = _GimmickClickCallback;
        GimmickManager.Instance.AddClosestGimmickCallback(_SetClosestGimmick);
    }

    private void _SetClosestGimmick(Gimmick? closest)
    {
        if (Button is null || Bar is not { } bar)
            return;

        var isAway = closest is null || MyHero?.isCorpse() != false;
        if (isAway && LeavingEndsCast)
            bar.Disable();
        if (isAway || bar.IsCasting)
            HideButton();
        else
            GimmickManager.Instance.FindGimmick<Gimmick_Raid>(closest!)?.ArrivedGimmick();
    }

    private void _GimmickClickCallback(Gimmick clicked)
    {
        if (
            Button is not { } button
            || Bar is not { } bar
            || Control is not { } control
            || GimmickManager.Instance.FindClosestGimmick()?.IsSameGimmick(clicked) != true
            || !control.CheckingResearch()
        )
            return;

        var (seconds, animation) = (button.GetStateCastingTime(), button.GetStateAniName());
        var (caption, gauge) = (button.GetStateGaugeText(), button.GetStateGaugeImgName());
        control.DisableMove();
        control.PrepareResearching = true;
        if (clicked.GetGimmickType() != GimmickType.RaidSpawnPoint)
            Request(Obj_Handing_Action.START, Begin);
        else if (CastsBeforeSummoning)
            bar.Enable(caption, gauge, seconds, disableWhenFinish: false, callback: Summon);
        else
        {
            bar.Enable(caption, gauge, seconds);
            Summon();
        }

        void Summon()
        {
            Release();
            Research(seconds, done => Report(done, _ => control.CompleteResearch()));
        }

        void Begin(ErrorResult result)
        {
            Release();
            if (result != ErrorResult.SUCCESS)
                return;

            if (seconds > 0)
                bar.Disable();
            bar.Enable(caption, gauge, seconds);

            // Online, the server says when the work is done.
            if (Main.PlayWithoutServer)
                Research(seconds, done => Report(done, null));
            else
                Research(NoLimit, null);
        }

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
                    if (Bar is { IsCasting: true } current)
                        current.Disable();
                    ended?.Invoke(done);
                }
            );

        void Report(bool done, Action<ErrorResult>? answered) =>
            Request(done ? Obj_Handing_Action.COMPLATE : Obj_Handing_Action.CANCEL, answered);

        void Request(Obj_Handing_Action action, Action<ErrorResult>? answered) =>
            Logic.MultiRaid.Req_Obj_Handling_Action(
                clicked.GetGimmickIdx(),
                clicked.GetGimmickZParamID(),
                action,
                answered
            );
    }
}
