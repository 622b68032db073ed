/*
 * Shows one story dungeon as a selectable entry with its name, art and grade mark. Init fills it
 * and keeps the id that OpenDungeonWindow later hands to the story dungeon link, while Select only
 * switches the mark.
 */
namespace ZV.UI;

/// <summary>A story dungeon in which an element is found.</summary>
public sealed class RideElementObtainDungeonSlot : Component
{
    private Picture _thumbnail = null!;
    private Label _dungeonName = null!;
    private SceneObject _select = null!;
    private SceneObject _normalGradeObject = null!;
    private SceneObject _nightmareGradeObject = null!;
    private SceneObject _hellGradeObject = null!;
    private int _dungeonInfoID;

    public void Init(int dungeonInfoID, bool isSelected)
    {
        // An id without a design row returns before anything is written, so the slot keeps its
        // former content and id.
        if (Design.GetData_DungeonInfo(dungeonInfoID) is not { } dungeon)
            return;

        var chapter = ZParam.GetStoryDungeonListByDungeonInfoID(dungeonInfoID);
        _dungeonInfoID = dungeonInfoID;
        _dungeonName.Text = Names.Dungeon(dungeon.ID);
        _thumbnail.ShowArt(dungeon.RepresentTexture);
        _thumbnail.Gray = !MaterialSources.CanEnter(dungeon);
        // Without a chapter all three comparisons are against null and false, so no grade mark
        // shows.
        _normalGradeObject.SetActive(dungeonInfoID == chapter?.Normal);
        _nightmareGradeObject.SetActive(dungeonInfoID == chapter?.Nightmare);
        _hellGradeObject.SetActive(dungeonInfoID == chapter?.Hell);
        Select(isSelected);
    }

    public void Select(bool selected) => _select.SetActive(selected);

    public void OpenDungeonWindow() => DungeonLink.To(DungeonType.Story)?.Open(_dungeonInfoID);
}
