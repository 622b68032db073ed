using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>
/// The hero's work on an object of the map: one of a raid's points, or one that realms or teams fight over.
/// </summary>
internal static class GimmickWork
{
    /// <summary>Sets the button up for the object nearest to the hero.</summary>
    public static void Offer(Gimmick? closest, Action hideButton, bool leavingEndsCast = true)
    {
        if (WorldScreen.CastingBar is not { } bar)
            return;

        var isAway = closest is null || MyHero?.isCorpse() != false;
        if (isAway && leavingEndsCast)
            bar.Disable();
        if (isAway || bar.IsCasting)
            hideButton();
        else
            GimmickManager.Instance.FindGimmick<Gimmick_Contested>(closest)?.ArrivedGimmick();
    }

    /// <summary>Whether the clicked object is still the nearest, and the hero free to work.</summary>
    public static bool MayStart(Gimmick? clicked) =>
        clicked != null
        && GimmickManager.Instance.FindClosestGimmick()?.IsSameGimmick(clicked) == true
        && Control?.CheckingResearch() == true;

    public static void Request(int gimmickIdx, int gimmickID, Obj_Handing_Action action, Action<ErrorResult>? callback)
    {
        var position = MyHero?.getPosition() ?? Vector3.Zero;
        Server.Req_Obj_Handling_Action(
            gimmickIdx,
            gimmickID,
            action,
            position.X,
            position.Z,
            Prompts.Awaiting<ErrorResult>(result =>
            {
                if (RefusalText(result) is { } refusal)
                    Prompts.Tell(refusal);
                callback?.Invoke(result);
            })
        );
    }

    /// <summary>Ends the work of the player's hero, if the notice is about it.</summary>
    public static void EndOwnWork(int unitIdx, Obj_Handing_Action action)
    {
        if (unitIdx != Me.CurrentUnitIdx)
            return;

        if (action == Obj_Handing_Action.CANCEL)
            Control?.CancelResearch();
        else if (action == Obj_Handing_Action.COMPLATE)
            Control?.CompleteResearch();
    }

    private static _ID_TextTable? RefusalText(ErrorResult result) =>
        result switch
        {
            ErrorResult.FAILED_MODE_NOT_STARTING => T_OCCUPY_CATAPULTSUPPLY_BEFORE_START_ERROR,
            ErrorResult.FAILED_HANDING_OTHERCHAR_USEING => T_SYSTEM_MESSAGE_CANT_OTHER_HANDLING,
            _ => null,
        };
}
