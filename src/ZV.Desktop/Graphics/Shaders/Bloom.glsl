// Passes: 0 bright parts; 1-4 blur across and down; 5, 8, 11, 12 tuning views; 6, 7, 9, 10 add the glow;
// 13, 14, 17 add it and grade; 15, 16 only grade. 13-15 also darken the corners.

#ifdef FRAGMENT
uniform sampler2D _Filtered, _Blur1, _Blur2, _BlurDebug, _Curve;
uniform float _Threshold, _Intensity, _Radius, _BlurScale, _CurveStep;
uniform float _Blur1Value, _Blur1Intensity, _Blur1CurveScale;
uniform float _Blur2Value, _Blur2Intensity, _Blur2CurveScale;
uniform float _BlurDebugValue, _BlurDebugIntensity, _BlurDebugCurveScale;

const float curveRows = 16.0;
const float glowGain = 0.012;

// The blur's curve gives the weight of a sample by its distance from the middle.
vec3 blur(vec2 direction)
{
    const int reach = 3;
    vec2 stride = direction * uTexel * (0.75 + 0.6 * _Radius) * max(_BlurScale, 1.0);
    float row = (_CurveStep + 0.5) / curveRows;
    vec3 sum = texture(_MainTex, vUv).rgb;
    float total = 1.0;
    for (int i = 1; i <= reach; i++)
    {
        float weight = sqrt(textureLod(_Curve, vec2(float(i) / float(reach + 1) * 0.6, row), 0.0).r);
        sum += (texture(_MainTex, vUv + stride * float(i)).rgb + texture(_MainTex, vUv - stride * float(i)).rgb) * weight;
        total += 2.0 * weight;
    }
    return sum / total;
}

vec3 glow(sampler2D image, float whiteness, float intensity)
{
    vec3 color = texture(image, vUv).rgb;
    return mix(color, vec3(luminance(color)), whiteness) * (intensity * _Intensity * glowGain);
}

void main()
{
    vec4 source = texture(_MainTex, vUv);
    vec3 color = source.rgb;
#if PASS == 0
    const float knee = 0.2;
    float brightness = max(max(color.r, max(color.g, color.b)), 0.001);
    float soft = clamp(brightness - _Threshold + knee, 0.0, 2.0 * knee);
    color *= max(soft * soft / (4.0 * knee), brightness - _Threshold) / brightness;
#elif PASS == 1 || PASS == 3
    color = blur(vec2(1.0, 0.0));
#elif PASS == 2 || PASS == 4
    color = blur(vec2(0.0, 1.0));
#elif PASS == 5
    color = texture(_Filtered, vUv).rgb;
#elif PASS == 6 || PASS == 7
    color += glow(_Filtered, 0.0, 4.0);
#elif PASS == 8
    color = glow(_Blur1, _Blur1Value, _Blur1Intensity);
#elif PASS == 9
    color += glow(_Blur1, _Blur1Value, _Blur1Intensity);
#elif PASS == 11
    color = texture(_Curve, vUv).rgb;
#elif PASS == 12
    color = glow(_BlurDebug, _BlurDebugValue, _BlurDebugIntensity);
#elif PASS == 10 || PASS == 13 || PASS == 14 || PASS == 17
    color += glow(_Blur1, _Blur1Value, _Blur1Intensity) + glow(_Blur2, _Blur2Value, _Blur2Intensity);
#endif
#if PASS >= 13
    color = graded(color);
#endif
#if PASS >= 13 && PASS <= 15
    color = vignetted(color);
#endif
    outColor = vec4(color, source.a);
}
#endif
