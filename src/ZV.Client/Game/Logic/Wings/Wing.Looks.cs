/*
 * Puts wing models on heroes and takes them off, for the player's hero and for others. A model
 * joins two IDs, the wing worn and the look it shows, and EquipWingObject is where they meet in a
 * WingObject. The handlers for equipment and look skip the player's own hero, whose model follows
 * the replies to its own requests. When only the look changes, Redress builds a new model from the
 * old one's wing ID.
 */
using ZV.UI;

namespace ZV.Logic;

public static partial class Wing
{
    /// <summary>The wing whose look the player's hero shows; 0 for the equipped one's own.</summary>
    private static int DisplayedID => (int)Me.WingContainer.DISPLAY_WING_ID;

    public static void EquipWingObject(
        HeroRef? targethero,
        int wingID,
        int displayWingID,
        string layer = Constants.HERO_LAYER_NAME,
        Action? callback = null
    )
    {
        // Only wingID needs a design row, and without one the hero keeps the model it has. The
        // display ID is passed on as it is, 0 included.
        if (targethero?.InWorld() is { } hero && Design.GetData_WingInfo(wingID) is not null)
            hero.EquipWing(
                new WingObject(targethero, (_ID_WingInfo)wingID, (_ID_WingInfo)displayWingID, layer, callback)
            );
    }

    public static void UnequipWingObject(HeroRef? targethero) => targethero.InWorld()?.DetachWing();

    public static void ReqChangeDisplayItem(long wingItemIdx, Action<bool>? callback) =>
        Server.Req_ChangeDisplayItem(
            Shared.ItemType.Wing,
            wingItemIdx,
            Prompts.Awaiting<bool>(success => callback?.Invoke(success))
        );

    public static void Receive_SyncEquippedWing(int actorUnitIdx, Shared.WingData wingData)
    {
        if (UnitWith(actorUnitIdx) is not Hero hero || IsMyHero(hero))
            return;

        if (wingData.IsEquipped)
            EquipWingObject(new(hero), wingData.ZParamID, hero.GetDisplayWingID());
        else
            hero.DetachWing();
    }

    public static void Receive_SyncDisplayWingInfo(int actorUnitIdx, int wingZparamID, int wingLevel)
    {
        if (UnitWith(actorUnitIdx) is not Hero hero || IsMyHero(hero))
            return;

        // The look is stored even when the hero wears nothing, because Receive_SyncEquippedWing
        // reads the hero's display ID when wings are put on later.
        hero.SetDisplayWingID(wingZparamID);
        Redress(hero, wingZparamID);
    }

    public static void Receive_Send_SyncGameOption_ShowWing(int actor_unit_idx, bool isviewing) =>
        SetWingViewing(actor_unit_idx, isviewing);

    public static void SetWingViewing(int actor_unit_idx, bool isviewing)
    {
        if (UnitWith(actor_unit_idx) is not Hero hero)
            return;

        hero.SetWingViewOption(isviewing);
        hero.ActiveWing(isviewing);
    }

    /// <summary>
    /// Wings count as visible in doubt: with no player yet, for an unknown unit, or for one that is
    /// not a hero.
    /// </summary>
    public static bool IsWingViewing(int unitIdx) =>
        Me is null
        || (
            UnitWorld.IsOwnUnit(unitIdx)
                ? Options.IsOn(GameOptionType.Option_Game_WingView)
                : (UnitWith(unitIdx) as Hero)?.IsWingView() ?? true
        );

    /// <summary>Rebuilds the wing model, if the hero has one, with that look.</summary>
    private static void Redress(Hero? hero, int displayWingID)
    {
        if (hero?.GetWingObject() is { } model)
            EquipWingObject(new(hero), (int)model.GetWingID(), displayWingID);
    }
}
