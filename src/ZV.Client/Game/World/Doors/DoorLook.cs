namespace ZV;

/// <summary>How a door shows that it opens and closes.</summary>
internal abstract class DoorLook
{
    public abstract void Show(bool open);

    public virtual void Update(float elapsed_time) { }

    /// <summary>Plays the clips of the model's clip player, if it has one.</summary>
    public sealed class Animated(SceneObject model) : DoorLook
    {
        private readonly AnimationController? _aniController = model
            .GetComponentInChildren<ClipPlayer>()
            ?.GetOrAddComponent<AnimationController>();

        public override void Show(bool open) =>
            _aniController?.PlayAni(open ? "DOOR_OPEN" : "DOOR_CLOSE", loop: false, 1, force: false, no_blend: false);
    }

    /// <summary>Shows one of two effects.</summary>
    public sealed class Switched(SceneObject? openFx, SceneObject? closedFx) : DoorLook
    {
        public override void Show(bool open)
        {
            openFx?.SetActive(open);
            closedFx?.SetActive(!open);
        }
    }

    /// <summary>Fades the model away. Of a longer fade, only the last second is seen.</summary>
    public sealed class Fading(SceneObject model, float seconds) : DoorLook
    {
        private const float ShortestFadeSeconds = 0.1f;

        private readonly (Material Material, string Color)[] _fxMaterialList =
        [
            .. from renderer in model.GetComponentsInChildren<Renderer>()
            from material in renderer.OwnMaterials
            let color = material.HasProperty("_Color") ? "_Color" : "_TintColor"
            where material.HasProperty(color)
            select (material, color),
        ];

        private float _alphaBlendTimer;
        private float _currAlpha = 1;
        private float _targetAlpha;
        private float _lastAlpha;

        public override void Show(bool open)
        {
            _targetAlpha = open ? 0 : 1;
            _lastAlpha = _currAlpha;
            _alphaBlendTimer = seconds > 0 ? seconds : ShortestFadeSeconds;
        }

        public override void Update(float elapsed_time)
        {
            if (_alphaBlendTimer <= 0)
                return;

            _alphaBlendTimer -= elapsed_time;
            _currAlpha = Maths.Lerp(_targetAlpha, _lastAlpha, _alphaBlendTimer);
            foreach (var (material, color) in _fxMaterialList)
                material.SetColor(color, material.GetColor(color).WithAlpha(_currAlpha));
        }
    }

    /// <summary>Stands in for a look that the scene has set up wrongly.</summary>
    public sealed class Faulty(Action<bool> report) : DoorLook
    {
        public override void Show(bool open) => report(open);
    }
}
