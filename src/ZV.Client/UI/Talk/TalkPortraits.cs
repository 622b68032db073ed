namespace ZV.UI;

/// <summary>The pictures of those who speak.</summary>
internal static class TalkPortraits
{
    private static string? ClassPortrait =>
        Me.CurrentHeroID switch
        {
            _ID_Hero.H_Warrior => "Npc/talk_quest_character_01",
            _ID_Hero.H_Assassin => "Npc/talk_quest_character_02",
            _ID_Hero.H_Mage => "Npc/talk_quest_character_03",
            _ID_Hero.H_Gunslinger => "Npc/talk_quest_Charles",
            _ => null,
        };

    /// <summary>The player's hero as it looks now; null for anybody else.</summary>
    public static Texture? StudioShot(string speakerName) =>
        speakerName switch
        {
            TalkInfo.MyHero => HeroPortraitStudio.Instance.OrNull()?.Current,
            TalkInfo.MyHeroUltra => HeroPortraitStudio.Instance.OrNull()?.Second,
            _ => null,
        };

    /// <summary>The player's hero gets the picture of its class.</summary>
    public static Texture? Icon(string speakerName) =>
        speakerName == ""
            ? null
            : ResourceManager.Instance.GetIcon(
                speakerName is TalkInfo.MyHero or TalkInfo.MyHeroUltra ? ClassPortrait ?? speakerName : speakerName
            );
}
