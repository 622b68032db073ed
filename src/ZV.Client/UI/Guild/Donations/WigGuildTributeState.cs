/*
 * Shows how full the guild's tribute pool is, ranks the donors and starts gifts of diamonds, gold
 * or items. Init draws from Me.GuildContainer, so it has to run again whenever new tribute data
 * arrives. Diamonds and gold go through Ask, which sends the gift and then requests the tribute
 * info with Init as its callback. Items are left to the callback set through
 * SetTributeDonationOpenCallback.
 */
using Shared;

namespace ZV.UI;

/// <summary>The guild's tribute points, who gave them, and the three ways to give more.</summary>
public sealed class WigGuildTributeState : Widget
{
    private ProgressBar _tributePointSlider = null!;
    private Label _tributeEntirePoint = null!;
    private Label _requiredDia = null!;
    private Label _requiredGold = null!;
    private SceneObject _diaDonationButton = null!;
    private SceneObject _goldDonationButton = null!;
    private SceneObject _itemDonationButton = null!;
    private UIReuseGrid _tributePointRankGrid = null!;
    private Action? _openTributeDonationCallback;

    /// <summary>
    /// Points the pool can still take; zero or less means it is full.
    /// </summary>
    private static int Room => SharedConstants.GUILD_TRIBUTE_POINT_MAX - Me.GuildContainer.GuildTributePoint;
    private static Data_TributePoint Dia => WigGuildTribute.TermsOf(CostType.CT_Dia);
    private static Data_TributePoint Gold => WigGuildTribute.TermsOf(CostType.CT_Gold);

    public void SetTributeDonationOpenCallback(Action? callback) => _openTributeDonationCallback = callback;

    public void Init()
    {
        if (!Me.GuildContainer.HasGuild)
        {
            Logger.error("길드 데이터가 초기화 되지 않았습니다!!");
            return;
        }
        // The cast forces a fractional division: 250 of 1000 gives 0.25, where whole numbers would
        // give 0.
        _tributePointSlider.Value =
            Me.GuildContainer.GuildTributePoint / (float)SharedConstants.GUILD_TRIBUTE_POINT_MAX;
        _tributeEntirePoint.Text = Formats.OutOf(
            Me.GuildContainer.GuildTributePoint,
            SharedConstants.GUILD_TRIBUTE_POINT_MAX
        );
        (_requiredDia.Text, _requiredGold.Text) = (
            $"x {Formats.Grouped(ServicePrices.GiftFor(Dia))}",
            $"x {Formats.Grouped(ServicePrices.GiftFor(Gold))}"
        );
        // Negating the points puts the largest donor first; the guild container's own list is
        // reordered.
        Me.GuildContainer.GuildTributeDonationInfo.SortBy(donor => -donor.DonationPoint);
        _tributePointRankGrid.SetItems(
            Me.GuildContainer.GuildTributeDonationInfo.Select(donor => new GuildTributeRankCellData
            {
                GuildMemberName = donor.Name,
                GuildTributePoint = donor.DonationPoint,
            })
        );
        RefreshButtons();
    }

    /// <summary>
    /// Compares prices with what is owned now, so it must run again when the holdings change. The
    /// conditions for giving items are tested in GiveItems instead.
    /// </summary>
    public void RefreshButtons()
    {
        _diaDonationButton.SetUsable(
            Holdings.Of(CurrencyType.Dia) >= ServicePrices.GiftFor(Dia),
            ButtonFace.Accent,
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );
        _goldDonationButton.SetUsable(
            Holdings.Gold >= ServicePrices.GiftFor(Gold),
            ButtonFace.Accent,
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _diaDonationButton.OnTap(() =>
            Ask(
                TributeCostType.Dia,
                Dia,
                T_POPUP_GUILD_TRIBUTE_DIA_DONATION.Text(ServicePrices.GiftFor(Dia), Dia.TributePointValue)
            )
        );
        _goldDonationButton.OnTap(GiveGold);
        _itemDonationButton.OnTap(GiveItems);
    }

    /// <summary>
    /// Tells the player that the pool is full as well as answering, so a caller that gets true has
    /// only to stop.
    /// </summary>
    private static bool RefusesWhenFull()
    {
        if (Room <= 0)
            Prompts.Notice(T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT_02);
        return Room <= 0;
    }

    private void GiveGold()
    {
        // Tested before Ask looks at the pool, so that only one notice appears; with a limit of 3,
        // a count of 2 passes and 3 is refused.
        var given = WigGuildTribute.GivenToday(TributeCostType.Gold);
        if (given >= Gold.DailyLimit)
            Prompts.Notice(T_POPUP_GUILD_TRIBUTE_GOLD_DAILY_LIMIT);
        else
            Ask(
                TributeCostType.Gold,
                Gold,
                T_POPUP_GUILD_TRIBUTE_GOLD_DANATION.Text(
                    Formats.Grouped(ServicePrices.GiftFor(Gold)),
                    Gold.TributePointValue,
                    given,
                    Gold.DailyLimit
                )
            );
    }

    private void GiveItems()
    {
        if (WigGuildTribute.GivenToday(TributeCostType.Item) >= WigGuildTribute.TermsOf(CostType.CT_Item).DailyLimit)
            Prompts.Notice(T_POPUP_GUILD_TRIBUTE_ITEM_DAILY_LIMIT);
        else if (!RefusesWhenFull())
            _openTributeDonationCallback?.Invoke();
    }

    private void Ask(TributeCostType kind, Data_TributePoint terms, string question)
    {
        if (RefusesWhenFull())
            return;

        // A gift larger than the room left swaps the question for a warning: 100 points with room
        // for 40 warn, with room for 100 they ask as usual. The list of items is empty because
        // diamonds and gold carry none.
        Prompts.Ask(
            T_MB_TITLE_NOTICE,
            terms.TributePointValue > Room ? T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT.Text() : question,
            () => Logic.Guild.Req_GuildTributeDonationPoint(kind, [], () => Logic.Guild.Req_GuildTributeInfo(Init))
        );
    }
}
