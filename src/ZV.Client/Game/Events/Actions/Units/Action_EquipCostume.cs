/*
 * Dresses the hero for an event in the costume that matches the hero's class. The type is read
 * once at setup. On execution, the current hero ID picks the costume, which Logic.Costume puts on,
 * and the hero is then marked with HasForceElement. Nothing changes when there is no hero or the
 * type is not Collaboration.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Dresses the hero in an event costume for as long as the map lasts.</summary>
public sealed class Action_EquipCostume : Action
{
    private CostumeType _costumeType;

    protected override void _SetupParameter() => Read(_1, ref _costumeType);

    protected override void _Execute(Message? message)
    {
        if (MyHero is not { } hero)
            return;

        // Collaboration is the enum's zero value, so a field that was never written passes this
        // test too.
        if (_costumeType != CostumeType.Collaboration)
        {
            Logger.error("Action_EquipCostume, 알수 없는 코스튬 타입, {0}", _costumeType);
            return;
        }

        // A hero ID outside these four gives the default, which reaches EquipCostume as 0.
        var costume = Me.CurrentHeroID switch
        {
            _ID_Hero.H_Warrior => _ID_CostumeInfo.Warrior_costume_type14,
            _ID_Hero.H_Assassin => _ID_CostumeInfo.Assassin_costume_type14,
            _ID_Hero.H_Mage => _ID_CostumeInfo.Mage_costume_type14,
            _ID_Hero.H_Gunslinger => _ID_CostumeInfo.Gunslinger_costume_type14,
            _ => default,
        };
        Logic.Costume.EquipCostume(
            (int)costume,
            MyHeroData.EquippedItemList,
            MyHeroRef,
            isChangeAnimatorController: false,
            0,
            isMyHero: true,
            null
        );
        hero.HasForceElement = true;
    }

    public enum CostumeType
    {
        Collaboration,
    }
}
