using ZV.UI;
using static ZParam3.ZParamData_Ziv.SocialType;

namespace ZV.Logic;

/// <summary>Emotions, which a hero acts out, and emoticons, which pop up over its head.</summary>
public static class SocialAction
{
    private static SocialActionEmoticonConfig? _emoticonConfig;

    public static void prepare() => _InitZParamData();

    public static void ReqUseSocialAction(int socialActionID)
    {
        if (MyHero is not { } hero || Design.GetData_SocialActionInfo(socialActionID) is not { } action)
            return;

        var isBusy =
            hero.getCurrentState()?.ThisType
            is UnitState.Type.Skill
                or UnitState.Type.Abnormal
                or UnitState.Type.Corpse
                or UnitState.Type.SpecialMove
                or UnitState.Type.Research;
        if (action.Type == (int)ST_SOCIALACT && isBusy)
        {
            Prompts.Tell(T_MESSAGE_BOX_SOCIALACTION_CANT);
            return;
        }

        Server.ReqUseEmotion(socialActionID, Prompts.Awaiting(() => PlaySocialAction(MyHeroRef, socialActionID)));
    }

    /// <summary>Acts out the current hero's emote at that place of its list, if it has one.</summary>
    internal static void Gesture(int order)
    {
        var emote = Design
            .GetAllData_SocialActionInfo()
            .Values.FirstOrDefault(row => row.OwnerHero == (int)Me.CurrentHeroID && row.Order == order);
        if (emote is not null)
            ReqUseSocialAction(emote.ID);
    }

    /// <summary>The player's own action is played when its answer comes.</summary>
    public static void SendUsedSocialAction(int socialActionZParamID, int actorUnitIdx)
    {
        if (actorUnitIdx != Me.CurrentUnitIdx && UnitWith(actorUnitIdx) is Hero actor)
            PlaySocialAction(new(actor), socialActionZParamID);
    }

    public static void PlaySocialAction(HeroRef? heroRef, int socialActionZParamID)
    {
        if (
            heroRef.InWorld() is not { } hero
            || Design.GetData_SocialActionInfo(socialActionZParamID) is not { } action
        )
            return;

        if (action.Type == (int)ST_SOCIALACT)
        {
            hero.setState(
                UnitState.Type.Emotion,
                true,
                new UnitStateData_Emotion
                {
                    EmotionAniName = action.AniName,
                    EmotionEndCallback = () =>
                        hero.setState(UnitState.Type.Idle, true, new UnitStateData_Idle { NoBlend = true }),
                }
            );
            return;
        }

        _emoticonConfig ??=
            ResourceManager.Instance.LoadJson<SocialActionEmoticonConfig>(
                "GameData",
                nameof(SocialActionEmoticonConfig)
            ) ?? new();
        var height = _emoticonConfig.OffsetFor(
            (float)Screen.Width / Screen.Height,
            Me.GuildContainer.IsGuildMember(hero.HeroIdx)
        );
        FXHelper.startFX(
            action.FxName,
            hero.getRootObject(),
            Vector3.Up * height,
            FXHelper.GetLodLevel(heroRef, true),
            false
        );
    }

    private static void _InitZParamData()
    {
        var actions = Me.SocialActionContainer;
        var rows = Design.GetAllData_SocialActionInfo().Values;
        foreach (var row in rows.Where(row => row.Type == (int)ST_SOCIALACT))
            actions.AllEmototionAniNames[row.ID] = row.AniName;

        var own = rows.Where(row => row.OwnerHero == (int)Me.CurrentHeroID).OrderBy(row => row.Order).ToList();
        actions.CurrentHeroEmotionZParamDatas.Replace(own.FindAll(row => row.Type == (int)ST_SOCIALACT));
        actions.CurrentHeroEmoticonZParamDatas.Replace(own.FindAll(row => row.Type == (int)ST_EMOTICON));
    }
}
