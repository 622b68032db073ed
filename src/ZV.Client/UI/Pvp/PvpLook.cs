using Shared;

namespace ZV.UI;

/// <summary>The sprites, colours and texts that the screens of all battles between players share.</summary>
internal static class PvpLook
{
    public const string Victory = "Victory_txt";
    public const string Defeat = "Defeat_txt";
    public const string Draw = "Draw_txt";
    public const string FullBar = "FX_UI_RvR_LevelUp_Bar";
    public const string UnknownOutcome = "RVR 알수없는 승리타입, {0}";

    /// <summary>Seconds that a figure takes to count up, unless its screen times it.</summary>
    public const float CountSeconds = 0.5f;

    private const string OwnBar = "gauge_bar_5";
    private const string EnemyBar = "gauge_bar_4";

    /// <summary>The two guilds, while a guild war is being fought.</summary>
    private static GuildOccupyData? Guilds =>
        Me.GuildWarContainer is { IsGuildOccupyMode: true } war ? war.GuildWarOccupyData : null;

    public static string TitleOf(GameClearType outcome, string? complaint = null)
    {
        var title = outcome switch
        {
            GameClearType.GCT_Win => Victory,
            GameClearType.GCT_Lose => Defeat,
            GameClearType.GCT_Draw => Draw,
            _ => "",
        };
        if (title == "" && complaint is not null)
            Logger.error(complaint, outcome);
        return title;
    }

    public static string Highlight(string name, bool isMine) => isMine ? name.Tinted(Formats.Own) : name;

    public static string LevelOf(HeroSimpleData2 hero) => T_TEXT_LEVEL_TEXT_DEFAULT.Text(hero.Level + hero.BeyondLevel);

    public static void ShowClass(Sprite icon, int heroID)
    {
        if (Enum.IsDefined((_ID_Hero)heroID))
            icon.SpriteName = Utility.GetHeroClassIconNameByHeroID((_ID_Hero)heroID);
    }

    /// <summary>The player's own side always has the same colour.</summary>
    public static void ColorBars(Sprite teamA, Sprite teamB) =>
        (teamA.SpriteName, teamB.SpriteName) = Me.IsTeamA ? (OwnBar, EnemyBar) : (EnemyBar, OwnBar);

    public static void ShowScore(Label label, ProgressBar bar, int score, int goal) =>
        (label.Text, bar.Value) = ($"{score}", goal > 0 ? (float)score / goal : 0);

    public static void NameSides(Label ours, Label theirs) =>
        (ours.Text, theirs.Text) = Guilds is { } guilds
            ? (guilds.OurGuildData.GuildSimpleData.GuildName, guilds.EnemyGuildData.GuildSimpleData.GuildName)
            : (T_COMMON_TEAM_NAME_A.Text(), T_COMMON_TEAM_NAME_B.Text());

    /// <summary>Opens an item's plain description just above the given panel.</summary>
    public static void Describe(ItemData item, Panel above)
    {
        const int Lift = 2;
        if (Design.GetData_Item(item.ZParamID) is not null)
            ItemHelper.ShowSample(item, above.Depth + Lift);
    }
}
