/*
 * Takes pictures of effects and checks that those with an option vanish and return with it. Each
 * stage leaves its option on again, and Snow and Night first travel to a map of their own. Rank
 * and Snow share Switch, which opens the options, changes one and goes back, so their checks are
 * made in the world and not in the menu.
 */
namespace ZV.Scenarios;

/// <summary>
/// Looks at a weapon at each step of its glow, at a realm's high ranks, at snow and at night, and switches off what can
/// be.
/// </summary>
public sealed class Sights : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Wait(1);
        Weapons(player);
        Rank(player);
        Snow(player);
        Night(player);
    }

    private static void Weapons(Player player)
    {
        foreach (
            var step in Design.GetAllData_EnchantWeaponFxInfo().Values.Where(row => row.HeroID == (int)Me.CurrentHeroID)
        )
        {
            // Any weapon of the hero's class and the step's grade will serve; First throws if the
            // design has none.
            var weapon = Design
                .GetAllData_Item()
                .Values.First(item =>
                    item.EquipHero == step.HeroID && item.Middle == IC_Middle_Weapon && item.Grade == step.Grade
                );
            MyHero!.AttachWeaponEnchantFX(weapon, new() { BreakCount = step.BreakCount });
            player.Picture($"glow-{step.Grade}-{step.BreakCount}");
        }
        MyHero!.DetachWeaponEnchantFX();
    }

    private static void Rank(Player player)
    {
        Assert.True(IsSeen("FX_Realm_"));
        player.Shot("rank");
        Switch(player, "Option_Graphic_AllianceFX", on: false);
        Assert.False(IsSeen("FX_Realm_"));
        player.Shot("rank-off");
        Switch(player, "Option_Graphic_AllianceFX", on: true);
        Assert.True(IsSeen("FX_Realm_"));
    }

    private static void Snow(Player player)
    {
        player.TravelTo(_ID_Map.WM_Wilds);
        player.Wait(6);
        Assert.True(Snows());
        player.Shot("snow");
        Switch(player, "Option_Graphic_EnviromentFX", on: false);
        Assert.False(Snows());
        player.Shot("snow-off");
        Switch(player, "Option_Graphic_EnviromentFX", on: true);
        Assert.True(Snows());
    }

    private static void Night(Player player)
    {
        player.TravelTo(_ID_Map.WM_Battlefield_02);
        player.Wait(6);
        player.Shot("day");
        // The light on arrival is the measure, so the map must still be in daylight here. From an
        // intensity of 1, night begins below 0.6.
        var noon = Sun();
        player.WaitUntil(() => Sun() < noon * 0.6f, seconds: 700);
        player.Wait(5);
        player.Shot("night");
    }

    private static float Sun() => World.Instance.MapRoot!.mainLight!.Intensity;

    /// <summary>
    /// Without a weather component the pattern meets null and gives false, so missing snow and
    /// hidden snow count alike.
    /// </summary>
    private static bool Snows() =>
        World.Instance.GetComponentInChildren<WeatherSnow>()?.SceneObject is { ActiveInHierarchy: true };

    /// <summary>
    /// Only effects that are active count, and one without an asset is passed over.
    /// </summary>
    private static bool IsSeen(string effect) =>
        FXContainer
            .Instance.getFXUsingHelpers()
            .Any(fx => fx.SceneObject.ActiveInHierarchy && fx.GetFXAsset()?.Name.StartsWith(effect) == true);

    private static void Switch(Player player, string option, bool on)
    {
        player.OpenFromMenu("buttonOption");
        player.ClickText("Graphics");
        // Drags the list from one row to the place of another, to bring further options into reach
        // before the click.
        player.Drag(
            player.PointOf("Option_Graphic_Resolution/btnList0"),
            player.PointOf("Option_Graphic_AutoDetect/btnList0")
        );
        // Button 1 is on and button 0 is off, as in "Option_Graphic_AllianceFX/btnList1".
        player.Click($"{option}/btnList{(on ? 1 : 0)}");
        player.GoBack();
    }
}
