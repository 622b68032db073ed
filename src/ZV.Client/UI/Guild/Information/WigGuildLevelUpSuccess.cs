using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>What the guild has gained with its new level.</summary>
public sealed class WigGuildLevelUpSuccess : Popup
{
    private const int LastLabLevel = GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL - 1;

    private readonly InterfaceEffect _fxEmblem = new("FX_UI_LevelUp_Guild");
    private Element _uiWidgetEmblem = null!;
    private Picture _texEmblem = null!;
    private Picture _texEmblemBg = null!;
    private Grid _grid = null!;
    private SceneObject _wigGuildLevelUpGridItem = null!;
    private SceneObject _btnOk = null!;

    public void Init()
    {
        Open();
        _grid.Transform.DestroyChildren();
        ShowEmblem(_texEmblem, _texEmblemBg, Mine.EmblemSymbol, Mine.EmblemBackground);
        if (Design.GetData_GuildLevelInfo(Mine.GuildLevel) is { } now)
            Compare(Design.GetData_GuildLevelInfo(Mine.GuildLevel - 1) ?? now, now);
        _grid.Reposition();
        _fxEmblem.Restart(_texEmblem);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _fxEmblem.Show(_texEmblem, parent: Transform);
        _fxEmblem.Transform?.Position = _uiWidgetEmblem.Transform.Position;
        _btnOk.OnTap(Close).AnswerTo(Key.Enter);
    }

    private void Compare(Data_GuildLevelInfo before, Data_GuildLevelInfo now)
    {
        Add(T_WINDOW_GUILD_LEVEL_TITLE, level => level.Level);
        Add(T_WINDOW_GUILD_MAX_MEMBER_VALUE, level => level.MaxGuildMember);
        Add(T_WINDOW_GUILD_MAX_POINT_VALUE, level => level.MaxGuildPower);
        if (now.Level <= LastLabLevel)
            Add(T_WINDOW_GUILD_SKILL_LAB_LV, level => level.GuildSkillLevel);
        else
            Add(T_WINDOW_GUILD_GUILDDUNGEON_LV, level => level.Level - LastLabLevel);

        void Add(_ID_TextTable title, Func<Data_GuildLevelInfo, int> figure) =>
            _wigGuildLevelUpGridItem
                .CopyAs<WigGuildLevelUpGridItem>(_grid.Transform)
                .SetData(title.Text(), $"{figure(before)}", $"{figure(now)}");
    }
}
