namespace ZV;

/// <summary>The rows that say what a group of rewards, a box or a monster may give.</summary>
internal static class RewardRows
{
    extension(Data_RewardGroupInfo row)
    {
        /// <summary>The row's weight, or its chance, for the class that is played.</summary>
        public int WeightForMe =>
            Me.CurrentHeroID switch
            {
                _ID_Hero.H_Assassin => row.AssassinProp,
                _ID_Hero.H_Mage => row.MageProp,
                _ID_Hero.H_Gunslinger => row.GunslingerProp,
                _ => row.WarriorProp,
            };

        public bool SuitsMyClass => row.WeightForMe != 0;

        public string? Icon =>
            (CostType)row.RewardType == CostType.CT_Item
                ? Design.GetData_Item(row.RewardParam)?.IconName
                : CurrencyContainer.GetCostTypeInfo((CostType)row.RewardType, row.RewardParam)?.Icon;
    }

    public static IEnumerable<Data_RewardGroupInfo> Of(int group) =>
        Design.GetAllData_RewardGroupInfo().Values.Where(row => row.Group == group);

    public static Data_RewardGroupInfo? FirstOf(int group) => Of(group).FirstOrDefault();
}
