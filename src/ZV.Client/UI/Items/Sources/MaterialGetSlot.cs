/*
 * Draws one source of a material as a row and reports taps on it. Draw ends in one of two shapes:
 * Describe writes a name and a line of text, for shop tabs and the challenge tower, while
 * Recommend writes a name with level, battle power and difficulty. Since a row may be drawn again
 * with another record, each shape also blanks or hides what the other one uses. A tap does not set
 * the mark itself: it calls the record's handler, and the mark is drawn from IsOn.
 */
namespace ZV.UI;

/// <summary>A dungeon or shop tab in the where-to-find list.</summary>
public sealed class MaterialGetSlot : RecordCell<MaterialGetCellData>
{
    /// <summary>
    /// The colours are tags put in front of a text, so a warning changes the string and not the
    /// label's own colour.
    /// </summary>
    private const string DEFAULT_TITLE_TEXT_COLOR = $"[{Formats.Notice}]";
    private const string WARNING_TITLE_TEXT_COLOR = $"[{Formats.Inactive}]";
    private const string DEFAULT_LEVEL_BATTLEPOWER_TITLE_TEXT_COLOR = $"[{Formats.Caption}]";
    private const string WARNING_LEVEL_BATTLEPOWER_TITLE_TEXT_COLOR = $"[{Formats.Muted}]";
    private const string DEFAULT_LEVEL_BATTLEPOWER_VALUE_TEXT_COLOR = $"[{Formats.White}]";
    private const string WARNING_LEVEL_BATTLEPOWER_VALUE_TEXT_COLOR = $"[{Formats.Lacking}]";

    private Picture _contents_symbol = null!;
    private Label _contents_name = null!;
    private SceneObject _recommendation = null!;
    private Label _recommend_level_static_text = null!;
    private Label _recommend_level_value_text = null!;
    private Label _recommend_battle_power_static_text = null!;
    private Label _recommend_battle_power_value_text = null!;
    private SceneObject _difficulty = null!;
    private Sprite _difficulty_symbol = null!;
    private Label _difficulty_value_text = null!;
    private Label _description = null!;
    private SceneObject _selected_mark = null!;

    public MaterialGetCellData? CellData => _currentCellData;

    /// <summary>
    /// The argument is not read: either value sends the record's id and kind to its handler.
    /// Without a record or a handler nothing happens.
    /// </summary>
    public void Select(bool state) =>
        CellData?.UpdateSlotAndButtonStateHandler?.Invoke(CellData.MaterialGetContentsID, CellData.IsShop);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => Select(true), offset: false);
    }

    protected override void Draw(MaterialGetCellData cell)
    {
        _selected_mark.SetActive(cell.IsOn);
        _contents_symbol.ShowIcon(cell.MaterialGetContentsIcon);
        // The id means a shop tab or a dungeon depending on IsShop, so the kind has to be settled
        // before a table is looked up.
        if (cell.IsShop)
            Describe(MaterialSources.ShopName(cell.MaterialGetContentsID), T_WINDOW_OBTAIN_ROOT_SHOP_TYPE_DESC);
        else if (Design.GetData_DungeonInfo(cell.MaterialGetContentsID) is { } dungeon)
            ShowDungeon(dungeon);
        else
            Logger.error("DungeonInfo 데이터가 Null 입니다.");
    }

    private void ShowDungeon(Data_DungeonInfo dungeon)
    {
        var name = Names.Dungeon(dungeon.ID);
        switch ((DungeonType)dungeon.Type)
        {
            case DungeonType.Story or DungeonType.Elite or DungeonType.OrdealCave or DungeonType.GoldMine:
                Recommend(name, dungeon);
                break;
            case DungeonType.Daily:
                // A daily dungeon is titled by the day it opens on, taken from ContentsOpenParam,
                // in place of its own name.
                Recommend(Utility.GetStringByDailyOrder((ZParamData_Ziv.DailyOrder)dungeon.ContentsOpenParam), dungeon);
                break;
            case DungeonType.ChallengeTower:
                Describe(name, T_WINDOW_COSTUME_GET_CONTENTS_DESC);
                break;
            case var other:
                Logger.error("유효하지 않은 DungeonType : {0}", other);
                break;
        }
    }

    private void Describe(string name, _ID_TextTable description)
    {
        _contents_name.Text = DEFAULT_TITLE_TEXT_COLOR + name;
        _description.Show(description.Text());
        _recommendation.SetActive(false);
        _difficulty.SetActive(false);
    }

    private void Recommend(string name, Data_DungeonInfo dungeon)
    {
        _contents_name.Text =
            (MaterialSources.CanEnter(dungeon) ? DEFAULT_TITLE_TEXT_COLOR : WARNING_TITLE_TEXT_COLOR) + name;
        _description.Show(null);
        _recommendation.SetActive(true);
        // Only the level is compared. A hero of level 29 gets the warning colours for a
        // recommended 30, one of level 30 does not, and without a hero the comparison with null is
        // false, which gives the default colours.
        var (title, value) =
            MyHero?.getLevel() < dungeon.RecommandLevel
                ? (WARNING_LEVEL_BATTLEPOWER_TITLE_TEXT_COLOR, WARNING_LEVEL_BATTLEPOWER_VALUE_TEXT_COLOR)
                : (DEFAULT_LEVEL_BATTLEPOWER_TITLE_TEXT_COLOR, DEFAULT_LEVEL_BATTLEPOWER_VALUE_TEXT_COLOR);
        _recommend_level_static_text.Text = title + T_DUNGEON_RECOMMEND_LEVEL.Text();
        _recommend_level_value_text.Text = value + T_WINDOW_SKILL_SKILLINFOLEVELFORMAT.Text(dungeon.RecommandLevel);
        _recommend_battle_power_static_text.Text =
            DEFAULT_LEVEL_BATTLEPOWER_TITLE_TEXT_COLOR + T_DUNGEON_RECOMMEND_ATTACKPOWER.Text();
        _recommend_battle_power_value_text.Text = Formats.Grouped(dungeon.RecommandAttack);

        // Elite dungeons show no difficulty, so the method ends before their icon and difficulty
        // name are asked for.
        _difficulty.SetActive((DungeonType)dungeon.Type != DungeonType.Elite);
        if (!_difficulty.ActiveSelf)
            return;

        _difficulty_symbol.SpriteName = dungeon.DifficultyIconName;
        _difficulty_value_text.Text = Names.DungeonDifficulty(dungeon.ID);
    }
}
