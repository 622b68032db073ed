using System.Numerics;
using Silk.NET.OpenGL;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>A compiled program and the places of its uniforms.</summary>
internal sealed unsafe class GlProgram
{
    /// <summary>The texture unit that stays with the shadow map. Material textures take the units from 0 on.</summary>
    public const int ShadowUnit = 15;

    private readonly GL _gl;
    private readonly int[] _locations;

    public GlProgram(GL gl, ProgramKey key)
    {
        _gl = gl;
        Id = _gl.CreateProgram();
        Attach(ShaderType.VertexShader, key.Source("VERTEX"));
        Attach(ShaderType.FragmentShader, key.Source("FRAGMENT"));
        _gl.LinkProgram(Id);
        if (_gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{key} does not link: {_gl.GetProgramInfoLog(Id)}");

        _gl.UseProgram(Id);
        _locations = [.. Enum.GetNames<Uniform>().Select(name => _gl.GetUniformLocation(Id, $"u{name}"))];
        Properties = [.. FindProperties()];
        Set(Uniform.ShadowMap, ShadowUnit);

        void Attach(ShaderType stage, string source)
        {
            var shader = _gl.CreateShader(stage);
            _gl.ShaderSource(shader, source);
            _gl.CompileShader(shader);
            if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
                throw new InvalidOperationException($"{key} does not compile: {_gl.GetShaderInfoLog(shader)}");

            _gl.AttachShader(Id, shader);
            _gl.DeleteShader(shader);
        }
    }

    public uint Id { get; }

    /// <summary>
    /// The uniforms that come from the material. A texture's slot is its unit, any other's its location.
    /// </summary>
    public (PropertyId Id, UniformType Type, int Slot)[] Properties { get; }

    /// <summary>The pass whose camera the program was last told about.</summary>
    public int LastPass { get; set; }

    public void Set(Uniform uniform, int value) => _gl.Uniform1(_locations[(int)uniform], value);

    public void Set(Uniform uniform, float value) => _gl.Uniform1(_locations[(int)uniform], value);

    public void Set(Uniform uniform, Vector2 value) => _gl.Uniform2(_locations[(int)uniform], value);

    public void Set(Uniform uniform, Vector3 value) => _gl.Uniform3(_locations[(int)uniform], value);

    public void Set(Uniform uniform, Vector4 value) => _gl.Uniform4(_locations[(int)uniform], value);

    public void Set(Uniform uniform, Matrix4x4 value) =>
        _gl.UniformMatrix4(_locations[(int)uniform], 1, false, (float*)&value);

    public void Set(Uniform uniform, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            _gl.Uniform4(_locations[(int)uniform], (uint)values.Length, (float*)first);
    }

    private IEnumerable<(PropertyId, UniformType, int)> FindProperties()
    {
        var units = 0;
        for (uint i = 0; i < _gl.GetProgram(Id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = _gl.GetActiveUniform(Id, i, out _, out var type);
            if (name.StartsWith('u'))
                continue;

            var slot = _gl.GetUniformLocation(Id, name);
            if (type == UniformType.Sampler2D)
            {
                _gl.Uniform1(slot, units);
                slot = units++;
            }
            yield return (name, type, slot);
        }
    }
}
