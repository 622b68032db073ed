using CollectionType = ZParam3.ZParamData_Ziv.CollectionType;
using GroupType = ZParam3.ZParamData_Ziv.GroupType;
using SubCategoryType = ZParam3.ZParamData_Ziv.SubCategoryType;

namespace ZV.UI;

/// <summary>The entries of one category of the collection book.</summary>
public sealed partial class WinCollectionDetail() : WindowBase(ID), IWindow
{
    private const int TAB_INFO_COUNT = 6;

    private WigScrollView _wig_collection_info = null!;
    private WigScrollView _wig_collection_sub = null!;
    private TabGroup _tab_group = null!;
    private SceneObject _btnAllHeroItemShow = null!;
    private Label _label_all_hero_item_show = null!;
    private bool _is_all_class_item_show;
    private CollectionType _cur_collection_type = CollectionType.CollectionType_ShortTerm;
    private SubCategoryType _cur_sub_category = SubCategoryType.SubCategoryType_Acc;

    public static WinID ID => WinID.Collection_Detail;

    protected override Followed[] Follows => [Holdings.Bag];

    private IEnumerable<Data_CollectionInfo> CategoryRows =>
        Design.GetAllData_CollectionInfo().Values.Where(row => row.CollectionType == (int)_cur_collection_type);

    private List<SubCategoryType> Tabs =>
        [.. CategoryRows.Select(row => (SubCategoryType)row.SubCategoryType).Distinct()];

    private bool IsSortedByClass =>
        _cur_collection_type == CollectionType.CollectionType_Equip
        && _cur_sub_category is SubCategoryType.SubCategoryType_Wea or SubCategoryType.SubCategoryType_Arm;

    public void OpenCategory(CollectionType collection_type, SubCategoryType sub_category, int specific_zparam_id)
    {
        _cur_collection_type = collection_type;
        SetWindowTitleName(ItemHelper.GetStringCollectionTitle(collection_type));
        var (usual, advice) = collection_type switch
        {
            CollectionType.CollectionType_Equip => (
                SubCategoryType.SubCategoryType_Wea,
                _ID_Advice.ADVICE_COLLECTION_EQUIP
            ),
            CollectionType.CollectionType_Material => (
                SubCategoryType.SubCategoryType_Enchant_Stone,
                _ID_Advice.ADVICE_COLLECTION_MATERIAL
            ),
            CollectionType.CollectionType_Adventure => (
                SubCategoryType.SubCategoryType_Field_Essence,
                _ID_Advice.ADVICE_COLLECTION_ADVENTURE
            ),
            _ => (SubCategoryType.SubCategoryType_Wea, _ID_Advice.ADVICE_COLLECTION_SHORTTERM),
        };
        _winFrame?.SetHelpAdviceIDSetter(() => advice);
        if (sub_category == SubCategoryType.SubCategoryType_MAX)
            sub_category = Tabs.Contains(usual) ? usual : Tabs.FirstOrDefault();
        _UpdateTabGroupInfo();
        ChangeSubCategory(sub_category);
        ChangeTabManually(sub_category);
    }

    public void ChangeSubCategory(SubCategoryType sub_category)
    {
        _cur_sub_category = sub_category;
        var hero = (int)Me.CurrentHeroID;
        var rows = CategoryRows.Where(row =>
            row.SubCategoryType == (int)sub_category && (GroupType)row.GroupType != GroupType.GroupType_Sub
        );
        if (IsSortedByClass && !_is_all_class_item_show)
            rows = rows.Where(row => Design.GetData_Item(row.Demand_ItemID)?.EquipHero == hero);
        _wig_have_item.Close();
        ShowGroup(false);
        Fill(_wig_collection_info, rows);
    }

    public void ChangeTabManually(SubCategoryType sub_category) =>
        _tab_group.ChangeTabManually((TabGroup.eTabArgument)Math.Max(0, Tabs.IndexOf(sub_category)));

    public void MoveSlot(CollectionProgressInfo collection_progress_info)
    {
        var first = ItemHelper.GetCollectionGroupFirstIndex(collection_progress_info.ZParamData.GroupIndex);
        var place = _wig_collection_info.GetAllCellData().FindIndex(data => RowOf(data)?.Index == first);
        _wig_collection_info.uiReuseGrid.SetPostion(Math.Max(0, place));
    }

    public void Refresh()
    {
        foreach (
            var list in new[] { _wig_collection_info, _wig_collection_sub }.Where(list => IsActive() && list.Is_Opened)
        )
            list.UpdateAllCellData();
    }

    public override void OnCloseWindow()
    {
        _wig_have_item.Close();
        base.OnCloseWindow();
    }

    public override void OnEscapeKeyByListner()
    {
        if (_wig_have_item.Is_Opened)
            _wig_have_item.Close();
        else
            base.OnEscapeKeyByListner();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tab_group.Callback_TabClick = tab => ChangeSubCategory(Tabs[(int)tab]);
        _btnConfirm.OnTap(_OnClick_Register_Confirm);
        _btnAllHeroItemShow.OnTap(_OnclickToggleAllHeroItem);
    }

    protected override void Redraw()
    {
        Refresh();
        if (_wig_have_item.Is_Opened)
            ListOwned();
    }

    private static Data_CollectionInfo? RowOf(IReuseCellData? data) =>
        (data as ScrollviewData_Collection_Info)?.P_Data_CollectionInfo;

    private static bool IsHead(Data_CollectionInfo row) => (GroupType)row.GroupType == GroupType.GroupType_Main;

    private void _UpdateTabGroupInfo()
    {
        var tabs = Tabs;
        for (var i = 0; i < TAB_INFO_COUNT; i++)
        {
            if (i < tabs.Count)
                _tab_group.SetTabLabel((TabGroup.eTabArgument)i, ItemHelper.GetStringCollectionCategory(tabs[i]));
            else
                _tab_group.SetTabActive((TabGroup.eTabArgument)i, false);
        }
    }

    private void _OnclickToggleAllHeroItem()
    {
        _is_all_class_item_show = !_is_all_class_item_show;
        _label_all_hero_item_show.Text = (
            _is_all_class_item_show ? T_COLLECTION_BUTTON_NOW_CLASS_MARK : T_COLLECTION_BUTTON_ALL_CLASS_MARK
        ).Text();
        ChangeSubCategory(_cur_sub_category);
    }

    private void ShowGroup(bool shown)
    {
        _wig_collection_info.ShowInsteadOf(_wig_collection_sub, !shown);
        _tab_group.EnableAllTab(!shown, T_REFUSED_CLOSE_GROUP);
        _btnAllHeroItemShow.SetUsable(
            !shown && IsSortedByClass,
            why: shown ? T_REFUSED_CLOSE_GROUP : T_REFUSED_FOR_EVERY_CLASS
        );
    }

    private void Fill(WigScrollView list, IEnumerable<Data_CollectionInfo> rows)
    {
        list.SetSlotBtnCallback(eArgument._1, slot => _OnClick_ItemSlot_Register(RowOf(slot.Data)!));
        list.SetSlotBtnCallback(eArgument._2, slot => _OnClick_ItemSlot_DiaComplete(RowOf(slot.Data)!));
        var entries = rows.Select(row => new ScrollviewData_Collection_Info
        {
            P_Data_CollectionInfo = row,
            P_Data_Item = Design.GetData_Item(row.Demand_ItemID),
        });
        list.Fill(entries.ToList(), _Update_SlotInfo, (_, data) => Touch(list, data));
        list.ResetScrollViewPosition();
    }

    /// <summary>The head of a group opens it, and closes it again.</summary>
    private void Touch(WigScrollView list, IReuseCellData? data)
    {
        list.uiReuseGrid.Select(data);
        if (RowOf(data) is not { } row || !IsHead(row))
            return;

        ShowGroup(list == _wig_collection_info);
        if (_wig_collection_sub.Is_Opened)
            Fill(_wig_collection_sub, Me.CollectionContainer.Dic_Group_Collection_List[row.GroupIndex]);
        else
            Refresh();
    }
}
