/*
 * Keeps one DisplayFX flag shared by all instances, while Refresh goes to NotBuilt.
 */
namespace ZV.UI;

public class WinOnedayMission : WindowBase
{
    public static bool DisplayFX { get; set; }

    public void Refresh(List<AchievementInfo> achievementList, bool sort) => NotBuilt.Call();
}
