/*
 * Turns game options into the flags sent to the server and the parts others see, puts heroes on a
 * map's fixed level, looks up dodge skills, and applies server messages about skill charge and the
 * ancient power buff. Both uses of option flags go through _getByteByOptionFlags, and lookups that
 * have a hero ID end in DodgeOf, which supplies the fallback skill. The Receive methods change the
 * skill or buff state first and refresh the UI last, so that the UI reads the new values.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Heroes as the server reports them: options, levels, death and revival, companions and other players.
/// </summary>
public static partial class Heroes
{
    /// <summary>
    /// The three Refuses values are separate bits, because CheckGameOptionType combines them into
    /// one mask and tests it against the option's value.
    /// </summary>
    private const int RefusesStrangers = 1;
    private const int RefusesFriends = 2;
    private const int RefusesGuild = 4;

    public static void prepare() => SyncOptionFlags();

    /// <summary>
    /// Sends one byte per flag, with the flag's enum value as its position. Values without an
    /// option still yield a 0, which keeps later flags in their places. ShowSecondClassDress ends
    /// the range, so a flag numbered above it is not sent.
    /// </summary>
    public static void SyncOptionFlags() =>
        Server.SyncOptionFlags([
            .. Enumerable
                .Range(0, (int)OptionFlags.OptionFlags_ShowSecondClassDress + 1)
                .Select(flag => _getByteByOptionFlags((OptionFlags)flag)),
        ]);

    /// <summary>What the player lets others see of their heroes.</summary>
    public static HeroVisibleData ShownParts() =>
        new()
        {
            ShowHelmet = _getByteByOptionFlags(OptionFlags.OptionFlags_ShowHelmet),
            ShowWing = _getByteByOptionFlags(OptionFlags.OptionFlags_ShowWing),
            ShowSecondClassDress = _getByteByOptionFlags(OptionFlags.OptionFlags_ShowSecondClassDress),
        };

    /// <summary>Whether the option refuses that player. A friend in the guild must be refused on both counts.</summary>
    public static bool CheckGameOptionType(long heroIdx, GameOptionType gameOptionType)
    {
        // The player's own hero is never refused, whatever the option holds.
        if (IsMyHero(heroIdx))
            return false;

        var ties =
            (Me.FriendContainer.IsFriend(heroIdx) ? RefusesFriends : 0)
            | (Me.GuildContainer.IsGuildMember(heroIdx) ? RefusesGuild : 0);
        // All needed bits must be set. A friend who is also in the guild needs 2 | 4 = 6: an
        // option value of 2 gives 2 & 6 = 2 and does not refuse, while 6 does. Someone with
        // neither tie needs only bit 1.
        var needed = ties == 0 ? RefusesStrangers : ties;
        return (Options.GetOptionValue(gameOptionType) & needed) == needed;
    }

    /// <summary>Puts the hero on the fixed level of this kind of map. Its real level is kept apart.</summary>
    public static void SetHeroLevelCorretionPerMode(HeroRef? hero)
    {
        if (Here is not { } world)
        {
            Logger.error("World.Instance가 null 이다!!!");
            return;
        }
        if (hero.InWorld() is not { } unit)
        {
            Logger.error("SetLevelCorretionPerMode 대상 영웅이 null이다!!!");
            return;
        }

        var mapID = world.CurrentMapResourceID;
        // A single dungeon uses its own mode without consulting the map row. Elsewhere the row's
        // type decides, and without a row the mode is null and matches no correction.
        var mode = InDungeon ? (int)DesignMapType.MT_SingleDungeon : Design.GetData_Map(mapID)?.Type;
        // A TargetMapID of 0 covers every map of the mode. When a general row and a map's own row
        // both match, the one enumerated last wins, so the order of the table matters.
        var correction = Design
            .GetAllData_LevelCorrectionPerMode()
            .Values.LastOrDefault(row => row.Mode == mode && (row.TargetMapID == 0 || row.TargetMapID == mapID));
        if (correction is not null)
            unit.setLevel(correction.Level, true);
    }

    public static _ID_Skill GetHeroDodgeSkillID(UnitRef? unit) => GetHeroDodgeSkillID(unit?.asHero());

    /// <summary>
    /// A hero outside the world gets the fallback skill without an error being logged, unlike an
    /// unknown hero ID in DodgeOf.
    /// </summary>
    public static _ID_Skill GetHeroDodgeSkillID(HeroRef? hero) =>
        hero.InWorld() is { } unit ? GetHeroDodgeSkillID(unit.HeroID) : _ID_Skill.SKILL_ImmuneDodge;

    public static _ID_Skill GetHeroDodgeSkillID(_ID_Hero heroID) => DodgeOf(heroID, nameof(GetHeroDodgeSkillID));

    public static _ID_Skill GetCurrentHeroDodgeSkillID()
    {
        // The account must exist before Me.CurrentHeroID is read, since Me can be null.
        if (ZV.Account.Exists)
            return DodgeOf(Me.CurrentHeroID, nameof(GetCurrentHeroDodgeSkillID));

        Logger.error("Me 가 null이다!!!! - GetCurrentHeroDodgeSkillID");
        return _ID_Skill.SKILL_ImmuneDodge;
    }

    public static void Receive_SecondSkillGaugeRatio(float ratio, bool secondSkillOpen, byte useCount)
    {
        if (MySkills is not { } skills)
        {
            Logger.error(
                "스킬차지 게이지 변동싱크데이터 패킷이 날라왔는데 내 히어로의 Skill.PropertyContainer = null 이다"
            );
            return;
        }

        skills.SetChargeRatio(ratio);
        skills.SetEnableSecondarySkillForServer(secondSkillOpen, useCount);
        RefreshUI.RefreshSkillChargeUI();
    }

    public static void Receive_ActiveAncientPower(int objectIDX, bool active, int remainMSec)
    {
        // Units that have left the world, and units that are not heroes, are ignored.
        if (UnitWith(objectIDX) is not Hero hero)
            return;

        if (active)
            GrantAncientPower(hero, remainMSec);
        else
            hero.getBuffManager().deactivate(_ID_Buff.BUFF_RVR_Occupy_AncientPower);

        // Runs after both granting and removal, so that the per-mode correction is applied with
        // the buff's new state. The inventory's stats are refreshed only for the player's own
        // hero.
        UnitStat.ApplyCorrectionPerModeData(new HeroRef(hero), World.Instance.MapType, CurrentMapID);
        if (IsMyHero(hero))
            RefreshUI.RefreshInvenHeroBaseStat();
    }

    public static void ReqBPBonusAbilityIndex(Action<int>? callback) => Server.Req_BPBonusAbilityIndex(callback);

    private static byte _getByteByOptionFlags(OptionFlags flag)
    {
        GameOptionType? option = flag switch
        {
            OptionFlags.OptionFlags_ReceiveFriend => GameOptionType.Option_Game_FriendRequest,
            OptionFlags.OptionFlags_ReceiveParty => GameOptionType.Option_Game_PartyInvite,
            OptionFlags.OptionFlags_ShowHelmet => GameOptionType.Option_Game_HelmetView,
            OptionFlags.OptionFlags_ShowWing => GameOptionType.Option_Game_WingView,
            OptionFlags.OptionFlags_DuelActive => GameOptionType.Option_Game_ReceiveDuelInvite,
            OptionFlags.OptionFlags_ShowSecondClassDress => GameOptionType.Option_Game_SecondClassDressView,
            _ => null,
        };
        return (byte)(option is { } type ? Options.GetOptionValue(type) : 0);
    }

    /// <summary>
    /// The asker only names the calling method in the error log; it has no effect on the result.
    /// </summary>
    private static _ID_Skill DodgeOf(_ID_Hero heroID, string asker)
    {
        if (HeroClass.Of(heroID) is { } heroClass)
            return heroClass.Dodge;

        Logger.error("히어로ID를 찾을 수 없다!!!! - {0}", asker);
        return _ID_Skill.SKILL_ImmuneDodge;
    }

    /// <summary>
    /// The hero is recorded as the caster of its own buff. The sound plays for any hero, but the
    /// text depends on its relation to the player's hero: with neither an ally nor an enemy, no
    /// text appears.
    /// </summary>
    private static void GrantAncientPower(Hero hero, int remainMSec)
    {
        Buff.Manager.AddBuff(
            new HeroRef(hero),
            new Shared.BuffData
            {
                CasterObjIdx = hero.UnitIdx,
                LeftTime = remainMSec,
                Level = 1,
                BuffZParamID = (int)_ID_Buff.BUFF_RVR_Occupy_AncientPower,
                SkillZParamID = (int)_ID_Skill.SKILL_RVR_Occupy_AncientPower,
                SkillEffectZParamID = (int)_ID_SkillEffect.SE_RVR_Occupy_AncientPower,
                StackCount = 1,
            }
        );
        SoundHelper.startSound(Constants.OCCUPY_ANCIENTPOWER_BUFF, hero.getPosition());
        if (IsOnOurSide(hero))
            Prompts.Tell(T_RVR_WARNING_ANCIENT_POWER_ALLIED);
        else if (IsEnemy(hero))
            Prompts.Tell(T_RVR_WARNING_ANCIENT_POWER_ENEMY);
    }
}
