/*
 * Holds one reusable ghost model for the skill's strikes. Show places it at full opacity, update
 * fades it out over half a second and hides it, and Destroy releases it at the end of the skill.
 * If the model fails to load, these calls do nothing.
 */
namespace ZV.Skill;

public sealed partial class SKILL_Brand
{
    /// <summary>A ghost of the caster that appears at a target and fades.</summary>
    private sealed class ClonedModelData
    {
        private const float SHOW_ELAPSED_TIME = 0.5f;
        private const string BRAND_MODEL = "BrandModel";

        private readonly SceneObject? _model = ResourceManager.Instance.Load<SceneObject>("FX/Prefabs", BRAND_MODEL);
        private readonly Material[] _materials;
        private readonly CurveData? _disappear_curve;
        private float _time;

        public ClonedModelData(CurveData? curve)
        {
            _disappear_curve = curve;
            _materials = [.. _model?.GetComponentsInChildren<Renderer>().SelectMany(part => part.OwnMaterials) ?? []];
            // Stays hidden until Show, and update skips a hidden model.
            _model?.SetActive(false);
        }

        public void Show(string pose, Vector3 position, Quaternion rotation)
        {
            if (_model == null)
                return;

            // Resetting the age lets a clone that is still fading be shown again at full strength.
            _time = 0;
            Tint(1);
            _model.SetActive(true);
            _model.GetComponentInChildren<Animator>()?.Play(pose);
            _model.Transform.Position = position;
            _model.Transform.Rotation = rotation;
        }

        public void update(float elapsed_time)
        {
            if (_model == null || !_model.ActiveSelf)
                return;

            _time += elapsed_time;
            var age = _time / SHOW_ELAPSED_TIME;
            // Without a curve the fade is linear: 0.25 s of 0.5 s gives age 0.5 and alpha 0.5.
            Tint(_disappear_curve?.evaluate_1(age) ?? 1 - age);
            if (age >= 1)
                _model.SetActive(false);
        }

        public void Destroy()
        {
            foreach (var material in _materials)
                material.Destroy();
            _model.OrNull()?.Destroy();
        }

        private void Tint(float alpha)
        {
            foreach (var material in _materials)
                material.Color = Color.White.WithAlpha(alpha);
        }
    }
}
