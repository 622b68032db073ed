// Put before every full-screen program: one triangle over the target, and the colour work that they share.

uniform sampler2D _MainTex;
uniform vec2 uTexel; // of the source

varying vec2 vUv;

#ifdef VERTEX
void main()
{
    vUv = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    gl_Position = vec4(vUv * 2.0 - 1.0, 0.0, 1.0);
}
#endif

uniform sampler2D _LogLut;
uniform vec4 _LogLut_Params; // 1 / width, 1 / height, height - 1, exposure
uniform vec4 _Vignette_Color;
uniform vec4 _Vignette_Settings; // intensity, smoothness, centre

// Pictures hold display values; grading works on light, taken as their square.
const float logKnee = 200.0;
const float logRange = 9.645658; // log2(1 + 4 * logKnee): the table reaches four times white

vec3 toLog(vec3 light) { return log2(1.0 + light * logKnee) / logRange; }
vec3 fromLog(vec3 value) { return (exp2(value * logRange) - 1.0) / logKnee; }

vec3 graded(vec3 color)
{
    vec3 cell = clamp(toLog(color * color * _LogLut_Params.w), 0.0, 1.0) * _LogLut_Params.z;
    float slice = floor(cell.b);
    vec2 uv = (cell.rg + 0.5) * _LogLut_Params.xy + vec2(slice * _LogLut_Params.y, 0.0);
    vec3 below = textureLod(_LogLut, uv, 0.0).rgb;
    vec3 above = textureLod(_LogLut, uv + vec2(_LogLut_Params.y, 0.0), 0.0).rgb;
    return mix(below, above, cell.b - slice);
}

vec3 vignetted(vec3 color)
{
    vec2 away = (vUv - _Vignette_Settings.zw) * _Vignette_Settings.x * 0.3;
    float open = pow(max(1.0 - dot(away, away), 0.001), _Vignette_Settings.y);
    return color * mix(_Vignette_Color.rgb, vec3(1.0), open);
}
