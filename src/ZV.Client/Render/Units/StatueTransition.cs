/*
 * Moves the clip amount of statue materials between 1, the normal look, and 0, stone. Collect
 * picks the materials, Start sets direction and duration, and Advance, called each frame, does the
 * work until the time is up.
 */
namespace ZV;

/// <summary>Turns the statue materials of a model to stone and back.</summary>
internal sealed class StatueTransition
{
    private const string StatueShader = "Custom/ClipPixelForMobile_Blend";

    private static readonly PropertyId[] _boundIds = ["_ClipBound1", "_ClipBound2", "_ClipBound3", "_ClipBound4"];

    private readonly List<Material> _statue_materials = [];
    private readonly float[] _bounds = new float[_boundIds.Length];
    private float _statue_change_time;
    private float _statue_check_time;
    private bool _is_statue;
    private bool _running;

    public void Collect(IEnumerable<Material> materials)
    {
        Stop();
        _statue_materials.Clear();
        _statue_materials.AddRange(
            materials.Where(material =>
                material.Shader.Name == StatueShader
                && material.Name.Contains("_statue", StringComparison.OrdinalIgnoreCase)
            )
        );
        // Must precede Apply, which writes 0 to the bounds while nothing runs. The last material's
        // bounds serve for all.
        for (var i = 0; i < _bounds.Length; i++)
            _bounds[i] = _statue_materials.LastOrDefault()?.GetFloat(_boundIds[i]) ?? 0;
        Apply(1);
    }

    public void Start(bool isStatue, float changeTime)
    {
        // Without statue materials it only logs; otherwise each call begins again from the full
        // look of the other state.
        if (_statue_materials.Count == 0)
            Logger.error(
                "스테츄 매터리얼을 찾을수없다, 유닛에ClipPixelForMobile_Blend쉐이더를 이용해 스테츄용 매터리얼이 세팅되어야함"
            );
        else
            (_is_statue, _statue_change_time, _statue_check_time, _running) = (isStatue, changeTime, 0, true);
    }

    public void Stop() => _running = false;

    public void Advance(float elapsed)
    {
        if (!_running)
            return;

        // Progress from 0 to 1: 0.5 s of a 2 s change adds 0.25, which gives a clip of 0.75 on the
        // way to stone. A time of 0 or less finishes at once.
        _statue_check_time =
            _statue_change_time > 0 ? Math.Min(_statue_check_time + elapsed / _statue_change_time, 1) : 1;
        // Updated before Apply, so the last step already writes 0 to the bounds.
        _running = _statue_check_time < 1;
        Apply(_is_statue ? 1 - _statue_check_time : _statue_check_time);
    }

    private void Apply(float clipped)
    {
        _statue_materials.SetFloat(MeshRender.Uniforms._ClipAmount, clipped);
        for (var i = 0; i < _bounds.Length; i++)
            _statue_materials.SetFloat(_boundIds[i], _running ? _bounds[i] : 0);
    }
}
