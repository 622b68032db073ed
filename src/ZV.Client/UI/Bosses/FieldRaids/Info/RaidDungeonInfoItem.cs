/*
 * Draws a party raid's row from its cell, where the selection alone decides colour and focus, and
 * passes the dungeon's ID to a shared static callback when tapped.
 */
namespace ZV.UI;

/// <summary>A party raid's row, in colour while it is chosen.</summary>
public sealed class RaidDungeonInfoItem : RecordCell<RaidDungoenInfoCellData>
{
    private Label _name = null!;
    private Label _location = null!;
    private SceneObject _focusEffect = null!;
    private Picture _monsterIcon = null!;
    private Data_DungeonInfo? _info;

    public static Action<int>? ClickItemCallback { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => ClickItemCallback?.Invoke(_info!.ID), offset: false);
    }

    protected override void Draw(RaidDungoenInfoCellData cell)
    {
        _info = cell.Info;
        _name.Text = Names.Dungeon(_info.ID);
        // An unknown map writes an empty text, so that a row used again does not keep the former
        // location.
        _location.Text = Design.GetData_Map(_info.Dungeon_LinkMapID) is { } map ? Names.Map(map.ID) : "";
        _monsterIcon.ShowArt(_info.RepresentTexture);
        _monsterIcon.Gray = !cell.Selected;
        _focusEffect.SetActive(cell.Selected);
    }
}
