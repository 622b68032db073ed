namespace ZV.UI;

/// <summary>The pictures of those who speak.</summary>
internal static class TalkPortraits
{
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
                speakerName is TalkInfo.MyHero or TalkInfo.MyHeroUltra
                    ? Logic.HeroClass.Of(Me.CurrentHeroID)?.TalkPortrait ?? speakerName
                    : speakerName
            );
}
