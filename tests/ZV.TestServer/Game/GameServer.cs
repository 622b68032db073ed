/*
 * Plays the game server's side of the protocol for one client: handlers set on On read and change
 * Player, and reply through Send. AccountService registers heroes through Create and sets
 * LoginKey; Enter checks both before it makes a character the Player. Entering, reconnecting,
 * changing zone and starting a dungeon all end in PlaceHero, which sends the hero's data again.
 * The fields for the dungeon decide whether movement is recorded and whether a load report starts
 * the dungeon.
 */
using System.Security.Cryptography.X509Certificates;
using Shared;
using static ZV.TestServer.SampleDesign;

namespace ZV.TestServer;

/// <summary>Admits one hero and keeps what it owns. Whatever else happens in its world, a test makes happen.</summary>
public sealed partial class GameServer : MessageServer
{
    public const int HeroUnit = 1;

    private const int FirstCalendarYear = 1900;
    private const int StartingHealth = 700;
    /// <summary>
    /// Create pads or cuts the skills to this length: three skills give their IDs and five zeros,
    /// while ten give the first eight.
    /// </summary>
    private const int SkillSlots = 8;
    private const int ItemSlots = 6;

    private readonly Dictionary<long, Character> _characters = [];
    /// <summary>
    /// Zero while the hero is outside a dungeon, otherwise the dungeon that the client asked to
    /// enter. Entering the game and changing zone reset it; clearing the dungeon does not.
    /// </summary>
    private int _dungeon;
    private bool _hasDungeonStarted;

    public GameServer(X509Certificate2 certificate)
        : base(new(ShareConstants.GAME_PROTOCOL_VERSION), certificate)
    {
        // The stub has to exist before the Handle methods assign to it. Open comes last because it
        // attaches Send and On to a new host and starts to listen.
        On = new(Send);
        HandleSession();
        HandleDungeons();
        HandleCombat();
        HandleQuests();
        Open();
    }

    /// <summary>Call with <see cref="MessageServer.Client"/>.</summary>
    public GameProxy Send { get; } = new();

    /// <summary>Assign a handler to answer in another way.</summary>
    public GameStub On { get; }

    /// <summary>The one that entered last.</summary>
    public Character Player { get; private set; } = new(new());

    /// <summary>The date that the client is told.</summary>
    public Func<DateTimeOffset> Date { get; set; } = () => DateTimeOffset.UtcNow;

    /// <summary>What the contents service gave out, and entering must show.</summary>
    public int LoginKey { get; set; }

    public Character Create(SharedWeb.HeroData listed)
    {
        // Picks the learnable skills that belong to the hero's class, without those listed as a
        // RelaceID. A skill that has no row compares as null and drops out, and Except removes
        // duplicates as well.
        var skills = Rows.GetAllData_SkillLearnData()
            .Values.Select(row => row.SkillID)
            .Where(skill => Rows.GetData_Skill(skill)?.OwnerHero == listed.ZParamID)
            .Except(Rows.GetAllData_RelaceSkill().Values.Select(row => row.RelaceID))
            .ToList();
        // Entries joins the bytes of each look in pairs, so each list needs an even length. On a
        // little-endian machine the bytes 1, 0, 2, 0 become 1 and 2.
        var shape = listed.HeroShapeData;
        // Enter finds the character by this HIDX. Creating the same HIDX again replaces the entry,
        // but a Player who has already entered stays the old object.
        return _characters[listed.HIDX] = new(
            new()
            {
                HIDX = listed.HIDX,
                ZParamID = listed.ZParamID,
                HeroName = listed.HeroName,
                AllianceType = listed.AllianceType,
                FactionGroupType = listed.AllianceType,
                Level = listed.Level,
                HP = StartingHealth,
                LastZoneZParamID = listed.LastZoneZParamID,
                ChatState = (byte)ChatState.CHAT_STATE_NORMAL,
                SkillDataList = skills.ConvertAll(skill => new SkillData { ZParamID = skill, Level = 1 }),
                SkillQuickSlotZParamIDs = [.. skills.Concat(new int[SkillSlots]).Take(SkillSlots)],
                ItemQuickSlotZParamIDs = [.. new int[ItemSlots]],
                HeroShapeData = new()
                {
                    HIDX = listed.HIDX,
                    Face = Entries(shape.Face),
                    Body = Entries(shape.Body),
                    Makeup = Entries(shape.Makeup),
                },
            }
        )
        {
            Quest = Offer(listed.AllianceType == AccountService.FirstRealm ? "QM_A_0101001" : "QM_B_0101001"),
        };
    }

    /// <summary>Says why, and closes the connection.</summary>
    public void Expel(ClientExpelReason reason)
    {
        // The reason has to go out before the connection is closed, or there would be no one to
        // send it to.
        Send.Send_ExpelErrorCode(Client, Reliable, reason, "");
        Host.Expel(Client);
    }

    protected override void Attach(RmiHost host)
    {
        // Hear attaches the stub and also hooks it, which is how Pump learns that a message has
        // arrived.
        host.Attach(Send);
        Hear(On);
    }

    /// <summary>The web services carry each entry of a look as two bytes.</summary>
    private static List<short> Entries(List<byte> look) =>
        [.. look.Chunk(sizeof(short)).Select(pair => BitConverter.ToInt16(pair))];

    private void HandleSession()
    {
        On.Req_GetZParamVersion = (_, _) =>
            Send.Res_GetZParamVersion(Client, Reliable, Rows.major_version, Rows.minor_version, Rows.patch_version);
        On.Req_EnterGame = (_, _, _, heroIdx, _, _, loginKey) => Enter(heroIdx, loginKey);
        On.Send_ReConnectionRequest = (_, _, _) => PlaceHero();
        // Changing zone also leaves the dungeon and puts the position back to its default. The
        // answer goes out before the hero is placed.
        On.Req_MoveZone = (_, _, zone, _) =>
        {
            (Player.Hero.LastZoneZParamID, Player.Position, _dungeon) = (zone, default, 0);
            return Send.Res_MoveZone(Client, Reliable, Error_MoveZone.SUCCESS, default, HeroUnit) && PlaceHero();
        };
        On.Req_TimeKey = (_, _, time) => Send.Res_TimeKey(Client, Reliable, (uint)Host.Milliseconds, time);
        On.Req_CostDatas = (_, _) => Send.Res_CostDatas(Client, Reliable, [Player.Purse, Character.BagSize]);
        On.Req_GetRemainTimeFromDailyResetTime = (_, _) => TellTime(Date());
        On.Req_ItemListInInventory = (_, _) => Send.Res_ItemListInInventory(Client, Reliable, Player.Bag);
        // The assignment is also the argument: the slots are stored on the hero and echoed to the
        // client in one step.
        On.Req_ChangeSkillQuickSlot = (_, _, skills) =>
            Send.Res_ChangeSkillQuickSlot(Client, Reliable, Player.Hero.SkillQuickSlotZParamIDs = skills);
        On.Req_ChangeItemQuickSlot = (_, _, items) =>
            Send.Res_ChangeItemQuickSlot(Client, Reliable, Player.Hero.ItemQuickSlotZParamIDs = items);
        On.Sync_HeroSyncData_MoveStop = (_, _, _, _, _, stop) =>
        {
            // Stops inside a dungeon are not recorded, so Position keeps the last place outside
            // it. The height is always stored as zero.
            if (_dungeon == 0)
                Player.Position = new(stop.X, 0, stop.Z);
            return true;
        };
    }

    private void HandleDungeons()
    {
        // Clearing the flag lets the next load report start this dungeon, even if the same one was
        // played before.
        On.Req_EnterSingleGame = (_, _, dungeon, clearCount) =>
        {
            (_dungeon, _hasDungeonStarted) = (dungeon, false);
            Send.Res_EnterSingleGame(Client, Reliable, ErrorResult.SUCCESS, dungeon, [], clearCount);
            Send.Send_EnterSingleGame(Client, Reliable, "", 0, dungeon, 0, Player.Hero.HIDX, HeroUnit);
            return PlaceHero();
        };
        // The flag takes the result of the send, so if that returns false, the next load report
        // tries again.
        On.Send_LoadCompleted = (_, _) =>
        {
            // The client reports again after a reconnection.
            if (_dungeon != 0 && !_hasDungeonStarted)
                _hasDungeonStarted = Send.Send_StartSingleGame(Client, Reliable, _dungeon);
            return true;
        };
        On.Req_ClearSingleGame = (_, _, dungeon, _, _) =>
            Send.Res_ClearSingleGame(
                Client,
                Reliable,
                new()
                {
                    ClearType = (byte)GameClearType.GCT_Cleared,
                    DungeonZParamID = dungeon,
                    ExpLevelData = new() { ObjectIdx = HeroUnit, HeroLevel = Player.Hero.Level },
                }
            );
        // The client names the posts it wants filled, and NewMonster makes one monster for each,
        // in the same order.
        On.Send_MonListSingleGame = (_, _, wanted) =>
            Send.Send_EnterSector_MonsterList(
                Client,
                Reliable,
                wanted.listMonSingleGame.ConvertAll(post =>
                    NewMonster(post.monsterZParamID, post.pos, post.ExtDataIndexInDungeon)
                )
            );
    }

    /// <summary>
    /// Needs both the current login key and a hero that Create has registered. A refusal changes
    /// neither Player nor the dungeon nor the monsters.
    /// </summary>
    private bool Enter(long heroIdx, int loginKey)
    {
        if (loginKey != LoginKey || !_characters.TryGetValue(heroIdx, out var character))
            return Send.Res_EnterGame(Client, Reliable, ErrorResult.FAILED, 0);

        (Player, _dungeon) = (character, 0);
        Monsters.Clear();
        return Send.Res_EnterGame(Client, Reliable, ErrorResult.SUCCESS, HeroUnit) && PlaceHero();
    }

    private bool PlaceHero() => Send.Send_ServerLoadComplete(Client, Reliable, Player.Hero, Guid.Empty);

    /// <summary>
    /// Months count from zero and years from 1900, so March 2024 goes out as 2 and 124. The
    /// remaining time is a full day of 86400 seconds, whatever the hour.
    /// </summary>
    private bool TellTime(DateTimeOffset now) =>
        Send.Res_GetRemainTimeFromDailyResetTime(
            Client,
            Reliable,
            (int)TimeSpan.SecondsPerDay,
            (int)now.ToUnixTimeSeconds(),
            now.Second,
            now.Minute,
            now.Hour,
            now.Day,
            now.Month - 1,
            now.Year - FirstCalendarYear
        );
}
