using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Plays the server of a match between players. The player's hero fights for Verere.</summary>
public abstract class PvpScenario : Scenario
{
    protected const int Ally = 501;
    protected const int Enemy = 502;

    private Player _player = null!;

    protected static long MyIdx => MyHeroData.HIDX;
    protected static int MyUnit => Me.CurrentUnitIdx;
    protected GameReceiver Receiver => _player.Receiver;

    protected sealed override void Play(Player player)
    {
        _player = player;
        player.StartInField();
        Fight(player);
    }

    protected abstract void Fight(Player player);

    protected static HeroSimpleData2 Entry(long heroIdx) =>
        new()
        {
            HIDX = heroIdx,
            ZParamID = (int)_ID_Hero.H_Warrior,
            HeroName = $"Hero{heroIdx}",
            Level = 10,
        };

    protected static T Standing<T>(int index)
        where T : Gimmick => GimmickManager.Instance.GetGimmickList<T>().Single(each => each.GetGimmickIdx() == index);

    /// <summary>Follows an entry notice with the server's word that the hero is loaded.</summary>
    protected T Arrive<T>(string? loadingShot = null)
        where T : GameMode.Base
    {
        var left = World.Instance.getGameMode();
        Receiver.Send_ServerLoadComplete(MyHeroData, Guid.Empty);
        if (loadingShot is not null)
        {
            _player.WaitUntil(() => Loading.Instance.GetTotalPrograss() is > 60 and < 100);
            _player.Shot(loadingShot);
        }
        _player.WaitUntil(() => Mode<T>() is { } mode && mode != left && _player.IsInWorld, Player.LoadingPatience);
        return Mode<T>()!;
    }

    /// <summary>Brings in a hero whose hero index is its unit index.</summary>
    protected void Meet(int idx, AllianceType realm) =>
        _player.Meet(idx, $"Hero{idx}", realm, MyHero!.getPosition() + new Vector3(idx % 2 * 4 - 2, 0, 4));

    /// <summary>Lies there until the battle ends, as its result must still be read and left.</summary>
    protected void Die()
    {
        Receiver.Send_Unit_Dead_Server(Enemy, MyUnit, MyHero!.getPosition(), 1, 0, 60_000, 0, 0, 0, 0);
        _player.WaitUntil(() => WorldScreen.RevivalScreen != null);
    }

    /// <summary>Names the map and the mode that the next arrival leads to.</summary>
    protected static void SendTo(_ID_Map map, GameMode.Type mode) =>
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            Logic.Map.ShowLoadingScreen((int)map);
            Logic.Map.prepareEnterMultiMapWithoutRequest(map, mode, MyIdx, MyUnit, hero, null);
        };

    /// <summary>Where the server puts the hero on the next map.</summary>
    protected static void StartAt(float x, float z) => (MyHeroData.LastPosX, MyHeroData.LastPosZ) = (x, z);

    protected void OpenBattle(string card)
    {
        _player.OpenFromMenu("buttonRVR");
        _player.Tap(card);
    }

    /// <summary>Presses an entry window's button, which closes it once the search has begun.</summary>
    protected void Search(string button, WinID window)
    {
        _player.Click(button);
        _player.WaitUntil(() => WorldScreen.IfOpen(window) is null);
        _player.Wait(4);
    }

    protected void LeaveBy(string button)
    {
        _player.Click(button);
        _player.WaitForMode<GameMode.Field>();
    }

    /// <summary>The server's answer is lost, and the connection with it.</summary>
    protected void LeaveInVain(Action leave)
    {
        var offline = Interface.sender<IGameSender>();
        StagedServer.Take(new LostJourney());
        leave();
        _player.Wait(1);
        Interface.replace(offline);
        LostConnection.Lose(_player);
    }

    private sealed class LostJourney
    {
        public static void Req_MoveZone(
            int zone,
            MoveZoneType type,
            Action<Error_MoveZone, SubError_MoveZone, int>? moved,
            Action<HeroData>? loaded
        ) { }
    }
}
