namespace ZV.UI;

/// <summary>The part of the class-change picture that stands for one second class.</summary>
public sealed class WigChangeClassTypeInfo : Widget
{
    private const string EffectStem = "FX_UI_UpgradeJob_";
    private const int SelectEffectOffset = 2;
    private const int TouchEffectOffset = 3;

    private int _heroSubClassType = 0;

    /// <summary>The outline that takes touches, around this node's origin.</summary>
    private List<Vector2> _polyCollider = [];
    private Element _tex_2ndClassHero_Illust = null!;
    private SceneObject _tex_Sealed = null!;
    private SceneObject _icon_CurrClass = null!;
    private SceneObject _obj_StateBG = null!;
    private Transform _obj_SelectEffect = null!;
    private Label _label_className = null!;
    private Label _label_classDesc = null!;
    private Label _label_State = null!;

    private InterfaceEffect? _obj_uifx_SelectEffect;
    private InterfaceEffect? _obj_uifx_TouchEffect;

    public int SubNumber => _heroSubClassType;

    private string Effect => EffectStem + (SubNumber == 1 ? "Left" : "Right");

    public void SetClassName(string name) => _label_className.Text = name;

    public void SetClassComment(string comment) => _label_classDesc.Text = comment;

    /// <param name="isSealed">The hero has the other class.</param>
    public void ShowState(bool isCurrent, bool isSealed)
    {
        _tex_Sealed.SetActive(isSealed);
        _icon_CurrClass.ShowInsteadOf(_obj_StateBG, isCurrent);
        _label_State.Text = (isCurrent ? T_WINDOW_2NDCLASS_SELECT_01 : T_WINDOW_2NDCLASS_SELECT_02).Text();
        _obj_uifx_SelectEffect ??= new(Effect, SelectEffectOffset);
        _obj_uifx_SelectEffect.Show(_tex_2ndClassHero_Illust, !isSealed, _obj_SelectEffect);
    }

    public bool Contains(Vector3 worldPoint)
    {
        return Utility.PointInPolygon(
            _polyCollider.ConvertAll(OnGround),
            OnGround(Transform.InverseTransformPoint(worldPoint).XY)
        );

        static Vector3 OnGround(Vector2 point) => new(point.X, 0, point.Y);
    }

    public void ShowTouchEffect(bool shown)
    {
        _obj_uifx_TouchEffect ??= new(Effect + "Select", TouchEffectOffset);
        _obj_uifx_TouchEffect.Hide();
        _obj_uifx_TouchEffect.Show(_tex_2ndClassHero_Illust, shown, _obj_SelectEffect);
    }

    public override void OnCloseWindowDone() => ShowTouchEffect(false);
}
