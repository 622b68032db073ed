// Passes: 0, 1 write how blurred each pixel is into alpha; 2, 3 blur at half size; 4-7 mix sharp and blurred,
// of which 5-7 grade and 5, 6 darken the corners.

#ifdef FRAGMENT
uniform sampler2D _LowRez, _CameraDepthTexture;
uniform vec4 _CameraDepthRange; // near, far
uniform vec4 _CurveParams;      // 1, focal size, aperture, focus as a share of the far distance
uniform vec4 _Offsets;

float blurriness()
{
    float near = _CameraDepthRange.x, far = _CameraDepthRange.y;
    float depth = near / (far - texture(_CameraDepthTexture, vUv).r * (far - near));
    float defocus = _CurveParams.z * abs(depth - _CurveParams.w) / (depth + 1e-5);
    return saturate(defocus - _CurveParams.y);
}

// Sharp pixels do not bleed into their blurred surroundings.
vec4 disc(vec4 middle, float turn)
{
    const int taps = 6;
    vec4 sum = vec4(middle.rgb, 1.0);
    for (int i = 0; i < taps; i++)
    {
        float angle = (float(i) + turn) * 6.2831853 / float(taps);
        vec4 tap = texture(_MainTex, vUv + vec2(cos(angle), sin(angle)) * uTexel * _Offsets.w * middle.a * 0.4);
        sum += vec4(tap.rgb, 1.0) * tap.a;
    }
    return vec4(sum.rgb / sum.a, middle.a);
}

void main()
{
    vec4 source = texture(_MainTex, vUv);
#if PASS <= 1
    outColor = vec4(source.rgb, blurriness());
#elif PASS <= 3
    outColor = disc(source, float(PASS) * 0.5);
#else
    vec3 color = mix(source.rgb, texture(_LowRez, vUv).rgb, saturate(source.a * 2.0));
#if PASS >= 5
    color = graded(color);
#endif
#if PASS == 5 || PASS == 6
    color = vignetted(color);
#endif
    outColor = vec4(color, 1.0);
#endif
}
#endif
