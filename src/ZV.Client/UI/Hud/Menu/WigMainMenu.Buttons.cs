using ContentsType = ZV.ContentsVersionController.ContentsType;

namespace ZV.UI;

public sealed partial class WigMainMenu
{
    private const float ChosenScale = 1.4f;
    private const float VanishedScale = 0.01f;
    private const float RowPitch = 140;

    // The line's length over so many category buttons.
    private static readonly int[] s_lineHeights = [0, 93, 193, 293, 393, 493, 588];

    private List<SceneObject> _mainButtonList = [];
    private List<Grid> _rows = [];
    private Transform _subSlider = null!;
    private Transform _LineContainer = null!;
    private MainMenuLineItem _LineTop = null!;
    private MainMenuLineItem _LineBottom = null!;

    private static T PartOf<T>(SceneObject button, string name)
        where T : Component => button.Transform.FindInTree(name)!.GetComponent<T>()!;

    private void WireButtons()
    {
        foreach (var (i, button) in _mainButtonList.Index())
            button.OnTap(() => _OnClickMainButton((Category)i)).Index = i;
        foreach (var info in _subButtonList)
            info.ButtonGo.OnTap(() => _OnClickSubButton(info))
                .SetExceptionWidget(info.ButtonGo.GetComponentsInChildren<Label>(includeInactive: true));
        _interruptClickArea.OnTap(null, offset: false, sound: false);
    }

    private void _OnClickMainButton(Category category)
    {
        if (PartOf<Label>(_mainButtonList[(int)category], Constants.LABEL_NAME).Enabled)
            _SelectMainButton(category);
    }

    private void _SelectMainButton(Category category)
    {
        var chosen = (int)category;
        foreach (var (i, button) in _mainButtonList.Index())
        {
            button.Transform.LocalScale = new(new Vector2(i == chosen ? ChosenScale : 1), 1);
            PartOf<Transform>(button, "Selection").LocalScale = new(new Vector2(i == chosen ? 1 : VanishedScale), 1);
        }
        _LineContainer.Position = _LineContainer.Position with { Y = _mainButtonList[chosen].Transform.Position.Y };
        _LineTop.SetLineHeight(s_lineHeights[chosen]);
        _LineBottom.SetLineHeight(s_lineHeights[^(chosen + 1)]);
        _subSlider.SetLocalPositionX(-RowPitch * chosen);
    }

    /// <summary>The button of one feature.</summary>
    private sealed class ButtonInfo(
        Category category,
        WinID winID,
        SceneObject buttonGo,
        Action enabledCallback,
        BadgeItem? badge,
        int uniqueId = 0
    )
    {
        private static readonly Color s_selectedEdge = new Color32(0, 35, 125, 255);

        private readonly string ButtonImgName = buttonGo.GetComponent<Sprite>()!.SpriteName;

        public Category Category { get; } = category;
        public WinID WinID { get; } = winID;
        public int UniqueID { get; } = uniqueId;
        public SceneObject ButtonGo { get; } = buttonGo;
        public Action EnabledCallback { get; } = enabledCallback;
        public BadgeItem? Badge { get; } = badge;
        public ContentsType ContentsType { get; set; }

        /// <summary>Set while the feature is locked.</summary>
        public Action<ContentsType>? DisabledCallback { get; set; }

        public bool IsNewlyUnlocked => BadgeManager.Contain(BadgeType.Contents, (long)ContentsType);

        public void ShowSelected(bool selected)
        {
            ButtonGo.GetComponent<Sprite>()!.SpriteName = selected ? ButtonImgName + "_on" : ButtonImgName;
            var label = PartOf<Label>(ButtonGo, "Sec_LabelName");
            (label.EffectColor, label.Effect) = selected
                ? (s_selectedEdge, TextEffect.Outline)
                : (Color.Black, TextEffect.Shadow);
        }
    }
}
