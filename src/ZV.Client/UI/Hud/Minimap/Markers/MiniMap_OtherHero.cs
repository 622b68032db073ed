/*
 * Marks another hero as party, enemy or friend, with party taking precedence over enemy.
 */
namespace ZV.UI;

/// <summary>The marker of another hero in view.</summary>
public sealed class MiniMap_OtherHero() : MiniMap_Object(Type.Hero)
{
    public bool IsEnemy { get; private set; }

    public bool IsPartyHero { get; private set; }

    public void InitObject() => _setDepth(Constants.MINIMAPOBJECT_DEPTH_OTHERHERO);

    public void IconUpdate(bool isPartyLeader, bool isPartyMember, bool enemy)
    {
        (IsEnemy, IsPartyHero) = (enemy, isPartyLeader || isPartyMember);
        // Heroes outside the party are followed on every tick, while those in it are updated at
        // intervals.
        CheckEveryTick(!IsPartyHero);
        _setIcon(
            IsPartyHero ? "minimap_party"
            : enemy ? "minimap_enemy"
            : "minimap_friendly"
        );
    }
}
