using Shared;

namespace ZV.UI;

public partial class DungeonResult
{
    public enum DisplayType
    {
        Clear,
        Result,
        Fail,
    }

    /// <summary>What a result screen shows of a run.</summary>
    public sealed class Data
    {
        public DisplayType DisplayType;
        public int DungeonID;

        /// <summary>In milliseconds.</summary>
        public int PlayTime;

        /// <summary>The experience within <see cref="CurrentLv"/> before the gain.</summary>
        public int StartExp;

        /// <summary>The span of <see cref="CurrentLv"/>.</summary>
        public int BoundExp;
        public int GainExp;
        public int GainBeyondExp;
        public int GainGold;
        public int GainTowerPoint;
        public int GainEther;
        public int CurrentLv;
        public int CurrentAwakenLv;
        public string HeroName = "";
        public ClearRankType Rank;
        public List<CostSet> GainRewardList = [];

        /// <summary>The stacks gained; <see cref="ResultItemList"/> has the totals.</summary>
        public List<ItemData> GainItemList = [];
        public List<ItemData> ResultItemList = [];
        public int CurrentRemainCurrency;
        public string EnterCurrencyIconName = "";
        public bool NewRecord;
        public bool IsTimeOver;
        public bool IsFullThirdCurrency;
        public bool IsPreMaxLevel;
    }
}
