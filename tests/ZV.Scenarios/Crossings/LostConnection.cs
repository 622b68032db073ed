using System.Text.RegularExpressions;
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// What a hero and its account own, and what the display shows, is the same after a lost connection, and nothing is
/// lost with an answer that never came.
/// </summary>
public sealed partial class LostConnection : Scenario
{
    /// <summary>What comes and goes by itself.</summary>
    [GeneratedRegex("textList|BMPopupList|Banner_|MinimapMonster|MinimapMyHero|SecondsLeft|CurTime|MapTitle")]
    private static partial Regex Passing { get; }

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        Crossings.Live(player);
        PoorServer server = new(Server);
        StagedServer.Take(server);
        player.TravelTo(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => player.CanClick("buttonMainMenu"), seconds: 60);
        Logic.Ride.ReqLoadRide(1);
        player.Wait(5);

        var (owned, display) = (Snapshot.Take(player), Display());
        FlipACard(player);
        Lose(player);
        Keeps("a lost connection");

        // The server may know the hero by another number, which then is another unit.
        Me.CurrentUnitIdx++;
        server.IgnoresEvents = true;
        player.OpenFromMenu("buttonEvent");
        Lose(player);
        Keeps("entering the game anew");
        Dodge(player);
        MissTheNews(player, server);
        ChooseLater(player);

        void Keeps(string crossing)
        {
            Crossings.Keeps(player, owned, crossing);
            var shown = Display();
            var changes = display.Except(shown).Select(line => $"- {line}").Concat(shown.Except(display));
            Assert.True(display.SetEquals(shown), $"After {crossing}:\n{string.Join('\n', changes)}");
        }
    }

    private static SortedSet<string> Display() =>
        [
            .. Scenes
                .FindAll<Element>()
                .Where(element => element.IsActiveAndEnabled)
                .Select(element =>
                    $"{PathOf(element.Transform)} {(element as Label)?.Text}{(element as Sprite)?.SpriteName}"
                )
                .Where(line => line.Contains("MainUI") && !Passing.IsMatch(line)),
        ];

    private static string PathOf(Transform node) =>
        node.Parent is { } parent ? $"{PathOf(parent)}/{node.Name}" : node.Name;

    /// <summary>As the connection does it, with the offline servers at the other end.</summary>
    internal static void Lose(Player player)
    {
        SessionWorld.Current.Freeze();
        player.Wait(2);
        OfflineAccount.KeepHeroInPlay();
        Me.CurrentHeroData = OfflineAccount.Progress!.Hero;
        MyHeroData.HP = MyHero!.isCorpse() ? 0 : (int)MyHero.getHP();
        SessionWorld.Current.Resume();
        player.WaitForText(T_WORLD_RECONNECTED.Text());
        player.WaitUntil(() => player.IsInWorld);
        player.Wait(5);
        player.Shot("resumed");
    }

    private static void Dodge(Player player)
    {
        var (dodge, start) = (MySkills!.getProperty(Logic.Heroes.GetCurrentHeroDodgeSkillID())!, MyHero!.getPosition());
        player.Press(Key.LeftShift);
        player.Wait(1);
        Assert.True((MyHero!.getPosition() - start).Length() > 1);
        Assert.Equal(dodge.MaxStackCount - 1, dodge.RemainStackCount);
        player.WaitUntil(() => dodge.RemainStackCount == dodge.MaxStackCount);
    }

    private static void FlipACard(Player player)
    {
        player.OpenFromMenu("buttonSkill");
        player.ClickText("Cards");
        player.Tap("btnChange");
    }

    /// <summary>
    /// A duel ends unheard, the server hears no wish to revive, the party wins the hero a level, nobody says whether all
    /// want to match, and a helm is put on, a card reset and the passives confirmed without an answer.
    /// </summary>
    private static void MissTheNews(Player player, PoorServer server)
    {
        var (receiver, place) = (player.Receiver, MyHero!.getPosition());
        receiver.Send_HeroDuelStart(Error_HeroDuel.SUCCESS, place.X, place.Z, 90_000, Me.ConnectedHeroIdx, 0);
        player.WaitForText(T_SYSTEM_MESSAGE_DUEL_START.Text());
        receiver.Send_Unit_Dead_Server(0, Me.CurrentUnitIdx, place, 1, 0, 0, 0, 0, default, 0);
        player.Click("m_btnNormalRevive");
        player.Wait(1);
        Assert.True(MyHero.isCorpse());

        var level = ++MyHeroData.Level;
        var helm = Holdings.Bag.GetItemByIdx(player.Receive("Runed Helm"))!;
        var gift = helm.GetAllStatInfoList()[0];
        var bare = MyHero.getStat().getStat(gift._type);
        helm.DBData.IsEquipped = true;
        MyHeroData.EquippedItemList.Add(helm.DBData);
        var (card, attack) = (Me.PassiveCardList.Single(), MyHero.getStat().getStat(STAT_AttackAdd));
        server.HasResetCards = true;
        Me.PassiveContainer.PassiveApplyComplete = false;
        const DesignMapType Elite = DesignMapType.MT_EliteDungeon;
        Me.MultiMatchContainer.MatchingInfoUpdate(Elite, 1, MatchState.CreateGroup_Joined, 0, 0, 0, 0);
        receiver.Send_MatchingGroup_CreateInfo((byte)Elite, 1, 1, 1, 2, false);
        Assert.NotNull(WorldScreen.HelperCards!.GetHelperCard_AtFirst(HelperCard.Type.EliteDungeonJoinAsk));

        Lose(player);
        Assert.Null(WorldScreen.HelperCards!.GetHelperCard_AtFirst(HelperCard.Type.EliteDungeonJoinAsk));
        Assert.Equal((false, 2), (MyHero!.isCorpse(), server.WishesToRevive));
        Assert.False(Logic.DuelPVP.IsDuel());
        Assert.Equal((level, bare + gift._value), (MyHero.getLevel(), MyHero.getStat().getStat(gift._type)));
        Assert.Equal(attack - card.Value1, MyHero.getStat().getStat(STAT_AttackAdd));
        Assert.True(Me.PassiveContainer.PassiveApplyComplete);
    }

    /// <summary>The hero lies dead as the connection goes, and is another unit afterwards.</summary>
    private static void ChooseLater(Player player)
    {
        player.Receiver.Send_Unit_Dead_Server(0, Me.CurrentUnitIdx, MyHero!.getPosition(), 1, 0, 0, 0, 0, default, 0);
        player.WaitUntil(() => player.CanClick("m_btnNormalRevive"));
        Me.CurrentUnitIdx++;
        Lose(player);
        player.Click("m_btnNormalRevive");
        player.WaitUntil(() => player.CanClick("buttonMainMenu"));
    }

    /// <summary>
    /// Holds a battle, hears no wish to turn a card, nor the first to see the events and to revive, and is late with
    /// the collection book.
    /// </summary>
    private sealed class PoorServer(IGameSender server)
    {
        private readonly DateTime _endOfBattle = Time.LocalNow.AddHours(1);

        public bool HasResetCards { get; set; }

        public bool IgnoresEvents { get; set; }

        public int WishesToRevive { get; private set; }

        public void ReqGetAllianceMoveEvent(Action<EventAllianceMove>? callback)
        {
            if (!IgnoresEvents)
                server.ReqGetAllianceMoveEvent(callback);
            IgnoresEvents = false;
        }

        public static void Req_PassiveCardChange(int order, int direction, Action<List<PassiveCard>>? callback) { }

        public void Req_PassiveCardInfo(Action<List<PassiveCard>>? callback)
        {
            if (HasResetCards)
                callback?.Invoke([]);
            else
                server.Req_PassiveCardInfo(callback);
        }

        public void ReqOpenedEvents(Action<List<OpenEventData>, int>? callback) =>
            callback?.Invoke(
                [
                    new()
                    {
                        EventID = Player.IdOf("OpenEvent_Arena"),
                        OpenEventState = OpenEventState.Open,
                        RemainTime = (int)(_endOfBattle - Time.LocalNow).TotalSeconds,
                    },
                ],
                1
            );

        public void Req_CollectionInfo(Action<List<Collection>, int>? callback)
        {
            if (Here is { AutoReconnEnterZone: true } && Loading.Instance.GetTotalPrograss() == 100)
                CoroutineDelegate.Instance.startTimer(3, () => server.Req_CollectionInfo(callback));
            else
                server.Req_CollectionInfo(callback);
        }

        public void ReqRevivalHero(bool useDia)
        {
            if (++WishesToRevive > 1)
                server.ReqRevivalHero(useDia);
        }
    }
}
