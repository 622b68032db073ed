/*
 * Takes its whole display from one HeadBattle ResultInfo.
 */
namespace ZV.UI;

public class HeadBattle_Result : Widget
{
    public void SetData(GameMode.HeadBattle.ResultInfo resultInfo) => NotBuilt.Call();
}
