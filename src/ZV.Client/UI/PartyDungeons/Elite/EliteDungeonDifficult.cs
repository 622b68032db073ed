/*
 * Represents one elite difficulty as a card that can be tapped. Its dungeon and map are held as
 * names and parsed into ids whenever they are read. OnCreate fills in the boss from the design
 * data; the owning window then supplies the condition text and callback, and later sets the
 * selected and opened looks. A tap only reports the difficulty, so the card never marks itself.
 */
namespace ZV.UI;

/// <summary>The card of one elite difficulty. Its layout names the dungeon and the map.</summary>
public sealed class EliteDungeonDifficult : Component
{
    private string _zparamMapId = "";
    private string _zparamDungeonId = "";
    private Difficulty _difficult = Difficulty.NotSelect;
    private Picture _bossTexture = null!;
    private Sprite _selectMark = null!;
    private SceneObject _limitedGO = null!;
    private Label _openCondition = null!;
    private Sprite _clearRank = null!;
    private Label _labelBossName = null!;
    private Action<Difficulty>? _clickCallback;
    private bool _isOpened;

    public enum Difficulty
    {
        /// <summary>
        /// Lies below the real difficulties, which therefore count from 0 to 7.
        /// </summary>
        NotSelect = -1,
        Difficulty_1,
        Difficulty_2,
        Difficulty_3,
        Difficulty_4,
        Difficulty_5,
        Difficulty_6,
        Difficulty_7,
        Difficulty_8,
    }

    public _ID_Map MapID => Utility.stringToEnum<_ID_Map>(GetStringMapID());

    public _ID_DungeonInfo DungeonID => Utility.stringToEnum<_ID_DungeonInfo>(GetStringDungeonID());

    public Difficulty GetDifficult() => _difficult;

    public bool IsOpened() => _isOpened;

    public string GetStringMapID() => _zparamMapId;

    public string GetStringDungeonID() => _zparamDungeonId;

    /// <summary>
    /// A null callback is allowed and leaves taps without effect.
    /// </summary>
    public void SetButtonCallback(Action<Difficulty>? callback)
    {
        _clickCallback = callback;
        SceneObject.OnTap(OnClick, offset: false).SetExceptionWidget(_selectMark);
    }

    /// <summary>
    /// Either part may be empty. Trimming removes the line break left over: "" and "[ B ]" give "[
    /// B ]", and two empty parts give an empty text.
    /// </summary>
    public void SetOpenCondition(string openCondition1, string openCondition2) =>
        _openCondition.Text = $"{openCondition1}\n{openCondition2}".Trim('\n');

    public void SetClearRank(ClearRankType rank) => _clearRank.ShowRank(rank);

    /// <summary>
    /// An opened card shows its rank and boss name; a closed one hides both, turns its picture grey
    /// and shows the limit mark instead.
    /// </summary>
    public void Opened(bool opened)
    {
        _isOpened = _clearRank.Enabled = _labelBossName.Enabled = opened;
        _bossTexture.Gray = !opened;
        _limitedGO.SetActive(!opened);
    }

    public void Select(bool isSelected) => _selectMark.Enabled = isSelected;

    public void OnClick() => _clickCallback?.Invoke(_difficult);

    public void Hide() => this.SetShown(false);

    protected override void OnCreate()
    {
        // If the dungeon or its monster has no design row, the picture and name stay as the layout
        // has them.
        if (
            Design.GetData_DungeonInfo(DungeonID) is not { } dungeon
            || Design.GetData_Monster(dungeon.RepresentMonster) is not { } boss
        )
            return;

        _bossTexture.ShowArt(dungeon.RepresentTexture);
        _labelBossName.Text = $"{T_LOBBY_LEVEL.Text(boss.ShowLevel)}\n{Names.Monster(boss.ID)}".Tinted(Formats.Caption);
    }
}
