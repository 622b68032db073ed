/*
 * Shows the enchant level chosen in the list and lets the guild master buy the next one.
 * _SelectEnchant, hooked to the page's static callback, keeps the item and draws either its
 * activated state or its price. A click leads through Activate, which asks for confirmation, to
 * Buy, which checks the level and the points before it calls the callback given to Init.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The chosen level of an enchant.</summary>
public sealed class WigGuildActiveEnchantInfoView : GuildTreeDetails
{
    private WigGuildActiveEnchant.GuildActiveEnchantItemInfo? cur_new_enchantItemInfo;
    private Action<int>? _onClickActiveCallback;

    public void Init(Action<int>? onClickActiveCallback) => _onClickActiveCallback = onClickActiveCallback;

    protected override void Activate()
    {
        if (_onClickActiveCallback is null || cur_new_enchantItemInfo is not { } info)
            return;

        var name = TextInfo.GuildActiveEnchant.Name.Of(info.data_guildActiveEnchant.Id);
        // A level that was reached before gets the rollback question, which names both the enchant
        // now in force and the chosen one; any other level gets the plain purchase question.
        var question = info is { isLifted: true, Held: { } held }
            ? T_POPUP_GUILD_ACTIVE_ENCHANT_ROLLBACK_DESC_01.Text(
                TextInfo.GuildActiveEnchant.Name.Of(held.CurGAEnchantZParamID),
                name
            )
            : T_POPUP_GUILD_ACTIVE_ENCHANT_SHOP_DESC_01.Text(name);
        Prompts.Ask(T_COMMON_NOTICE, question, () => Buy(info));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WigGuildActiveEnchant.SelectEnchantCallback = _SelectEnchant;
    }

    // The request names only a type, so it cannot ask for a level that was reached before.
    private void Buy(WigGuildActiveEnchant.GuildActiveEnchantItemInfo info)
    {
        // Meant: a level costs the same whichever kind it is of, so any kind's row will do.
        var next = Design
            .GetAllData_GuildActiveEnchant()
            .Values.FirstOrDefault(row => row.EnchantLevel == info.HighestLevel + 1);
        // With highest level 3 the row sought is one of level 4. When no row has that level there
        // is nothing further to buy, and no request is sent.
        if (info.isLifted || next is null)
            return;
        // Points equal to the cost are enough, which agrees with the comparison that
        // _SelectEnchant uses for the price.
        if (MyGuild.GuildActivePoint < ServicePrices.PointsFor(next))
            Prompts.Tell(T_SYSTEM_MESSAGE_GUILD_ACTIVE_ENCHANT_IMPOSSIBLE_01);
        else
            _onClickActiveCallback?.Invoke((int)info.type);
    }

    private void _SelectEnchant(WigGuildActiveEnchant.GuildActiveEnchantItemInfo info)
    {
        cur_new_enchantItemInfo = info;
        var row = info.data_guildActiveEnchant;
        Describe(
            row.IconName,
            TextInfo.GuildActiveEnchant.Name.Of(row.Id),
            TextInfo.GuildActiveEnchant.EffectDesc.Of(row.Id),
            TextInfo.GuildActiveEnchant.Desc.Of(row.Id)
        );
        var cost = ServicePrices.PointsFor(row);
        // Levels have to be taken in order. With highest level 3, level 4 can be bought and level
        // 5 cannot; without a held record only level 1 can.
        var canBuy = info.Level == 1 || info.isLifted || (info.Held is not null && info.Level == info.HighestLevel + 1);
        // An activated level shows the current level in place of a price. It takes clicks only if
        // it lies below the current level and its row has RollBack set to 1.
        if (info.isActivated)
            ShowActivated(
                T_GUILD_SHOP_LEVEL.Text(info.CurrentLevel),
                info.Level < info.CurrentLevel && row.RollBack == 1
            );
        else
            ShowPrice(
                Formats.Price(cost, cost <= MyGuild.GuildActivePoint),
                canBuy && Me.GuildContainer.IsGuildMaster,
                Me.GuildContainer.IsGuildMaster ? T_REFUSED_STEP_BEFORE : T_REFUSED_MASTER_ONLY
            );
        _lblLevel.Text = $"Lv.{info.Level}";
    }
}
