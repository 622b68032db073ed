using ZV.UI;

namespace ZV.GameMode;

/// <summary>Which object the hero can work on: one of a raid's points, or one that realms or teams fight over.</summary>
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
}
