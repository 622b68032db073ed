using Shared;

namespace ZV.UI;

/// <summary>One advert for a fixed set of materials, another for one of the player's choice.</summary>
public sealed class WigAdRewardGrowthMatApply : Widget
{
    private UIReuseGrid _wig_basicRewardItemArea = null!;
    private UIReuseGrid _wig_additionalRewardItemArea = null!;
    private AdvertButton _obj_basicReward_playBtn = null!;
    private AdvertButton _obj_additionReward_playBtn = null!;
    private readonly Dictionary<AdvertiseChoiceType, AdvertiseChoiceData> _currAdChoiceDataDic = [];
    private int _selectItemID;

    public void ShowOffers(AdvertiseMessage message, List<AdvertiseChoiceData> offers)
    {
        _currAdChoiceDataDic.Clear();
        if (message != AdvertiseMessage.AD_SUCCESS)
        {
            Logger.error("서버로부터 선택형 광고 데이터를 받지 못했다. {0}", message);
            return;
        }
        if (IsDestroyed)
            return;

        offers.ForEach(offer =>
            _currAdChoiceDataDic[(AdvertiseChoiceType)offer.advertiseData.advertiseChoiceType] = offer
        );
        var basic = _currAdChoiceDataDic.GetValueOrDefault(AdvertiseChoiceType.CAT_Base);
        var extra = _currAdChoiceDataDic.GetValueOrDefault(AdvertiseChoiceType.CAT_Choice);
        if (basic is null || extra is null)
            basic = extra = null;
        var choices = RewardsOf(extra).Where(row => row.IsChoiceReward == 1).ToList();
        _selectItemID = choices.FirstOrDefault()?.RewardParam ?? 0;
        Fill(_wig_basicRewardItemArea, RewardsOf(basic).Select(row => (row.RewardParam, row.Value)), isChoice: false);
        Fill(_wig_additionalRewardItemArea, choices.Select(row => (row.RewardParam, row.ChoiceValue)), isChoice: true);

        var isLoaded = AdManager.Instance.IsLoadedAd();
        _obj_basicReward_playBtn.Show(isLoaded ? basic?.advertiseData : null);
        _obj_additionReward_playBtn.Show(isLoaded ? extra?.advertiseData : null);
        if (!isLoaded)
            AdManager.Instance.LoadAd();
    }

    public override void OnOpenWindowDone() => Logic.AdReward.Req_GetAdvertiseChoiceInfo(ShowOffers);

    public override void OnCloseWindowDone() => _currAdChoiceDataDic.Clear();

    protected override void OnCreate()
    {
        base.OnCreate();
        _obj_basicReward_playBtn.SceneObject.OnTap(() => _onTouchPlayButton(AdvertiseChoiceType.CAT_Base));
        _obj_additionReward_playBtn.SceneObject.OnTap(() => _onTouchPlayButton(AdvertiseChoiceType.CAT_Choice));
    }

    private static IEnumerable<Data_ChoiceRewardGroup> RewardsOf(AdvertiseChoiceData? offer) =>
        Design.GetAllData_ChoiceRewardGroup().Values.Where(row => row.RewardGroupIndex == offer?.RewardGroupIndex);

    private static void _req_StartAdvertise(
        AdvertiseData advert,
        eAdType placement,
        _ID_TextTable skipText,
        List<int> choice
    ) =>
        Logic.AdReward.Watch(
            advert,
            placement,
            skipText,
            key =>
                Logic.AdReward.Req_EndAdvertise(
                    advert,
                    key,
                    choice,
                    Prompts.Awaiting<AdvertiseMessage, AdvertiseData>(
                        (message, _) =>
                        {
                            if (message != AdvertiseMessage.AD_SUCCESS)
                                Prompts.Notice(T_TEXT_FRIEND_TIME_ERROR);
                            else
                                Prompts
                                    .Notice(T_POPUP_DESC_ADVERTISE_GET_REWARD)
                                    ?.OnDismissed(() => WorldScreen.CloseWindow(WinID.AdReward));
                        }
                    )
                )
        );

    private void Fill(UIReuseGrid grid, IEnumerable<(int ItemID, int Count)> rewards, bool isChoice)
    {
        grid.ShowSlots(
            rewards.Select(reward => new ItemCellData
            {
                zParamID = (_ID_Item)reward.ItemID,
                have_count = reward.Count,
            }),
            (slot, reward) =>
            {
                slot.SetInfo((int)reward.zParamID, reward.have_count);
                slot.SetChecked(reward.Selected);
                slot.SetSelected(reward.Selected);
            }
        );
        foreach (var slot in grid.CellListData.OfType<ItemSlot>())
        {
            slot.SetCallbackWhenPress(_ =>
                ItemHelper.ShowSimpleView(Design.GetData_Item(slot.GetItemID()), quickLink: false, depth: 0)
            );
            if (isChoice)
                slot.SetCallbackWhenTouch(
                    (ItemSlot _) =>
                    {
                        _selectItemID = slot.GetItemID();
                        MarkChoice();
                    }
                );
        }
        MarkChoice();

        void MarkChoice() => grid.Select<ItemCellData>(reward => isChoice && (int)reward.zParamID == _selectItemID);
    }

    private void _onTouchPlayButton(AdvertiseChoiceType type)
    {
        if (_currAdChoiceDataDic.Count <= 1)
            OnOpenWindowDone();
        if (_currAdChoiceDataDic.GetValueOrDefault(type)?.advertiseData is not { } advert)
            return;

        if (type == AdvertiseChoiceType.CAT_Base)
            _req_StartAdvertise(advert, eAdType.Choice_Base, T_POPUP_DESC_AD_SKIP_02, []);
        else if (_selectItemID == 0)
            Logger.error("추가 선택 보상 광고인데 추가 선택된 아이템이 없다. selectItemID : {0}", _selectItemID);
        else
            Prompts.Ask(
                T_COMMON_NOTICE,
                T_POPUP_DESC_ADVERTISE_CHOICE_GUIDE,
                () => _req_StartAdvertise(advert, eAdType.Choice_AddChoice, T_POPUP_DESC_AD_SKIP_01, [_selectItemID])
            );
    }
}
