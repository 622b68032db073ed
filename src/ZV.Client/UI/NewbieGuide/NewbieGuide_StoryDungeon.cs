namespace ZV.UI;

/// <summary>Points at the story window's enter button while the dungeon that the hero should try is chosen.</summary>
public sealed class NewbieGuide_StoryDungeon : NewbieGuide
{
    protected override GameMode.Type? Mode => GameMode.Type.Field;

    public override void Update(float elapsed_time)
    {
        if (WorldScreen.IfOpen<WinStory>() is not { } window)
            return;

        var advised = MayEnter(_ID_DungeonInfo.Grass_0102_Normal)
            ? _ID_DungeonInfo.Grass_0102_Normal
            : _ID_DungeonInfo.Grass_0101_Normal;
        _targetObject = _targetObject.OrNull() ?? Below(window, "enterButton");
        Frame(_targetObject, (int)window.SelectDungeonZParamID == (int)advised);
    }
}
