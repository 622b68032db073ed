// Draws the ground again, cut to a projector's box.

uniform mat4 uProjector; // world to the unit cube
uniform sampler2D _MainTex;
uniform sampler2D _SecondTex;
uniform sampler2D _MaskTex;
uniform vec4 _MainTex_ST;
uniform vec4 _Color;
uniform vec4 _FirstColor;
uniform vec4 _SecondColor;
uniform vec4 _Move;

varying vec2 vUv;
varying float vFog;

#ifdef VERTEX
void main()
{
    vec4 world = vec4((uModel * vec4(aPosition, 1.0)).xyz, 1.0);
    vec3 point = (uProjector * world).xyz;
    gl_Position = uViewProjection * world;
    gl_ClipDistance[0] = point.x;
    gl_ClipDistance[1] = point.y;
    gl_ClipDistance[2] = point.z;
    gl_ClipDistance[3] = 1.0 - point.x;
    gl_ClipDistance[4] = 1.0 - point.y;
    gl_ClipDistance[5] = 1.0 - point.z;
    vUv = point.xy;
    vFog = dot(uFogPlane, world);
}
#endif

#ifdef FRAGMENT
void main()
{
    vec4 color = texture(_MainTex, vUv * _MainTex_ST.xy + _MainTex_ST.zw);
#ifdef TWO_TEXTURES
    vec4 first = color * _FirstColor;
    vec4 second = texture(_SecondTex, vUv) * _SecondColor;
    float cover = first.a + second.a;
    color = vec4((first.rgb * first.a + second.rgb * second.a) / max(cover, 0.001), saturate(cover));
#endif
#ifdef MASKED
    vec2 maskUv = vUv + _Move.xy;
    color.a *= maskUv == clamp(maskUv, 0.0, 1.0) ? texture(_MaskTex, maskUv).a : 0.0;
#endif
    color *= _Color;
    outColor = blended(color.rgb, saturate(color.a) * (1.0 - saturate(vFog)));
}
#endif
