using System.Numerics;
using Shared;
using ZV.Network;
using Faction = ZParam3.ZParamData_Ziv.FactionGroupType;

namespace ZV.Scenarios;

/// <summary>Plays the server of a match between players. The player's hero fights for Verere.</summary>
public abstract class PvpScenario : Scenario
{
    protected const int Ally = 501;
    protected const int Enemy = 502;
    private const float LoadingPatience = 60;
    private const byte Alive = 1;

    private Player _player = null!;

    protected static Account Me => Account.Instance;
    protected static long MyIdx => Me.CurrentHeroData.HIDX;
    protected static int MyUnit => Me.CurrentUnitIdx;
    protected static bool HasControl => HeroController.Instance.isEnabled();
    protected GameReceiver Server => _player.Receiver;

    protected sealed override void Play(Player player)
    {
        _player = player;
        player.StartInField();
        Fight(player);
    }

    protected abstract void Fight(Player player);

    protected static Unit UnitOf(int unitIdx) => UnitManager.Instance.getUnit(unitIdx).get();

    protected static HeroSimpleData2 Entry(long heroIdx) =>
        new()
        {
            HIDX = heroIdx,
            ZParamID = (int)_ID_Hero.H_Warrior,
            HeroName = $"Hero{heroIdx}",
            Level = 10,
        };

    protected static T Place<T>(int index, string row)
        where T : Gimmick
    {
        var markup = $"""<{typeof(T).Name} name="@{index}_test" pos="{index * 6} 0 6" gimmickID="{row}"/>""";
        var gimmick = Markup.Parse(markup).Instantiate().GetComponent<T>()!;
        gimmick.Register();
        return gimmick;
    }

    /// <summary>Expects this line in the feed, and forgets the feed.</summary>
    protected static void Heard(_ID_TextTable text, params object[] arguments)
    {
        var feed = ChatManager.Instance.GetListChatDataInfo(ChatMsgType.SYSTEM)!;
        Assert.Contains(StringTable.GetString(text, arguments), feed.Select(line => line.srcMessage));
        feed.Clear();
    }

    /// <summary>Follows an entry notice with the server's word that the hero is loaded.</summary>
    protected T Arrive<T>()
        where T : GameMode.Base
    {
        var left = World.Instance.getGameMode();
        Loading.Instance.Show(
            Loading.Type.Normal,
            true,
            new UI.NormalLoadingData { DestinationMapID = (int)_ID_Map.WM_Arena }
        );
        Server.Send_ServerLoadComplete(Me.CurrentHeroData, Guid.Empty);
        _player.WaitUntil(
            () =>
                World.Instance.getGameMode() is T mode
                && mode != left
                && World.Instance.NowPlaying
                && !_player.IsLoading,
            LoadingPatience
        );
        return World.Instance.getGameMode<T>()!;
    }

    /// <summary>Brings in a hero whose hero index is its unit index.</summary>
    protected void Meet(int idx, AllianceType realm)
    {
        var place = MainHero.Unit!.getPosition() + new Vector3(idx % 2 * 4 - 2, 0, 4);
        Server.Send_EnterSector_HeroList([
            new()
            {
                UnitIdx = idx,
                HeroIDX = idx,
                Name = $"Hero{idx}",
                ZParamID = (int)_ID_Hero.H_Warrior,
                Level = 10,
                HP = 100,
                state = Alive,
                AllianceType = (byte)realm,
                FactionGroupType = (byte)(realm == AllianceType.Verere ? Faction.FGT_PC_1 : Faction.FGT_PC_2),
                PosX = place.X,
                PosZ = place.Z,
            },
        ]);
        _player.WaitUntil(() => UnitManager.Instance.getUnit(idx).InWorld()?.isLoadCompleted() == true);
    }

    /// <summary>The rules are under test here, so a mode may complain of these widgets and of nothing else.</summary>
    protected void AllowMissing(params string[] complaints) =>
        Assert.All(_player.TakeErrors(), error => Assert.Contains(complaints, error.Contains));
}
