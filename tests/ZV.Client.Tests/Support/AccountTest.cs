namespace ZV.Tests;

/// <summary>A client whose level-10 Verere warrior has just entered the world, with every container empty.</summary>
public abstract class AccountTest : ClientTest
{
    protected const long HeroIdx = 77;

    /// <param name="design">Rows to add to the sample's, or to replace.</param>
    protected AccountTest(string? design = null)
        : base(design)
    {
        Account._createSingleton();
        ContentsVersionController._createSingleton();
        ContentsHideInfo._createSingleton();
        Me.CurrentAlliance = AllianceType.Verere;
        Me.CurrentHeroID = _ID_Hero.H_Warrior;
        Me.CurrentHeroData = new()
        {
            HIDX = HeroIdx,
            ZParamID = (int)_ID_Hero.H_Warrior,
            Level = 10,
        };
        Me.CurrentHeroList = [];
        Me.prepareContainers(reconnectionProcess: false);
    }

    protected static void Give(CurrencyType type, int amount) =>
        Me.CurrencyContainer.SetCurrency(type, amount, _ID_XRL_Action_ID.XRL_ACTION_NONE, 0);

    protected static (_ID_StatInfo, int)[] Stats(Dictionary<_ID_StatInfo, int> sums) =>
        [.. sums.Select(sum => (sum.Key, sum.Value))];
}
