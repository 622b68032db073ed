// Bakes the colour grading into a strip of square slices, one for each level of blue.

#ifdef FRAGMENT
uniform vec4 _LutParams; // size, half a texel across, half a texel down, size / (size - 1)
uniform vec4 _NeutralTonemapperParams1, _NeutralTonemapperParams2;
uniform vec4 _Balance, _ChannelMixerRed, _ChannelMixerGreen, _ChannelMixerBlue;
uniform float _HueShift, _Saturation, _Contrast;
uniform sampler2D _Curves; // row 0: hue by hue, saturation by hue, by saturation, by luminance; row 1: r, g, b, master

const mat3 toCones = mat3(0.3904, 0.0708, 0.0231, 0.5499, 0.9632, 0.1280, 0.0089, 0.0014, 0.9362);
const float middleGray = 0.22;

// The world is painted in its final colours, so the film curve only leans on them.
const float filmShare = 0.15;

vec4 curve(float at, float row) { return textureLod(_Curves, vec2(at + 0.5 / 128.0, 0.25 + row * 0.5), 0.0); }

vec3 filmCurve(vec3 x)
{
    vec4 p = _NeutralTonemapperParams1;
    vec2 q = _NeutralTonemapperParams2.xy;
    return (x * (p.x * x + p.z * p.y) + p.w * q.x) / (x * (p.x * x + p.y) + p.w * q.y) - q.x / q.y;
}

vec3 toneMapped(vec3 light)
{
    vec3 scale = 1.0 / filmCurve(vec3(_NeutralTonemapperParams2.z));
    return mix(light, filmCurve(light * scale) * scale / _NeutralTonemapperParams2.w, filmShare);
}

vec3 toHsv(vec3 color)
{
    float high = max(color.r, max(color.g, color.b));
    float span = max(high - min(color.r, min(color.g, color.b)), 1e-6);
    float sixths = high == color.r ? (color.g - color.b) / span
                 : high == color.g ? (color.b - color.r) / span + 2.0
                                   : (color.r - color.g) / span + 4.0;
    return vec3(fract(sixths / 6.0), span / max(high, 1e-4), high);
}

vec3 fromHsv(vec3 hsv)
{
    vec3 hue = clamp(abs(fract(hsv.x + vec3(1.0, 2.0 / 3.0, 1.0 / 3.0)) * 6.0 - 3.0) - 1.0, 0.0, 1.0);
    return hsv.z * mix(vec3(1.0), hue, hsv.y);
}

void main()
{
    vec2 texel = floor(gl_FragCoord.xy);
    float size = _LutParams.x;
    vec3 light = fromLog(vec3(mod(texel.x, size), texel.y, floor(texel.x / size)) / (size - 1.0));

    light = max(inverse(toCones) * (toCones * light * _Balance.rgb), 0.0);
    light = vec3(dot(light, _ChannelMixerRed.rgb), dot(light, _ChannelMixerGreen.rgb), dot(light, _ChannelMixerBlue.rgb));

    vec3 hsv = toHsv(max(light, 0.0));
    float saturation = _Saturation * 8.0 * curve(hsv.x, 0.0).g * curve(hsv.y, 0.0).b * curve(luminance(light), 0.0).a;
    hsv.x = fract(hsv.x + _HueShift);
    hsv.x += curve(hsv.x, 0.0).r - 0.5;
    light = fromHsv(hsv);
    light = max(mix(vec3(luminance(light)), light, saturation), 1e-6);
    light = middleGray * pow(light / middleGray, vec3(mix(1.0, _Contrast, 0.5)));

    vec3 color = sqrt(clamp(toneMapped(light), 0.0, 1.0));
    color = vec3(curve(color.r, 1.0).a, curve(color.g, 1.0).a, curve(color.b, 1.0).a);
    outColor = vec4(curve(color.r, 1.0).r, curve(color.g, 1.0).g, curve(color.b, 1.0).b, 1.0);
}
#endif
