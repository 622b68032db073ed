namespace ZV;

/// <summary>The conditions on which one content opens, and whether it was open when last judged.</summary>
public sealed class ContentsInfo(Data_ContentsControll row)
{
    public bool isOpen;

    /// <summary>It opened, with a notice, when last judged.</summary>
    public bool isChanged;
    public bool isServerOpen = row.IsEnable == 1;
    public Data_ContentsControll dataContentsControll => row;

    /// <summary>
    /// The level shown to the player: lower for a hero whose account has already reached the full one.
    /// </summary>
    public int RequireOpenLevel =>
        row.OpenLV_03 > 0 && HeroLevel < row.OpenLV && OtherHeroHasReached(row.OpenLV) ? row.OpenLV_03 : row.OpenLV;

    public bool IsCheckLevel
    {
        get
        {
            if (row.OpenLV_02 > 0 && OtherHeroHasReached(row.OpenLV_02))
                return true;

            if (row.OpenLV_03 > 0)
            {
                if (HeroLevel >= RequireOpenLevel)
                    return true;
                if (!OtherHeroHasReached(row.OpenLV))
                    return false;
            }

            if (row.OpenGuildLV < 1)
                return HeroLevel >= row.OpenLV;

            return Me.GuildContainer is { HasGuild: true } guild && guild.MyGuildData.GuildLevel >= row.OpenGuildLV;
        }
    }

    public int RequireQuestID => Realms.Own(row.OpenQuest_ID_Verere, row.OpenQuest_ID_Zedezure);
    public bool IsCheckQuest => RequireQuestID == 0 || Logic.Quest.IsCompletedMainQuest(RequireQuestID);
    public bool IsCheckOpen => isServerOpen && IsCheckLevel && IsCheckQuest;

    private static int HeroLevel => Me.CurrentHeroTotalLevel;

    private static bool OtherHeroHasReached(int level) =>
        Me.CurrentHeroList?.Exists(hero =>
            hero.ZParamID != MyHeroData.ZParamID && hero.Level + hero.BeyondLevel >= level
        ) == true;
}
