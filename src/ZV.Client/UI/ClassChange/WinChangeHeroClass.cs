using System.Collections;

namespace ZV.UI;

/// <summary>The window in which a hero takes one of its class's second classes, for class-change books.</summary>
public sealed class WinChangeHeroClass() : WindowBase(ID), IWindow
{
    private const float TouchEffectSeconds = 0.25f;

    [Runtime]
    private List<SceneObject> _skillInfoObjList = [];

    private List<WigChangeClassTypeInfo> _changeClassTypeInfoList = [];
    private Picture _tex_Select_Illust = null!;
    private SceneObject _obj_PopupDetailInfo = null!;
    private SceneObject _obj_PrefabSkillInfo = null!;
    private SceneObject _obj_Btn_RunChange = null!;
    private SceneObject _obj_Btn_PopupClose = null!;
    private SceneObject _obj_Btn_PopupCloseX = null!;
    private Label _label_popup_SecondClassName = null!;
    private Label _label_popup_SecondClassDesc = null!;
    private Label _label_popup_CostAmount = null!;
    private Picture _tex_Cost_Item = null!;
    private ScrollView _skillScrollView = null!;
    private Grid _grid_SkillInfo = null!;

    private string selectIllustTexName = "";
    private Data_SecondClass? _chosen;
    private Routine? _touchEffect;

    public static WinID ID => WinID.ClassChange;

    /// <summary>0 for none.</summary>
    public _ID_SecondClass SelectedSecondClassID => (_ID_SecondClass)(_chosen?.ID ?? 0);

    /// <summary>Paints the pictures of the hero's second classes.</summary>
    public static Func<Texture?[]> PicturesToPaint()
    {
        var resources = ResourceManager.Instance;
        string[] names =
        [
            .. Design
                .GetAllData_SecondClass()
                .Values.Where(row => row.HeroID == MyHeroData.ZParamID)
                .Select(row => row.TexImage_Select)
                .Distinct(),
        ];
        return () => [.. names.Select(resources.GetUnmanagedUITexture)];
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        var current = Design.GetData_SecondClass(MyHeroData.SecondClassID)?.SubNumber;
        foreach (var area in _changeClassTypeInfoList)
            area.ShowState(
                isCurrent: area.SubNumber == current,
                isSealed: current is not null && area.SubNumber != current
            );
        // Kept from then on, as it takes long to paint.
        _tex_Select_Illust.Texture ??= ResourceManager.Instance.GetUITexture(selectIllustTexName);
        EnableChange(false);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        StopRoutine(_touchEffect);
        _CloseDetailPopup();
        (_touchEffect, _chosen) = (null, null);
    }

    public override void OnEscapeKeyByListner()
    {
        if (_obj_PopupDetailInfo.ActiveSelf)
            _CloseDetailPopup();
        else
            base.OnEscapeKeyByListner();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var area in _changeClassTypeInfoList)
            Describe(area);

        _label_popup_CostAmount.Text = Formats.None;
        _tex_Cost_Item.ShowIcon(Design.GetData_Item((int)_ID_Item.Material_2ndClassBook_01)?.IconName);
        _tex_Select_Illust.SceneObject.OnTap(OnPictureTouched, offset: false);
        _obj_Btn_RunChange.OnTap(_OnTouchChangeRun);
        _obj_Btn_PopupClose.OnTap(_CloseDetailPopup);
        _obj_Btn_PopupCloseX.OnTap(_CloseDetailPopup);
        _CloseDetailPopup();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _tex_Select_Illust.ReleaseIcon();
        _tex_Cost_Item.ReleaseIcon();
    }

    private static Data_SecondClass? ClassOf(WigChangeClassTypeInfo area) =>
        Design
            .GetAllData_SecondClass()
            .Values.FirstOrDefault(row => row.HeroID == MyHeroData.ZParamID && row.SubNumber == area.SubNumber);

    private static bool _EnoughItemForRun(Data_SecondClass row) => ServicePrices.ForClassChange(row).IsAffordable;

    private void Describe(WigChangeClassTypeInfo area)
    {
        if (ClassOf(area) is not { } row)
        {
            Logger.error(
                "secondClassData 를 찾지 못함: Hero:{0} subNumber:{1}",
                (_ID_Hero)MyHeroData.ZParamID,
                area.SubNumber
            );
            return;
        }

        area.SetClassName(Names.SecondClass(row.ID));
        area.SetClassComment(TextInfo.SecondClass.Comment.Of(row.ID));
        if (selectIllustTexName == "")
            selectIllustTexName = row.TexImage_Select;
    }

    private void EnableChange(bool enabled) => _obj_Btn_RunChange.SetUsable(enabled, why: T_REFUSED_CHOOSE_CLASS);

    private void OnPictureTouched()
    {
        if (
            _touchEffect is null
            && _changeClassTypeInfoList.Find(area => area.Contains(Pointer.HitPoint)) is { } touched
        )
            _touchEffect = StartRoutine(FlashAndChoose(touched));
    }

    private IEnumerator FlashAndChoose(WigChangeClassTypeInfo area)
    {
        area.ShowTouchEffect(true);
        yield return YieldHelper.WaitForSeconds(TouchEffectSeconds);
        area.ShowTouchEffect(false);
        _touchEffect = null;
        Action_OnTouchSubClassType(area);
    }

    private void Action_OnTouchSubClassType(WigChangeClassTypeInfo area)
    {
        EnableChange(false);
        if (ClassOf(area) is not { } row)
            return;

        if (MyHero?.IsFighting == true || WorldScreen.SkillButtons?.GetExistQuickSlotCooltime() == true)
            Prompts.Tell(T_SYSTEM_MESSAGE_2NDCLASS_CANT_SELECT_02);
        else if (row.ID == MyHeroData.SecondClassID)
            Prompts.Tell(T_SYSTEM_MESSAGE_2NDCLASS_CANT_SELECT);
        else
            ShowDetails(row);
    }

    private void ShowDetails(Data_SecondClass row)
    {
        _chosen = row;
        _obj_PopupDetailInfo.SetActive(true);
        _label_popup_SecondClassName.Text = Names.SecondClass(row.ID);
        _label_popup_SecondClassDesc.Text = TextInfo.SecondClass.Desc.Of(row.ID);
        _label_popup_CostAmount.ShowNeed(ServicePrices.ForClassChange(row).Materials[0].Count, _EnoughItemForRun(row));
        BuildSkillInfo(
            Design
                .GetAllData_RelaceSkill()
                .Values.Where(skill => skill.SecondClass == row.ID)
                .Select(skill => skill.RelaceID)
        );
        _skillScrollView.ResetPosition();
        _obj_Btn_RunChange.SetUsable(_EnoughItemForRun(row), why: T_SYSTEM_MESSAGE_2NDCLASS_HAVE_NOT_BOOK);
    }

    private void BuildSkillInfo(IEnumerable<int> skillIDs) =>
        _skillInfoObjList = _grid_SkillInfo.Fill(
            _obj_PrefabSkillInfo,
            skillIDs,
            (row, id) =>
            {
                row.Part<Picture>("TextureIcon").ShowIcon(Design.GetData_Skill(id)?.Icon);
                row.Part<Label>(Constants.LABEL_NAME).Text = Names.Skill(id);
                row.Part<Label>("LabelDesc").Text = Names.SkillDescription(id);
            }
        );

    private void _OnTouchChangeRun()
    {
        if (_chosen is null || !_EnoughItemForRun(_chosen))
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_2NDCLASS_HAVE_NOT_BOOK);
            return;
        }

        EnableChange(false);
        Logic.ChangeClass.Request_ChangeSecondClass(_chosen.ID);
    }

    private void _CloseDetailPopup()
    {
        _skillInfoObjList.ForEach(row => row.Part<Picture>("TextureIcon")?.ReleaseIcon());
        _skillInfoObjList.Clear();
        _obj_PopupDetailInfo.SetActive(false);
    }
}
