// Passes: 0 packs each pixel's course and depth; 1, 2 keep the longest course of four pixels; 3 that of a whole tile and
// 4 of the tiles around it; 5 smears along it. Courses are in pixels, and half as long as the way, for both directions.

#ifdef FRAGMENT
uniform sampler2D _CameraMotionVectorsTexture, _CameraDepthTexture, _VelocityTex, _NeighborMaxTex;
uniform vec4 _CameraDepthRange; // near, far
uniform vec4 _TileMaxOffs;
uniform float _TileMaxLoop, _LoopCount, _VelocityScale, _MaxBlurRadius, _RcpMaxBlurRadius;

vec2 longer(vec2 a, vec2 b) { return dot(a, a) < dot(b, b) ? b : a; }
vec2 course(vec4 velocity) { return (velocity.xy * 2.0 - 1.0) * _MaxBlurRadius; }
vec2 halved(vec2 a, vec2 b, vec2 c, vec2 d) { return longer(longer(a, b), longer(c, d)); }

vec4 pack()
{
    vec2 way = texture(_CameraMotionVectorsTexture, vUv).xy * vec2(textureSize(_CameraMotionVectorsTexture, 0));
    way *= _VelocityScale * 0.5;
    way *= min(1.0, _MaxBlurRadius / max(length(way), 0.001));

    // By its logarithm, which few bits hold well enough both near and far.
    float near = _CameraDepthRange.x, far = _CameraDepthRange.y;
    float depth = near * far / (far - texture(_CameraDepthTexture, vUv).r * (far - near));
    return vec4(way * _RcpMaxBlurRadius * 0.5 + 0.5, log(depth / near) / log(far / near), 1.0);
}

// A pixel colours its neighbour if it is in front and its own course reaches there, or if the neighbour, in front, lets
// it through by moving away.
vec3 smeared(vec3 middle)
{
    vec4 here = texture(_VelocityTex, vUv);
    vec2 longest = texture(_NeighborMaxTex, vUv).xy;
    if (dot(longest, longest) < 0.25)
        return middle;

    // Uneven steps trade bands for a fine noise.
    float jitter = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    float reach = length(longest), hereReach = length(course(here));
    vec4 sum = vec4(middle, 1.0) / max(hereReach, 1.0) * 0.5;
    for (int i = 0; i < int(_LoopCount) * 2; i++)
    {
        float share = (float(i / 2) + jitter) / _LoopCount * (i % 2 == 0 ? 1.0 : -1.0);
        vec2 uv = vUv + longest * share * uTexel;
        vec4 there = texture(_VelocityTex, uv);
        float away = abs(share) * reach, thereReach = length(course(there));
        float inFront = saturate(0.5 + (here.z - there.z) * 40.0);
        float weight = inFront * saturate(1.0 + thereReach - away) / max(thereReach, 1.0)
                     + (1.0 - inFront) * saturate(1.0 + hereReach - away) / max(hereReach, 1.0);
        sum += vec4(texture(_MainTex, uv).rgb, 1.0) * weight;
    }
    return sum.rgb / sum.a;
}

void main()
{
#if PASS == 0
    outColor = pack();
#elif PASS == 1 || PASS == 2
    vec2 corner = uTexel * 0.5;
    vec4 a = texture(_MainTex, vUv - corner), b = texture(_MainTex, vUv + corner);
    vec4 c = texture(_MainTex, vUv + corner * vec2(1.0, -1.0)), d = texture(_MainTex, vUv + corner * vec2(-1.0, 1.0));
#if PASS == 1
    outColor = vec4(halved(course(a), course(b), course(c), course(d)), 0.0, 1.0);
#else
    outColor = vec4(halved(a.xy, b.xy, c.xy, d.xy), 0.0, 1.0);
#endif
#elif PASS == 3
    vec2 longest = vec2(0.0);
    for (int y = 0; y < int(_TileMaxLoop); y++)
        for (int x = 0; x < int(_TileMaxLoop); x++)
            longest = longer(longest, texture(_MainTex, vUv + (_TileMaxOffs.xy + vec2(x, y)) * uTexel).xy);
    outColor = vec4(longest, 0.0, 1.0);
#elif PASS == 4
    vec2 longest = vec2(0.0);
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            longest = longer(longest, texture(_MainTex, vUv + vec2(x, y) * uTexel).xy);
    outColor = vec4(longest, 0.0, 1.0);
#else
    vec4 source = texture(_MainTex, vUv);
    outColor = vec4(smeared(source.rgb), source.a);
#endif
}
#endif
