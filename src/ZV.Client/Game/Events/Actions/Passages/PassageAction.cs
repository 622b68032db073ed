/*
 * Base for actions that run when a portal area is crossed: it finds the portal by name, filters
 * the crossings and passes those of the player's own hero to OnEntered. Subclasses extend the
 * setup after calling the base, which reads the area name that Portal depends on.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>A portal, gate or warp that the player walks into. Its first parameter is its area.</summary>
public abstract class PassageAction : AreaAction
{
    protected string _areaName = "";

    /// <summary>
    /// Looked up anew on each access; null when the named area is not a portal.
    /// </summary>
    protected Area_TriggerPortal? Portal => AreaNamed(_areaName) as Area_TriggerPortal;

    protected override void _SetupParameter() => ReadArea(_1, ref _areaName);

    protected sealed override void OnCrossed(Unit unit, string areaName)
    {
        if (MyHero is { } hero && unit == hero)
        {
            // Auto play may cross a portal on its way elsewhere, which must not count as entering.
            // Without auto play or a portal, the crossing does count.
            if (Portal is not { } portal || AutoPlay?.IsPassingBy(portal.getPosition()) != true)
                OnEntered(hero);
        }
        else
        {
            Logger.error("내 히어로도 아닌데 왜 포탈메세지를 보냈는가?");
        }
    }

    protected abstract void OnEntered(Hero hero);

    protected static void StopAutoPlay() => AutoPlay?.StopAll(false);

    /// <summary>Calls back on the news that may open or shut a passage.</summary>
    protected static void WatchProgress(System.Action check)
    {
        MessageCenter.Instance.Add<Message_HeroLevelUp>((_, _) => check());
        MessageCenter.Instance.Add<Message_MainQuestChanged>((_, _) => check());
        MessageCenter.Instance.Add<Message_CheckGuildLevel>((_, _) => check());
    }

    protected void SetOpen(bool open)
    {
        if (open)
            Portal?.activate();
        else
            Portal?.deactivate();
    }

    protected void ReportBroken() =>
        Logger.error("{0} at \"{1}\" lacks its portal area or its design row.", Type, _areaName);
}
