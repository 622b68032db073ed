namespace ZV.UI;

/// <summary>What an enchant request came to, with a list of its attempts when there were several.</summary>
public sealed class WigEnchantResult : WorkPopup
{
    private const float _RESULT_INFO_SINGLE_POSX = 0;
    private const float _RESULT_INFO_MULTI_POSX = -170;

    private readonly InterfaceEffect _fxEnchantResultSuccessBack = new(
        "FX_UI_Gear_Strengthen_L",
        InterfaceEffect.Behind
    );
    private readonly InterfaceEffect _fxEnchantResultFailBack = new("FX_UI_Gear_Strengthen_DL", InterfaceEffect.Behind);
    private WigEnchantResultInfo wigEnchantResultInfo = null!;
    private WigEnchantResultList wigEnchantResultList = null!;
    private SceneObject _btnOK = null!;

    public static string Verdict(bool success) =>
        (success ? T_WINDOW_ITEM_CONTENTS_ENCHANT_SUCCESS : T_WINDOW_ITEM_CONTENTS_ENCHANT_FAIL).Text();

    public void SetData(
        List<EnchantResultInfo> attempts,
        Item resultItem,
        int beforeEnchantLevel,
        ItemStatInfo before,
        ItemStatInfo after,
        Action onClose
    )
    {
        Open();
        _closeCallback = onClose;
        var showsList = attempts.Count > 1;
        var successes = attempts.Count(attempt => attempt.bSuccess);
        wigEnchantResultInfo.Transform.SetLocalPositionX(
            showsList ? _RESULT_INFO_MULTI_POSX : _RESULT_INFO_SINGLE_POSX
        );
        wigEnchantResultInfo.SetData(successes, resultItem, beforeEnchantLevel, before, after);
        wigEnchantResultList.SetShown(showsList);
        if (showsList)
            wigEnchantResultList.SetData(attempts);
        _fxEnchantResultSuccessBack.Show(wigEnchantResultInfo.GetUIWidget(), successes > 0);
        _fxEnchantResultFailBack.Show(wigEnchantResultInfo.GetUIWidget(), successes == 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOK.OnTap(Close).AnswerTo(Key.Enter);
    }

    protected override void OnClosed() => OneShot.Run(ref _closeCallback);
}
