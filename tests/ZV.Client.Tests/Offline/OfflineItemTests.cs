using Shared;
using ZV.Network;
using ZV.UI;
using AgentType = ZParam3.ZParamData_Ziv.AgentType;

namespace ZV.Tests;

public sealed class OfflineItemTests : OfflineTest
{
    private const string Sword = "Equip_Warrior_set01_weapon03";
    private const string Potion = "Consume_Potion_1";

    private static Mailbox Mail => HeroJournal.Current.Mail;

    [Fact]
    public void EnchantingKeepsTheWholeItemAndNeedsItsStones()
    {
        var sword = Own(Sword);
        sword.DBData.IsEquipped = true;
        sword.OptionList.Add(new() { ZParamID = 4, Ratio = 77 });
        List<ItemData> changed = [];
        Server.ReqEnchnatItem(sword.Idx, 1, (_, items, _) => changed = items);
        Await();
        Assert.Empty(changed);

        OwnStonesFor(sword, 99);
        changed = Ask<List<ItemData>>(done => Server.ReqEnchnatItem(sword.Idx, 1, (_, items, _) => done(items)));
        Assert.Equal(
            (1, true, 77),
            (changed[0].EnchantLevel, changed[0].IsEquipped, changed[0].itemOptionDataList[^1].Ratio)
        );
        Assert.InRange(changed[1].ItemStack, 1, 98);
    }

    [Fact]
    public void TheFinestPiecesGainSocketsWithTheirEnchantment()
    {
        var sword = Own("Equip_Warrior_set01_weapon07");
        sword.DBData.EnchantLevel = 9;
        Give(CurrencyType.Gold, 9_999_999);
        OwnStonesFor(sword, 999);
        var enchanted = Ask<ItemData>(done => Server.ReqEnchnatItem(sword.Idx, 4, (_, items, _) => done(items[0])));

        Assert.Equal(enchanted.EnchantLevel > 9 ? 1 : 0, enchanted.ExtraSocketCount);
    }

    [Fact]
    public void APlusLevelRaisesTheRandomBonusesAndAFailureTheNextChance()
    {
        Give(CurrencyType.Gold, 99_999_999);
        Own("Material_PlusScroll_Arm", 99);
        Own("Material_enchant_stone_H_Arm", 99);
        var helm = Own("Equip_Warrior_set01_head06_Plus");
        helm.DBData.ExtraLevel = 1;
        helm.DBData.itemOptionDataList = [new() { ZParamID = Id("Option_2_DefenceAdd"), Ratio = 5000 }];
        var tries = Enumerable
            .Range(0, 50)
            .Select(_ => Ask<ItemData>(done => Server.Req_EnchantPlusItem(helm.Idx, (_, items, _) => done(items[0]))))
            .ToLookup(record => record.ExtraLevel);

        Assert.Equal(8, helm.GetBonusStatInfoList()[0]._value);
        Assert.NotEmpty(tries[2]);
        Assert.All(tries[2], record => Assert.Equal(12, new Item(record).GetBonusStatInfoList()[0]._value));
        Assert.NotEmpty(tries[1]);
        Assert.All(
            tries[1],
            record => Assert.EndsWith("(+10%)", WigItemEnchantPlus.ChanceText(5000, record.ExtraEnchantPoint))
        );
    }

    [Theory]
    [InlineData("Attack", "Critical", "CriticalAttack")]
    [InlineData("BossAttack", "Critical", "CriticalAttack")]
    public void OldAndNewBonusesOfAPromotedPieceHaveWhatItsPlusLevelAdds(params string[] old)
    {
        Give(CurrencyType.Gold, 9_999_999);
        Own("Material_GradeStone_3_Wea", 99);
        var sword = Own("Equip_Warrior_set01_weapon07");
        sword.DBData.ExtraLevel = 3;
        sword.DBData.itemOptionDataList =
        [
            // The least attack, and 51 for the Plus level.
            .. old.Select(name => new ItemOptionData { ZParamID = Id($"Option_1_{name}Add"), Ratio = 30_001 }),
        ];
        Server.ReqPromotionItem(sword.Idx);
        Await();

        var promoted = Holdings.Bag.GetItemByIdx(sword.Idx)!;
        Assert.Equal(8, promoted.Data.Grade);
        Assert.InRange(promoted.GetBonusStatInfoList().Single(bonus => bonus._type == STAT_AttackAdd)._value, 75, 92);
    }

    [Fact]
    public void ImmortalBloodAndPassiveCardsCanBeDrawnAnew()
    {
        Give(CurrencyType.Gold, 99_999_999);
        foreach (
            var material in new[]
            {
                "Material_DragonScale",
                "Material_BloodStone",
                "Material_Essence_Boss",
                "Material_PassiveMagicCard",
            }
        )
            Own(material, 90);
        var (ring, blood) = (Own("Equip_ring07"), Own("Material_Immortal_Acc_1"));
        var skills = Draw(done =>
            Server.Req_MakeUniqueItem(ring.Idx, blood.Idx, (items, _) => done(items[0].OptionSkillDataList[0].ZParamID))
        );
        var (sword, fire) = (Own("Equip_Warrior_set01_weapon07"), Own("Material_Immortal_Wea_1"));
        var burns = Draw(done =>
            Server.Req_ChangeUniqueItemOption(
                sword.Idx,
                fire.Idx,
                (items, _) => done(items[0].OptionSkillDataList[0].EffectValues[0])
            )
        );
        var attack = Draw(done => Server.Req_PassiveCardActivation(1, 1, (cards, _, _) => done(cards[0].Value1)));

        Assert.InRange(skills.Count, 2, 4);
        Assert.InRange(burns.Count, 2, 30);
        Assert.InRange(attack.Count, 2, 5);

        HashSet<int> Draw(Action<Action<int>> request) => [.. Enumerable.Range(0, 30).Select(_ => Ask(request))];
    }

    [Fact]
    public void ImmortalBloodStrengthensTheBlowsOfItsSkill()
    {
        var ring = Own("Equip_ring07").DBData;
        ring.OptionSkillDataList =
        [
            new()
            {
                ZParamID = (int)_ID_Skill.SKILL_Smash,
                elememtal = (byte)ZParamData_Ziv.ElementalDamageType.EDT_Fire,
                Prop = DesignUnits.Whole,
                EffectValues = [200_000],
            },
        ];
        MyHeroData.EquippedItemList = [ring];

        Assert.Equal((120, 4), BlowOf(_ID_Skill.SKILL_Smash));
        Assert.Equal((100, 0), BlowOf(_ID_Skill.SKILL_RuptureBash));

        static (int, int) BlowOf(_ID_Skill skill)
        {
            SkillEffectResult blow = new()
            {
                EffectType = ZParamData_Ziv.SkillEffectType.SET_DamageHP,
                EffectValue = 100,
            };
            GameSender_Internal.StirImmortalBlood(skill, [blow]);
            return (blow.EffectValue, blow.ElementalType);
        }
    }

    [Fact]
    public void DecomposingOverwritesNoOtherItem()
    {
        var swords = Enumerable.Range(0, 12).Select(_ => Own(Sword)).ToList();
        Bag.UpdateItems(Ask<List<ItemData>>(done => Server.ReqDecomposeItem([swords[0].Idx], done)));

        Assert.Equal((11, 12), (Bag.GetAllItemByZParam(Id(Sword)).Count, Bag.haveAllItemList.Count));
    }

    [Fact]
    public void ALargeSalePaysForEveryPart()
    {
        for (var sale = 0; sale < 2; sale++)
        {
            var swords = Enumerable.Range(0, 25).Select(_ => Own(Sword)).ToList();
            var expected = Holdings.Gold + swords.Sum(sword => ItemHelper.SaleValueOf(sword.Data));
            Logic.Items.RequestMultiSellItem(swords.ConvertAll(sword => sword.Idx), 0);
            Await();
            Assert.Equal((expected, 0), (Holdings.Gold, Bag.GetHaveItemCount()));
        }
    }

    [Fact]
    public void WhatIsCombinedOrExchangedJoinsItsKind()
    {
        foreach (
            var material in new[]
            {
                "Ride_Element_Spark",
                "Ride_Element_Pebble",
                "Ride_Element_Breeze",
                "Ride_Piece_01",
            }
        )
            Own(material, 90);
        for (var time = 0; time < 2; time++)
        {
            Bag.UpdateItems(
                Ask<List<ItemData>>(done =>
                    Server.ReqGradeUpRideElement(Id("Ride_Element_Storm"), 1, (items, _) => done(items))
                )
            );
            Bag.UpdateItems(
                Ask<List<ItemData>>(done =>
                    Server.Req_ExchangedPieceItem(
                        Id("Ride_Piece_01"),
                        Id("Ride_Piece_06"),
                        1,
                        (_, items, _) => done(items)
                    )
                )
            );
        }
        Assert.Equal(2, Assert.Single(Bag.GetAllItemByZParam(Id("Ride_Element_Storm"))).ItemStack);
        Assert.Equal(2, Assert.Single(Bag.GetAllItemByZParam(Id("Ride_Piece_06"))).ItemStack);
    }

    [Fact]
    public void WhatComesInFillsEveryStackOfItsKind()
    {
        Own(Potion, 990);
        Own(Potion, 2);
        Server.ReqReceiveMail(Mail.Post(lasting: false, Lot(Potion, 20)).MailIdx, () => { });

        Assert.Equal([999, 13], Bag.GetAllItemByZParam(Id(Potion)).Select(stack => stack.ItemStack));
    }

    [Fact]
    public void ASecondJewelDoesNotVanishIntoTheOneThatIsSet()
    {
        const string Ruby = "Jewellery_Quadrangle_02";
        var (sword, ruby) = (Own(Sword), Own(Ruby));
        Bag.UpdateItems(
            Ask<List<ItemData>>(done => Server.ReqJewelInsertSocket(sword.Idx, 1, ruby.Idx, (_, items) => done(items)))
        );
        for (var time = 0; time < 2; time++)
            Server.ReqReceiveMail(Mail.Post(lasting: false, Lot(Ruby, 1)).MailIdx, () => { });

        Assert.Equal(
            [(true, 1), (false, 2)],
            Bag.GetAllItemByZParam(Id(Ruby)).Select(jewel => (jewel.IsEquipped(), jewel.ItemStack))
        );
    }

    [Fact]
    public void LooseJewelsJoinTheirLikesUntilTheStackIsFull()
    {
        const string Ruby = "Jewellery_Quadrangle_02";
        Give(CurrencyType.Gold, 9_999_999);
        var (sword, rubies) = (Own(Sword), Own(Ruby, 98));
        foreach (var socket in new byte[] { 1, 2 })
        {
            var ruby = Own(Ruby);
            Apply(done => Server.ReqJewelInsertSocket(sword.Idx, socket, ruby.Idx, (_, items) => done(items)));
        }
        foreach (var link in sword.FilledSockets.ToList())
            Apply(done => Server.ReqJewelItemExtract(sword.Idx, link.ItemIdx, (_, items, _) => done(items)));
        for (var time = 0; time < 2; time++)
            Apply(done =>
                Server.ReqEnchantJewel(rubies.Idx, [new() { First = rubies.Idx }], (_, items, _) => done(items))
            );

        Assert.Equal(
            [(0, 95), (0, 1), (1, 2)],
            Bag.GetAllItemByZParam(Id(Ruby)).Select(jewel => (jewel.EnchantLV, jewel.ItemStack))
        );

        void Apply(Action<Action<List<ItemData>>> request) => Bag.UpdateItems(Ask(request));
    }

    [Fact]
    public void EnchantingAJewelSpendsTheNextStackOnceTheSmallestIsUsedUp()
    {
        const string Ruby = "Jewellery_Quadrangle_02";
        Give(CurrencyType.Gold, 9_999_999);
        Own(Ruby, 99);
        var single = Own(Ruby).Idx;
        List<LongPair> steps = [.. Enumerable.Range(0, 3).Select(_ => new LongPair { First = single })];
        Bag.UpdateItems(
            Ask<List<ItemData>>(done => Server.ReqEnchantJewel(single, steps, (_, items, _) => done(items)))
        );

        Assert.Equal(
            [(0, 96), (3, 1)],
            Bag.GetAllItemByZParam(Id(Ruby)).Select(jewel => (jewel.EnchantLV, jewel.ItemStack))
        );
    }

    [Fact]
    public void AJewelRaisedByTheOnlyOneOfItsNewLevelIsShownAsTheResult()
    {
        const string Ruby = "Jewellery_Quadrangle_02";
        Give(CurrencyType.Gold, 9_999_999);
        var (plain, spent) = (Own(Ruby).Idx, Own(Ruby));
        spent.DBData.EnchantLevel = 1;
        List<LongPair> steps = [new() { First = spent.Idx }];
        var (results, changed) = Ask<(List<byte>, List<ItemData>)>(done =>
            Server.ReqEnchantJewel(plain, steps, (results, items, _) => done((results, items)))
        );
        var outcome = Logic.Jewellery._GetEnchatData(results, changed, plain, spent.Idx, 0, steps).ResultItemData!;
        Bag.UpdateItems(changed);

        Assert.Equal(outcome.ItemIdx, Assert.Single(Bag.haveAllItemList).Idx);
    }

    [Fact]
    public void AQuickClearPaysInTheVouchersThatItCosts()
    {
        var voucher = Own("ClearTicket_Story_Normal", 5).ZParamID;
        var result = Ask<GameResult>(done =>
            Server.ReqQuickClearSingleGame(Id("Daily_5_1"), 2, (_, result, _) => done(result))
        );
        Bag.UpdateItems(result.UpdateItems);

        Assert.Equal(5 - 2 + 2 * 2, Bag.GetItemTotalCount(voucher));
    }

    [Fact]
    public void ToOpenARelicPaysNoDiamondsHoweverLongItHasWaited()
    {
        Give(CurrencyType.Dia, 50);
        Bag.AddRelicRegisterSlots([
            new()
            {
                SlotIdx = 1,
                ItemZParamID = Id("Random_Relic_01"),
                RemainTime = -(int)TimeSpan.FromDays(2).TotalSeconds,
            },
        ]);
        Server.ReqOpenTimeSlot(1, useDia: true);
        Await();

        Assert.Equal(49, Holdings.Of(CurrencyType.Dia));
    }

    [Fact]
    public void EtherIsPouredFromAsManyStacksAsItTakes()
    {
        var vials = Own("Consume_Ether", 2).ZParamID;
        Own("Consume_Ether", 6);
        var left = Ask<List<ItemData>>(done => Server.ReqUseItemEther(vials, 5, (_, _, items) => done(items)));

        Assert.Equal([0, 3], left.Select(item => item.ItemStack));
    }

    [Fact]
    public void WhatTheBagHasNoRoomForWaitsInTheMailbox()
    {
        Give(CurrencyType.InventorySize, 2);
        Own(Sword);
        ShopGoods goods = new()
        {
            GoodsInfo = Lot(Sword, 3),
            PriceInfo = new() { Type = 3 },
        };
        Assert.True(Ask<bool>(done => Server.ReqPurchasShopGoods(goods, 0, (_, toMail, _) => done(toMail))));
        var overflow = Mail.List()[^1];
        Assert.Equal(2, Assert.Single(overflow.Rewards).Amount);

        var small = Mail.Post(lasting: false, Lot(Potion, 1)).MailIdx;
        List<long> offered = [overflow.MailIdx, small];
        Assert.Equal([small], Ask<List<long>>(done => Server.ReqReceiveMail_All(offered, (_, taken) => done(taken))));
        Assert.Contains(overflow, Mail.List());
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(2, true)]
    public void AnAgentsFindsComeTogetherToTheBagOrToTheMailbox(int bagSize, bool isMail)
    {
        var letters = Mail.List().Count;
        Give(CurrencyType.InventorySize, bagSize);
        Server.ReqStartAgent(AgentType.AgentType_Mine, (_, _) => { });
        Host.StartDate += TimeSpan.FromHours(4);

        Assert.Equal(
            (isMail, isMail ? 0 : 3),
            Ask<(bool, int)>(done =>
                Server.ReqRewardAgent(AgentType.AgentType_Mine, (_, _, toMail, items, _) => done((toMail, items.Count)))
            )
        );
        Assert.Equal(isMail ? [3] : [], Mail.List().Skip(letters).Select(letter => letter.Rewards.Count));
    }

    [Fact]
    public void TheFreeAgentGoesForNothingAgainWhileAnotherIsOut()
    {
        Give(CurrencyType.Dia, 100);
        Start(AgentType.AgentType_Mine, 100);
        Start(AgentType.AgentType_Hunt, 80);
        Server.ReqRewardAgent(AgentType.AgentType_Mine, (_, _, _, _, _) => { });
        Start(AgentType.AgentType_Mine, 80);

        void Start(AgentType kind, int left)
        {
            var purse = Ask<List<CostData>>(done => Server.ReqStartAgent(kind, (purse, _) => done(purse)));
            Logic.Items.updateCurrency(purse, _ID_XRL_Action_ID.XRL_ACTION_NONE);
            Assert.Equal(left, Holdings.Of(CurrencyType.Dia));
        }
    }

    [Fact]
    public void WhatCannotBePaidIsNotServed()
    {
        Give(CurrencyType.Dia, 0);
        Give(CurrencyType.Gold, 0);
        List<string> served = [];
        Server.ReqExtandItemStorage(ItemState.Inven, 1, _ => served.Add("room"));
        Server.ReqCreateGuild("Paupers", 1, 1, (_, _, _) => served.Add("guild"));
        Server.ReqChangeGuildEmblem(1, 1, _ => served.Add("emblem"));
        Await();

        Assert.Empty(served);
    }

    [Fact]
    public void TheChoiceOfWhatToSellOpensInSpiteOfADamagedFile()
    {
        LocalFiles.Write($"itemSelectFillter/sell_{Me.AccountIDX}_{MyHeroData.HIDX}", "{ \"Bits\": ");
        var window = MainUI.GetWindow(WinID.ItemGradeSelector)!;
        window.Open();
        Host.Run(1);

        Assert.True(window.IsActive());
    }

    [Fact]
    public void ABoxThatLeavesAChoiceIsNotOpenedOnTheWay()
    {
        const string Crate = "Choice_Box_Supplies";
        Server.ReqReceiveMail(Mail.Post(lasting: false, Lot(Crate, 1)).MailIdx, () => { });
        var crate = Assert.Single(Bag.haveAllItemList);
        Assert.Equal(Id(Crate), crate.ZParamID);

        Bag.UpdateItems(
            Ask<List<ItemData>>(done => Server.ReqIdentifyItem(1, crate.Idx, 1, (items, _, _) => done(items)))
        );
        Assert.Equal(20, Assert.Single(Bag.haveAllItemList).ItemStack);
    }

    [Theory]
    [InlineData(100, Error_Shop.SUCCESS, 1)]
    [InlineData(99, Error_Shop.FAILED_LACK_COST_USE_CONTENTS, 0)]
    public void APurchaseMustBePaid(int gold, Error_Shop expected, int bought)
    {
        Give(CurrencyType.Gold, gold);
        ShopGoods goods = new()
        {
            GoodsInfo = Lot(Potion, 2),
            PriceInfo = new() { Type = 3, Amount = 100 },
        };

        Assert.Equal(
            expected,
            Ask<Error_Shop>(done => Server.ReqPurchasShopGoods(goods, 0, (result, _, _) => done(result)))
        );
        Assert.Equal(bought, goods.BuyLimitUserCount);
    }

    [Fact]
    public void TheHallEchoesTheAwakening() => Assert.Equal(3, Ask<HollOfHerosData>(Server.ReqHollOfHeros).AwakenLevel);

    private static void OwnStonesFor(Item gear, int stack) =>
        Bag.UpdateItem(
            new()
            {
                ItemIdx = 500,
                ZParamID = ItemHelper.GetMatchEnchantStoneID(gear),
                ItemStack = stack,
                ItemState = ItemState.Inven,
            }
        );

    private CostSet Lot(string name, int amount) => CostSets.Of((int)CostType.CT_Item, Id(name), amount);
}
