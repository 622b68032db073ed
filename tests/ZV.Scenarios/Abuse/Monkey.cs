using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Half an hour of random clicks and keys, in rounds that each start at an entry of the main menu. No error may be
/// logged, and every round must find its way back to the hero. <c>MONKEY_SEED</c> plays another half hour, with another
/// class.
/// </summary>
public sealed class Monkey : Scenario
{
    private const float PlaySeconds = 30 * 60;
    private const float FrameSeconds = 0.1f;
    private const float RoundSeconds = 20;
    private const float WayBackSeconds = 240;
    private const int HuntEvery = 8;
    private const int WanderEvery = 4;
    private const int Fortune = 5_000_000;
    private const int BagSize = 400;
    private const int LargestStack = 200;

    private static readonly string[] _huntingGrounds = ["Sporelings1", "Wolves", "Skeletons"];

    protected override void Play(Player player)
    {
        var seed = int.Parse(Environment.GetEnvironmentVariable("MONKEY_SEED") ?? "0");
        var classes = Enum.GetValues<_ID_Hero>();
        var random = new Random(seed);
        player.StartInField(classes[seed % classes.Length]);
        player.WaitUntil(() => IsBackAtTheHero(player));
        player.Host.FrameTime = FrameSeconds;
        Rng.Seed(seed);

        var paws = new Paws(player, random);
        var entries = MenuEntries();
        random.Shuffle(entries);
        HashSet<long> enriched = [];
        var end = Time.Real + PlaySeconds;
        try
        {
            for (int round = 0, opened = 0; Time.Real < end; round++)
            {
                if (enriched.Add(Me.ConnectedHeroIdx))
                    Enrich(player, random);

                if (round % HuntEvery == 1)
                    GoHunting(player, paws, random);

                if (round % WanderEvery == 0)
                {
                    Wander(player, paws, random);
                }
                else
                {
                    var entry = entries[opened++ % entries.Length];
                    paws.Do(entry.Name, () => WorldScreen.Menu!.TryOpenMainMenu(entry.Window, entry.UniqueID));
                }
                for (var until = Time.Real + RoundSeconds; Time.Real < until; )
                    paws.Fumble();
                FindTheWayBack(player, paws, random);
            }
        }
        finally
        {
            Console.WriteLine(paws.Summary);
        }
    }

    private static bool IsBackAtTheHero(Player player) =>
        player.IsInWorld
        && WorldScreen.TopWindow is null
        && MessageBoxManager.Instance.GetTop() is null
        && player.CanClick("buttonMainMenu");

    private static (string Name, WinID Window, int UniqueID)[] MenuEntries() =>
        [
            .. WorldScreen
                .Menu!.GetComponentsInChildren<MenuFeature>(includeInactive: true)
                .Select(feature => (feature.Name, feature.Window, feature.UniqueID)),
        ];

    /// <summary>Most of what the windows can do takes items or money.</summary>
    private static void Enrich(Player player, Random random)
    {
        foreach (var currency in Enum.GetValues<CurrencyType>().Where(type => type is not CurrencyType.None))
        {
            if (currency < CurrencyType.FriendMember)
                Me.CurrencyContainer.SetCurrency(currency, Fortune, 0, 0);
        }
        Me.CurrencyContainer.SetCurrency(CurrencyType.InventorySize, BagSize, 0, 0);

        var rows = Design.GetAllData_Item().Values.ToArray();
        random.Shuffle(rows);
        foreach (var row in rows.Take(BagSize * 3 / 4))
        {
            Item item = new(player.Record(row.ID));
            item.SetCount(1 + random.Next(Math.Min(item.MaxStackCount, LargestStack)));
            Me.ItemContainer.AddItem(item);
        }
        player.Step();
    }

    /// <summary>To a villager, a gate or a portal, whose buttons and boxes no menu reaches.</summary>
    private static void Wander(Player player, Paws paws, Random random)
    {
        Vector3[] places =
        [
            .. NpcManager.Instance.GetNpcList().Select(npc => npc.get().getPosition()),
            .. AreaManager.Instance.getAreas<Area_TriggerPortal>().Select(portal => portal.getPosition()),
        ];
        if (places is [])
            return;

        var place = places[random.Next(places.Length)];
        paws.Do($"wandering to {place}", () => Player.StandAt(place));
        player.Wait(1);
    }

    private static void GoHunting(Player player, Paws paws, Random random)
    {
        if (AreaManager.Instance.getArea(_huntingGrounds[random.Next(_huntingGrounds.Length)]) is not { } ground)
            return;

        Player.StandAt(ground.getPosition());
        player.Wait(1);
        if (player.Find("autoBattleButton") is { } button)
            paws.Do("hunting", () => Toolkit.Pointer.Click(button));
    }

    // The back key is not enough: some boxes want an answer, and the round may have ended in the lobby or by a death.
    private static void FindTheWayBack(Player player, Paws paws, Random random)
    {
        for (var end = Time.Real + WayBackSeconds; !IsBackAtTheHero(player); )
        {
            if (Time.Real > end)
                throw paws.Stuck("There was no way back to the hero");

            if (player.State == GameState.Type.Character && random.Next(2) == 0 && player.Sees("Start Game"))
                paws.ClickCaption("Start Game");
            else if (random.Next(2) == 0)
                paws.Press(Key.Escape);
            else
                paws.Fumble();
        }
    }
}
