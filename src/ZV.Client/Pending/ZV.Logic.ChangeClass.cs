/*
 * Second-class skill, dress view and preparation hooks; isView is not stored here.
 */
namespace ZV.Logic;

public static class ChangeClass
{
    public static void ChangeSecondClassSkill() => NotBuilt.Call();

    public static void SetDressViewOptionValue(bool isView) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
