// Passes: 1, 2 blur across and down at a smaller size; 0 lays the result over the sharp picture; 3 only tints that.

#ifdef FRAGMENT
uniform sampler2D _Sharp;
uniform vec4 _Color;
uniform float _Intensity; // how much of the sharp picture gives way
uniform float _Radius;    // in tenths of the picture's height
uniform float _BlurScale; // how many of the source's pixels go into one

vec3 blur(vec2 direction)
{
    const int reach = 6;
    vec2 stride = direction * vec2(uTexel.x / uTexel.y, 1.0) * _Radius * 0.1 / float(reach);
    vec2 aside = direction.yx * uTexel * _BlurScale * 0.25;
    vec3 sum = vec3(0.0);
    float total = 0.0;
    for (int i = -reach; i <= reach; i++)
    {
        float away = float(i) / float(reach) * 1.7;
        float weight = exp(-away * away);
        vec2 uv = vUv + stride * float(i);
        sum += (texture(_MainTex, uv + aside).rgb + texture(_MainTex, uv - aside).rgb) * weight;
        total += 2.0 * weight;
    }
    return sum / total;
}

void main()
{
#if PASS == 1
    outColor = vec4(blur(vec2(1.0, 0.0)), 1.0);
#elif PASS == 2
    outColor = vec4(blur(vec2(0.0, 1.0)), 1.0);
#elif PASS == 0
    outColor = mix(texture(_Sharp, vUv), texture(_MainTex, vUv) * _Color, _Intensity);
#else
    outColor = texture(_MainTex, vUv) * mix(vec4(1.0), _Color, _Intensity);
#endif
}
#endif
