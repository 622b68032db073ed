/*
 * Carries one piece of raid work from the button press to the report of its outcome. Start holds
 * the hero still, then either asks leave with a START request, answered in Begin, or goes to
 * Summon for a spawn point. Both of those release the hero first and then run the work through
 * Research, whose callback closes the casting bar and may report the result.
 */
using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>The hero's work on one point of a raid, as the button offered it.</summary>
internal sealed class RaidWork(Gimmick point, WigRaidInterationButton offer, WigCastingBar bar, HeroController control)
{
    private const float NoLimit = 0;

    /// <summary>
    /// Read once at construction, so the work keeps these values even if the button later offers
    /// something else.
    /// </summary>
    private readonly float _seconds = offer.GetStateCastingTime();
    private readonly string _animation = offer.GetStateAniName();
    private readonly string _caption = offer.GetStateGaugeText();
    private readonly string _gauge = offer.GetStateGaugeImgName();

    /// <param name="castsBeforeSummoning">See <see cref="RaidPoints.CastsBeforeSummoning"/>.</param>
    public void Start(bool castsBeforeSummoning)
    {
        control.DisableMove();
        control.PrepareResearching = true;
        if (point.GetGimmickType() != GimmickType.RaidSpawnPoint)
        {
            Request(Obj_Handing_Action.START, Begin);
        }
        else if (castsBeforeSummoning)
        {
            // Summon runs as the bar's callback here, while the branch below starts the bar and
            // summons at once.
            bar.Enable(_caption, _gauge, _seconds, disableWhenFinish: false, callback: Summon);
        }
        else
        {
            bar.Enable(_caption, _gauge, _seconds);
            Summon();
        }
    }

    private void Summon()
    {
        Release();
        // CompleteResearch waits for the answer to the report and runs whatever result it carries.
        Research(_seconds, done => Report(done, _ => control.CompleteResearch()));
    }

    private void Begin(ErrorResult result)
    {
        // Comes before the result check, so a refused request also gives the hero back the ability
        // to move.
        Release();
        if (result != ErrorResult.SUCCESS)
            return;

        if (_seconds > 0)
            bar.Disable();
        bar.Enable(_caption, _gauge, _seconds);

        // Online, the server says when the work is done.
        if (Main.PlayWithoutServer)
            Research(_seconds, done => Report(done, null));
        else
            Research(NoLimit, null);
    }

    private void Release()
    {
        control.EnableMove();
        control.PrepareResearching = false;
    }

    private void Research(float limit, Action<bool>? ended) =>
        control.StartResearch(
            point.GetGimmickIdx(),
            point.getPosition(),
            _animation,
            limit,
            done =>
            {
                // The bar is looked up again when the work ends and is closed only if it is still
                // casting.
                if (WorldScreen.CastingBar is { IsCasting: true } current)
                    current.Disable();
                ended?.Invoke(done);
            }
        );

    private void Report(bool done, Action<ErrorResult>? answered) =>
        Request(done ? Obj_Handing_Action.COMPLATE : Obj_Handing_Action.CANCEL, answered);

    private void Request(Obj_Handing_Action action, Action<ErrorResult>? answered) =>
        Logic.MultiRaid.Req_Obj_Handling_Action(point.GetGimmickIdx(), point.GetGimmickZParamID(), action, answered);
}
