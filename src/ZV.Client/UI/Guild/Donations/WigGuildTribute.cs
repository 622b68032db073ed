using Shared;

namespace ZV.UI;

/// <summary>The tribute tab: the guild's pool, and the panel for giving items that lies over it.</summary>
public sealed class WigGuildTribute : GuildPage
{
    private WigGuildTributeState _wigGuildTributeState = null!;
    private WigGuildTributeDonation _wigGuildTributeDonation = null!;

    public static Data_TributePoint TermsOf(CostType kind) => Design.GetData_TributePoint((int)kind) ?? new();

    public static int GivenToday(TributeCostType kind) =>
        Me.GuildContainer.GuildTributeDonationCountList.Find(given => given.CostType == (byte)kind)?.Count ?? 0;

    public override void Init()
    {
        this.SetShown(true);
        Leave();
        Logic.Guild.Req_GuildTributeInfo(_wigGuildTributeState.Init);
    }

    public override void Leave()
    {
        if (_wigGuildTributeDonation.IsOpen())
            _wigGuildTributeDonation.Close();
    }

    /// <summary>Counts what the player owns by now, in the panel for giving too if it is open.</summary>
    public void RefreshBag()
    {
        _wigGuildTributeState.RefreshButtons();
        if (_wigGuildTributeDonation.IsOpen())
            _wigGuildTributeDonation.RefreshInvenInfos();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigGuildTributeState.SetTributeDonationOpenCallback(_wigGuildTributeDonation.OpenTributeDonation);
        _wigGuildTributeDonation.SetRefreshTributeStateCallback(_wigGuildTributeState.Init);
    }
}
