/*
 * Applies faction changes sent by the server and, for the state in which players cannot fight a
 * hero, does what follows from them. Both non-PVP handlers go through ChangeHeroFaction, which
 * reports whether the hero was found, and they stop there if it was not. Send_NonPVP_Info then
 * clears the main target where the change affects it. The end handler moves the player's own hero
 * behind a fading cover, in the order cover, Covered, Relocate, Uncovered.
 */
using ZV.UI;

namespace ZV.Network;

// Units changing sides, and heroes entering and leaving the state in which no player can fight them.
public sealed partial class GameReceiver
{
    public void Send_Unit_FactionChanged(int unitIdx, byte faction)
    {
        if (Here?.LoadCompleted == true && UnitAt(unitIdx) is var unit && Ref.check(unit))
            Logic.Combat.factionChanged(unit, (FactionGroupType)faction);
    }

    public void Send_NonPVP_Info(long heroIdx, byte faction)
    {
        if (Here?.LoadCompleted != true || !ChangeHeroFaction(heroIdx, faction))
            return;

        var isMe = IsMyHero(heroIdx);
        Logic.RefreshUI.CloseOtherHeroMenu(isMe ? null : heroIdx);

        if (MyHero is not { } me || me.getMainTargetUnit().Living() is not { } target)
            return;
        // For the player's own hero whatever is targeted goes. For another hero the target goes if
        // it is that hero, so a targeted monster stays, its cast giving null.
        if (isMe || (target as Hero)?.HeroIdx == heroIdx)
        {
            me.setMainTargetUnit(UnitRef.Null, force: false, show_log: true);
            Logic.Targeting.SetTouchTarget_Null(MyHeroRef, force: true, delay: 0);
        }
    }

    public void Send_NonPVP_End_Postion_Info(long heroIdx, byte faction, Vector3 position, byte angle)
    {
        if (Here is null || !ChangeHeroFaction(heroIdx, faction) || !IsMyHero(heroIdx))
            return;

        var hero = Units.getHero(heroIdx);
        Manager.Instance.ShowFadingCover(false, SharedConstants.NON_PVP_FADEIN_TIME, Covered);

        void Covered()
        {
            // The hero was looked up before the fade and may be dead or gone by now. The cover is
            // lifted either way, or the screen would stay covered.
            if (hero.Living() is Hero me)
                Relocate(me, position, Utility.ConvertDir_ByteToVector(angle));
            Manager.Instance.HideFadingCover(SharedConstants.NON_PVP_FADEOUT_TIME, Uncovered);
        }

        static void Uncovered()
        {
            Control?.enable(false);
            Prompts.Announce(T_SYSTEM_MESSAGE_NON_PVP_END_MOVED);
        }
    }

    private static bool ChangeHeroFaction(long heroIdx, byte faction)
    {
        var changed = Units.getHero(heroIdx);
        if (!Ref.check(changed))
            return false;

        Logic.Combat.factionChanged(changed, (FactionGroupType)faction);

        // A label's colour shows the relation to the player's hero, so any of them may change.
        foreach (var hero in Units.Heroes)
        {
            if (!hero.isCorpse())
                Manager.Instance.UnitLabelManager?.UpdateLabelColor(hero.UnitTagIdx, hero.GuildIDX);
        }
        return true;
    }

    private static void Relocate(Hero hero, Vector3 position, Vector3 direction)
    {
        Control?.disable();
        WorldScreen.SkillButtons?.DisableAutoBattleButton();

        hero.setDirection(direction, true);
        // The server's height is replaced by the navi height at the same X and Z.
        hero.setPosition(position with { Y = Utility.getHeightOnNavi(position.X, position.Z) }, true);
        CameraAnchor.Instance.setDirection(direction, speed: 0, immediately: true);
        CameraAnchor.Instance.setFollowTarget(new HeroRef(hero), true);
        Logic.WorldSync.sendPrepare();
    }
}
