/*
 * Keeps track of who holds the arena's crown and shows it. SetCrownHero and ResetCrownHero update
 * the container, the board, the player's own controls and the message, then call StartDeathCamera
 * so that a fallen player's view follows the change. The holder is kept both in
 * CurrentCrownHeroIdx and in Me.ArenaContainer, and both have to change together.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

public sealed partial class Arena
{
    public const int CrownGimmickIdx = 1;
    /// <summary>
    /// Passed as the seconds to show, so the message stays until the next one takes its place.
    /// </summary>
    private const float UntilReplaced = float.MaxValue;

    /// <summary>
    /// Whether the player's own hero bears the crown; CarryCrown compares against it to act on
    /// changes only.
    /// </summary>
    private bool _hasCrown;

    /// <summary>0 while the crown lies on its stand.</summary>
    public long CurrentCrownHeroIdx { get; private set; }

    public bool hasCrown() => _hasCrown;

    public void SetCrownHero(long heroIdx)
    {
        if (MyHero is not { } me)
        {
            Logger.error("The crown changed hands while the player's hero is missing.");
            return;
        }
        if (Me.ArenaContainer.GetPlayerInfo(heroIdx) is not { } player)
            return;

        // Set before StartDeathCamera, which asks the container for the crown's player.
        Me.ArenaContainer.SetCrownHero(heroIdx);
        CurrentCrownHeroIdx = heroIdx;
        Board?.SetCrown(player.AllianceType);
        CarryCrown(heroIdx == me.HeroIdx);
        SoundHelper.startSound(Constants.TEAMBATTLE_GAIN_CROWN_SOUND_NAME);
        // A holder who is not in the world still counts as holder above; only the message, which
        // may need the name, and the camera are skipped.
        if (HeroWith(heroIdx) is not { } holder)
            return;

        if (holder == me)
            Announce(UntilReplaced, T_SYSTEM_ARENA_CROWN_EFFECT_NOTICE);
        else if (IsEnemy(holder))
            Announce(UntilReplaced, T_SYSTEM_TEAMBATTLE_CROWN_WARNING, holder.Name);
        else
            Announce(Config.ArenaCrownMessageDuration, T_MESSAGE_ARENA_CROWN_GET, holder.Name);
        StartDeathCamera();
    }

    public void ResetCrownHero()
    {
        CurrentCrownHeroIdx = 0;
        Board?.SetCrown(AllianceType.None);
        SoundHelper.startSound(Constants.TEAMBATTLE_CREATE_CROWN_SOUND_NAME);
        Announce(Config.ArenaCrownMessageDuration, T_MESSAGE_ARENA_CROWN_CREATE);
        CarryCrown(false);
        // The container is reset before the camera call, which otherwise would still find the
        // former holder there and not turn to the stand.
        Me.ArenaContainer.ResetCrownHero();
        StartDeathCamera();
    }

    /// <summary>A fallen player watches the crown.</summary>
    public void StartDeathCamera()
    {
        // A living player's camera is left alone, so callers need not check; a missing hero counts
        // as not fallen.
        if (MyHero?.isCorpse() != true || Rig is not { } rig)
            return;

        if (Me.ArenaContainer.GetCrownPlayerInfo() is { } player)
        {
            if (HeroWith(player.HeroIdx) is not { } holder)
                return;

            rig.setFollowTarget(new HeroRef(holder), true);
            rig.setDofHeroFocus(holder);
        }
        else if (
            GimmickManager.Instance.FindGimmick<Gimmick_Crown>(CrownGimmickIdx, (int)_ID_Gimmick.GM_Arena_Crown) is
            { } stand
        )
        {
            rig.setFollowTarget(stand.getPosition(), true);
            rig.setDofFocus(stand.SceneObject);
            World.Instance.UnitRenderManager.SetRendererCenterPos(stand.getPosition());
        }
        else
        {
            Logger.error("The arena has no crown to show.");
        }
    }

    private static void Announce(float seconds, _ID_TextTable text, params object[] arguments) =>
        WorldScreen.Widget<WigArenaCrownMsg>()?.ShowMsg(text.Text(arguments), seconds);

    /// <summary>The bearer can only walk.</summary>
    private void CarryCrown(bool carries)
    {
        if (_hasCrown == carries)
            return;

        _hasCrown = carries;
        if (carries)
            AutoPlay?.StopAll(false);
        else
            Logic.RefreshUI.quickslotLockState();
        if (WorldScreen.Controls is not { } buttons)
            return;

        buttons.SetEnableJumpButton(!carries);
        buttons.SetEnableSpecialMoveButton(!carries);
        buttons.SetEnableBattleController(!carries);
        buttons.SetActiveAutoButton(!carries);
    }
}
