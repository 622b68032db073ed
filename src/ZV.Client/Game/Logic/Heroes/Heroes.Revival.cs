using Shared;
using ZV.UI;

namespace ZV.Logic;

// A hero comes back only when the server allows it.
public static partial class Heroes
{
    private const float MusicFadeSeconds = 1;

    private static bool _useDiaRevive;

    public static void RequestRevivalHero(bool useDia)
    {
        _useDiaRevive = useDia;
        Me.Req_RestoreBeyondExpList(() =>
        {
            Prompts.BeginWait();
            Server.ReqRevivalHero(useDia);
        });
    }

    /// <summary>
    /// After a lost connection, which may have swallowed the news of the death, and with it the terms of revival.
    /// </summary>
    /// <returns>Whether the hero falls now, and its player will choose.</returns>
    public static bool FallUnheard()
    {
        if (MyHeroRef is not { } hero || MyHero?.isCorpse() != false || MyHeroData.HP > 0)
            return false;

        if (WorldScreen.RevivalScreen != null)
        {
            // The player chooses already, for the unit that this one replaces.
            MyHero.makeCorpse();
            return true;
        }

        MyHero.questionInfo_Revive = new()
        {
            NormalReviveType = SkillEffectProcessor.ReviveTypeOfMap(),
            ReviveCost = ServicePrices.Revival,
        };
        HeroDie(hero, MyHero.getPosition());
        return true;
    }

    /// <summary>
    /// After a lost connection, which may have swallowed the request; not while the player still chooses.
    /// </summary>
    public static void RequestRevivalAgain()
    {
        if (MyHero is not { } hero)
            return;

        // The news of the death may have been lost too.
        if (!hero.isCorpse() && MyHeroData.HP <= 0)
            hero.makeCorpse();
        if (!hero.isCorpse() || WorldScreen.RevivalScreen != null)
            return;

        var paid = hero.RequestingRevive && _useDiaRevive;
        hero.RequestingRevive = true;
        RequestRevivalHero(paid);
    }

    public static void ReceiveHeroRevival(Error_Revival error_result, Vector3 pos, Vector3 dir, long currentHp)
    {
        Prompts.EndWait();
        if (error_result != Error_Revival.Sucess)
        {
            ShowRevivalError(error_result);
            return;
        }
        if (MyHeroRef is not { } reference)
            return;

        var (hero, world) = (reference.get(), World.Instance);
        if (_useDiaRevive)
        {
            var delay = hero.getAniTime(Constants.HERO_REVIVE_ANI_NAME);
            HeroRevive(reference, new(true, hero.getPosition(), hero.getDirection(), delay, currentHp));
            _useDiaRevive = false;
        }
        else if (ModeType == GameMode.Type.Dungeon_Guild)
        {
            Map.prepareChangeField((_ID_Map)(world.LastestFieldMapInfo?.ResourceID ?? Me.LastZoneZParamID), "");
        }
        else if (ModeType == GameMode.Type.MultiRaid)
        {
            Map.prepareChangeField(MultiRaid.WayOut, "");
        }
        else if (InField)
        {
            HeroRevive(reference, new(false, Utility.ConvertPos_XZToVector(pos), dir, 0, currentHp));
        }
        else
        {
            LoadLastField(world);
        }
    }

    public static void ReceiveOtherHeroRevival(int unit_idx, Vector3 Pos, Vector3 Dir, long currentHp)
    {
        if (UnitWith(unit_idx) is not Hero hero)
            return;

        hero.getSynchronizer()?.dead();
        HeroRevive(new(hero), new(false, Utility.ConvertPos_XZToVector(Pos), Dir, 0, currentHp));
    }

    /// <summary>Whoever is killed while getting up has to stand, or could not fall again.</summary>
    public static void FinishRevival(Hero? hero)
    {
        if (hero?.ReviveInfo is null)
            return;

        if (IsMyHero(hero))
            FinishPaidRevival(hero);
        else
            StandUp(hero);
        hero.ReviveInfo = null;
    }

    public static void HeroRevive(HeroRef reviveHero, ReviveInfo reviveInfo)
    {
        reviveHero.get().ReviveInfo = reviveInfo;
        if (IsMyHero(reviveHero))
            ReviveMainHero(reviveHero.get(), reviveInfo.m_coinUse);
        else
            ReviveOtherHero(reviveHero, reviveInfo);
    }

    private static void ShowRevivalError(Error_Revival error)
    {
        if (error == Error_Revival.FAILED_NOT_EXIST_DATA && !InOpenZone)
        {
            // Whoever asks again after a lost connection may be up already, and have missed only the answer.
            if (MyHeroData.HP > 0)
                GameMode.ModeSteps.CompleteRequestedRevival();
            return;
        }

        var text = error switch
        {
            Error_Revival.FAILED_LACK_COST_USE_CONTENTS => T_MESSAGE_BOX_NOT_ENOUGH_MONEY,
            Error_Revival.FAILED_NOT_EXIST_DATA => T_MESSAGE_BOX_PACKET_NOT_RECEIVED_FOR_REVIVE,
            _ => T_MESSAGE_BOX_WORLD_CONNECT_FAIL,
        };
        var box = Prompts.Show<MessageBoxErrorLogOK>(eMessageBox.ErrorLogOK, T_COMMON_NOTICE, text.Text());
        box?.SetErrorLog(MessageBoxErrorLogOK.Sector.Disconnection_Rmi, error);
        box?.OnDismissed(ZaltMain.logout);
    }

    private static void LoadLastField(World world)
    {
        if (world.LastestFieldMapInfo?.CopyAt(world.LastestHeroPosition, world.LastestHeroDirection) is not { } field)
            return;

        field.SpawnAreaName = "";
        field.MapType = MapType.Field;
        field.NetworkMode = Network.Mode.Multi;
        field.GameModeType = Map.GetFieldGameModeTypeByMapID((_ID_Map)field.ResourceID);
        Me.prepareResettableServerDataFlags();
        Me.resetContainers();
        Map.ShowLoadingScreen(field.ResourceID);
        world.ChangeMap(field);
        SoundManager.Instance?.stopBGM();
    }

    private static void ReviveMainHero(Hero hero, bool paid)
    {
        if (paid)
            hero.playAni(
                Constants.HERO_REVIVE_ANI_NAME,
                force: true,
                ani_finished_callback: () => FinishPaidRevival(hero)
            );
        else
            StandMainHeroUp(hero);

        if (
            ModeType
            is GameMode.Type.Field
                or GameMode.Type.Dungeon_Elite
                or GameMode.Type.Dungeon_Single
                or GameMode.Type.GuildTerritory
        )
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_Revive);
        World.Instance.StartPlaying();
        if (ModeType == GameMode.Type.Field)
            WorldScreen.SkillButtons?.DisableAutoBattleButton();
        hero.setMainTargetUnit(null);
    }

    private static void FinishPaidRevival(Hero hero)
    {
        StandMainHeroUp(hero);
        WorldSync.sendPrepare();
        if (!InInfinityTower)
            return;

        hero.includeSearching(_ID_Buff.BUFF_Shield);
        foreach (var other in UnitManager.Instance.getAllHeroes())
        {
            if (other.Living() is { } living && living != hero)
                CastTowerPassives(other);
        }
    }

    private static void StandMainHeroUp(Hero hero)
    {
        StandUp(hero);
        _procMyHeroReviveDone();
        Control?.SetIdle();
        (hero.ReviveInfo, hero.RequestingRevive) = (null, false);
    }

    private static void StandUp(Hero hero)
    {
        hero.Revive();
        hero.setState(UnitState.Type.Idle, true);
    }

    private static void ReviveOtherHero(HeroRef reference, ReviveInfo info)
    {
        var hero = reference.get();
        hero.setPosition(info.m_revivePosition, true);
        hero.playAni(
            Constants.HERO_REVIVE_ANI_NAME,
            force: true,
            ani_finished_callback: () =>
            {
                hero.setHP(info.m_currentHp);
                StandUp(hero);
                Here?.getGameMode()?.ChangeHp(reference);
                Party.UpdatePartyMemberHpData(hero.UnitIdx, info.m_currentHp);
                (hero.ReviveInfo, hero.RequestingRevive) = (null, false);
            }
        );
        LabelOf(hero)?.ShowLabel();
        if (!hero.SubHero)
            return;

        Mode<GameMode.Dungeon_Single>()?.ReviveCount_SubHero += 1;
        CastTowerPassives(reference);
    }

    private static void _procMyHeroReviveDone()
    {
        if (MyHero is not { ReviveInfo: { } info } hero)
            return;

        var world = World.Instance;
        Ui?.UIBase?.Unlock();
        if (Control?.isEnabled() == false)
            Control.enable();
        hero.getBoneEffector()?.startCameraLookupFollow();
        if (world.CurrentMapInfo is { } map)
            SoundManager.Instance?.changeBGM(map.BGM, true, map.BGMRestartSec, MusicFadeSeconds);

        if (!info.m_coinUse && InField)
        {
            hero.setPosition(info.m_revivePosition);
            hero.setDirection(info.m_reviveDirection, true);
            Rig?.setDirection(info.m_reviveDirection, Config.CameraCombatRotateSpeed, false);
        }
        Rig?.setFollowTarget(MyHeroRef, true);
        Rig?.setDofHeroFocus(hero);
        world.UnitRenderManager?.SetRendererCenterPosToMainHero();

        hero.setHP(info.m_currentHp);
        MyHeroData.HP = (int)info.m_currentHp;
        if (AutoPlay is { IsActiveBattleButton: true } auto)
            auto.EnableBattle();
        WorldScreen.Portrait?.HeroDieTextureHeroFaceColorChange(true);
        world.getGameMode()?.ChangeHp(MyHeroRef);
        if (InInfinityTower)
            SwitchTowerSkill(hero, alive: true);
        RefreshUI.mainHeroHP();
        WorldSync.sendPrepare();
    }
}
