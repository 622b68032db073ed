using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>
/// A dungeon that the server runs for a party: keeps what was gained and where the hero stood at the end.
/// </summary>
public abstract class PartyDungeon(Type type, string logName) : MarkingMode(type)
{
    private readonly List<ItemData> _itemGainAtDungeon_total = [];
    private readonly List<ItemData> _itemGainAtDungeon_diff = [];
    private int _goldGainAtDungeon;
    private int _goldGainAatDungeonFinish;

    public int EnterPriviousLevel { get; set; }
    public int WhenEndGameLevel { get; private set; }
    public int WhenEndGameAwakenLevel { get; private set; }
    public int WhenEndGameStartExp { get; private set; }
    public int WhenEndGameBoundExp { get; private set; }

    /// <summary>What was won by fighting, where the result has to add it to what the run pays.</summary>
    public (int Gold, int Exp, int BeyondExp) Spoils { get; set; }

    public abstract bool IsGameEnd();

    public abstract bool IsPartyMember(long heroIdx);

    public List<ItemData> GetItems_Total() => _itemGainAtDungeon_total;

    public List<ItemData> GetItems_Diff() => _itemGainAtDungeon_diff;

    public int GetGold() => _goldGainAtDungeon;

    public int GetGainGoldAtDungeonFinish() => _goldGainAatDungeonFinish;

    public void AddGainGold(int gold) => _goldGainAtDungeon += gold;

    public void AddGainGoldAtDungeonFinish(int gold) => _goldGainAatDungeonFinish += gold;

    /// <summary>Notes drops, which carry full stacks, before they go into the bag.</summary>
    public void AddDropGainItem(List<ItemData> items)
    {
        foreach (var drop in items)
        {
            var known = _itemGainAtDungeon_total.FindIndex(item => item.ZParamID == drop.ZParamID);
            if (known < 0)
            {
                _itemGainAtDungeon_total.Add(drop);
                _itemGainAtDungeon_diff.Add(drop.AsGain(drop.GainOverBag()));
                continue;
            }

            if (_itemGainAtDungeon_diff.Find(item => item.ZParamID == drop.ZParamID) is { } gained)
                gained.ItemStack += drop.GainOverBag();
            else
                Logger.error(logName + " 획득아이템 Total 엔 있는데 Diff 에 없다고????~~~~!!! {0}", drop.ZParamID);
            _itemGainAtDungeon_total[known] = drop;
        }
    }

    /// <summary>Notes where the result screen's experience bar starts.</summary>
    public void SetEndExp()
    {
        if (MyHero is not { } hero)
            return;

        (WhenEndGameLevel, WhenEndGameAwakenLevel) = (hero.getLevel(), Me.AwakenData.AwakenLevel);
        (WhenEndGameStartExp, WhenEndGameBoundExp) = Logic.LevelProgress.At(
            WhenEndGameLevel,
            hero.getExp(),
            hero.getBeyondExp(),
            Me.AwakenData.AwakenExp
        );
    }

    public override void prepare()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        MessageCenter.Instance.Remove<Message_HeroLevelUp>(_heroLevelChanged);
        MessageCenter.Instance.Add<Message_HeroLevelUp>(_heroLevelChanged);
    }

    /// <summary>The mode lives on when its zone is entered again after a reconnect.</summary>
    public sealed override void clear()
    {
        if (Here is { AutoReconnEnterZone: true })
            return;

        MessageCenter.Instance?.Remove<Message_HeroLevelUp>(_heroLevelChanged);
        WorldScreen.Minimap?.ResetMinimapObject();
        Logic.GameModeCommon.resetSkillChargeCount();
        _itemGainAtDungeon_total.Clear();
        _itemGainAtDungeon_diff.Clear();
        _goldGainAtDungeon = _goldGainAatDungeonFinish = 0;
        Spoils = default;
        WhenEndGameLevel = WhenEndGameAwakenLevel = WhenEndGameStartExp = WhenEndGameBoundExp = 0;
        Forget();
    }

    /// <summary>Drops what the kind of dungeon keeps of a run.</summary>
    protected abstract void Forget();

    private void _heroLevelChanged(object? sender, Message_HeroLevelUp message) =>
        EnterPriviousLevel = message.HeroLevel;
}
