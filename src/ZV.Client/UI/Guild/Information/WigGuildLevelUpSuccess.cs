/*
 * Compares the guild's figures at its new level with those one level below. Init opens the popup
 * and reads the level from MyGuild, so the guild's data must be refreshed before the call.
 * OnCreate sets up the emblem effect, and each Init restarts it.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>What the guild has gained with its new level.</summary>
public sealed class WigGuildLevelUpSuccess : Popup
{
    /// <summary>
    /// The last level at which the comparison shows the laboratory; from the next one on, the
    /// dungeon takes its row.
    /// </summary>
    private const int LastLabLevel = GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL - 1;

    private readonly InterfaceEffect _fxEmblem = new("FX_UI_LevelUp_Guild");
    private Element _uiWidgetEmblem = null!;
    private Picture _texEmblem = null!;
    private Picture _texEmblemBg = null!;
    private Grid _grid = null!;
    private WigGuildLevelUpGridItem _wigGuildLevelUpGridItem = null!;
    private SceneObject _btnOk = null!;

    public void Init()
    {
        Open();
        ShowEmblem(_texEmblem, _texEmblemBg, MyGuild.EmblemSymbol, MyGuild.EmblemBackground);
        // Where no lower row exists, as at the first level, the new row stands on both sides and
        // the figures match.
        if (Design.GetData_GuildLevelInfo(MyGuild.GuildLevel) is { } now)
            Compare(Design.GetData_GuildLevelInfo(MyGuild.GuildLevel - 1) ?? now, now);
        _fxEmblem.Restart(_texEmblem);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _fxEmblem.Show(_texEmblem, parent: Transform);
        _fxEmblem.Transform?.Position = _uiWidgetEmblem.Transform.Position;
        _btnOk.OnTap(Close).AnswerTo(Key.Enter);
    }

    /// <summary>
    /// The last row depends on the new level alone, so both columns use the same measure. If
    /// dungeons opened at level 5, LastLabLevel would be 4, and reaching level 5 would show the
    /// dungeon going from 0 to 1.
    /// </summary>
    private void Compare(Data_GuildLevelInfo before, Data_GuildLevelInfo now)
    {
        (_ID_TextTable Title, Func<Data_GuildLevelInfo, int> Figure)[] rows =
        [
            (T_WINDOW_GUILD_LEVEL_TITLE, level => level.Level),
            (T_WINDOW_GUILD_MAX_MEMBER_VALUE, level => level.MaxGuildMember),
            (T_WINDOW_GUILD_MAX_POINT_VALUE, level => level.MaxGuildPower),
            now.Level <= LastLabLevel
                ? (T_WINDOW_GUILD_SKILL_LAB_LV, level => level.GuildSkillLevel)
                : (T_WINDOW_GUILD_GUILDDUNGEON_LV, level => level.Level - LastLabLevel),
        ];
        _grid.Fill(
            _wigGuildLevelUpGridItem,
            rows,
            (line, row) => line.SetData(row.Title.Text(), $"{row.Figure(before)}", $"{row.Figure(now)}")
        );
    }
}
