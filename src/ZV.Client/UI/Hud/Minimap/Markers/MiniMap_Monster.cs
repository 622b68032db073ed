/*
 * Marks a monster, where the boss flag given at set-up decides the icon, the depth and whether it
 * is followed every tick.
 */
namespace ZV.UI;

/// <summary>A monster's marker.</summary>
public sealed class MiniMap_Monster() : MiniMap_Object(Type.Monster)
{
    public bool IsBossMonster { get; private set; }

    public void InitObject(bool isBoss)
    {
        IsBossMonster = isBoss;
        CheckEveryTick(isBoss);
        _setDepth(isBoss ? Constants.MINIMAPOBJECT_DEPTH_BOSS : Constants.MINIMAPOBJECT_DEPTH_MONSTER);
        _setIcon(isBoss ? "minimap_boss" : "minimap_monster");
    }
}
