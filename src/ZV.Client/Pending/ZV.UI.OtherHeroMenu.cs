/*
 * Menu for another hero, opened on a hero index and name. The location-wait flag is static, so it
 * outlasts any one menu.
 */
namespace ZV.UI;

public class OtherHeroMenu : Widget
{
    public enum Pivot
    {
        Center,
        LeftUp,
    }

    public bool isMyAlly { get; set; }

    public void SetMenu(long heroIdx, string heroName) => NotBuilt.Call();

    public void ChangePivot(Pivot pivot) => NotBuilt.Call();

    public void Close() => NotBuilt.Call();

    public static bool WaitingForOtherHeroLocation { get; set; }
}
