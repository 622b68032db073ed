// Meshes, particles and trails. Sun and sky light are worked out for each vertex, which is exact on flat faces.

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST;
uniform vec4 uTint;

varying vec4 vColor; // in the shade
varying float vFog;
#ifdef TEXTURED
varying vec2 vUv;
#endif
#ifdef SHADOWED
varying vec3 vSunlight;
varying vec3 vShadowPoint;
#endif
#ifdef POINT_LIGHTS
varying vec3 vAlbedo;
varying vec3 vWorld;
varying vec3 vNormal;
#endif
#ifdef DISSOLVE
varying vec2 vDetailUv;
#endif
#ifdef MOTION
varying vec4 vPlace;
varying vec4 vLastPlace;
#endif
#ifdef FADES
flat varying float vLeft;
#endif

#ifdef VERTEX
#ifdef FADES
uniform vec3 uSubject;

// By how near it stands to the line from the subject to the camera. Behind the subject it hides nothing.
float leftOfProp()
{
    vec2 way = (uModel * vec4(aUv.x, 0.0, aUv.y, 1.0)).xz - uSubject.xz;
    vec2 toCamera = uCameraPosition.xz - uSubject.xz;
    float reach = max(length(toCamera), 0.001);
    float ahead = dot(way, toCamera) / reach;
    return smoothstep(2.2, 3.2, distance(way, toCamera / reach * clamp(ahead, 0.0, reach)) - 2.0 * min(ahead, 0.0));
}
#endif

uniform vec3 uAmbientSky;
uniform vec3 uAmbientGround;
uniform mat4 uShadowMatrix;
uniform float uShadowOffset;
uniform vec4 _Emission;
uniform vec4 _RimColor;
uniform float _RimPower;
uniform float _HitIntensity;
uniform float _WaveHeight;

#ifdef MOTION
uniform mat4 uToLastView;
uniform mat4 uLastModel;
#endif

#if INFLUENCES > 0
uniform vec4 uBones[MAX_BONES * 3];
#ifdef MOTION
uniform vec4 uLastBones[MAX_BONES * 3];
#endif

// Macros, since a function would take its own copy of all the bones.
#define BONE(bones, index) mat3x4(bones[int(index) * 3], bones[int(index) * 3 + 1], bones[int(index) * 3 + 2])
#define TWO_BONES(bones) (BONE(bones, aBones.x) * aWeights.x + BONE(bones, aBones.y) * aWeights.y)
#if INFLUENCES == 1
#define SKIN(bones) BONE(bones, aBones.x)
#elif INFLUENCES == 2
#define SKIN(bones) TWO_BONES(bones)
#else
#define SKIN(bones) (TWO_BONES(bones) + BONE(bones, aBones.z) * aWeights.z + BONE(bones, aBones.w) * aWeights.w)
#endif
#endif

void main()
{
#if INFLUENCES > 0
    mat3x4 pose = SKIN(uBones);
    vec3 world = vec4(aPosition, 1.0) * pose;
    vec3 normal = vec4(aNormal, 0.0) * pose;
#else
    vec3 world = (uModel * vec4(aPosition, 1.0)).xyz;
    mat3 axes = mat3(uModel);
    vec3 normal = axes * (aNormal / vec3(dot(axes[0], axes[0]), dot(axes[1], axes[1]), dot(axes[2], axes[2])));
#endif
    vec4 albedo = aColor * uTint;

#ifdef WAVES
    float swell = sin(world.x * 0.9 + uTime * 1.3) * cos(world.z * 0.7 + uTime * 0.9);
    world.y += swell * _WaveHeight;
    albedo.rgb *= 1.0 + swell * 0.08;
#endif

    gl_Position = uViewProjection * vec4(world, 1.0);
#ifdef MOTION
#if INFLUENCES > 0
    vec3 lastWorld = vec4(aPosition, 1.0) * SKIN(uLastBones);
#else
    vec3 lastWorld = (uLastModel * vec4(aPosition, 1.0)).xyz;
#endif
    vPlace = gl_Position;
    vLastPlace = uToLastView * (uViewProjection * vec4(lastWorld, 1.0));
#endif
#ifdef FADES
    vLeft = leftOfProp();
#endif
    vFog = dot(uFogPlane, vec4(world, 1.0));
    vColor = albedo;
#ifdef TEXTURED
    vUv = aUv * _MainTex_ST.xy + _MainTex_ST.zw;
#endif
#ifdef DISSOLVE
    // Projected, since most models have no texture coordinates.
    vDetailUv = (aPosition.xy + aPosition.z * vec2(0.7, 0.4)) * 0.6;
#endif

#ifdef LIT
    normal = normalize(normal);
    float facing = dot(normal, uSunDirection);
    // A little of the sun bounces round, so that the faces on the far side still differ from each other.
    vec3 ambient = mix(uAmbientGround, uAmbientSky, normal.y * 0.5 + 0.5) + uSunColor * (0.08 + 0.08 * facing);
    vec3 sunlight = albedo.rgb * uSunColor * (0.58 * saturate(facing));
    vColor.rgb = albedo.rgb * ambient + _Emission.rgb + vec3(_HitIntensity * 0.5);
#ifdef RIM
    float edge = 1.0 - saturate(dot(normal, normalize(uCameraPosition - world)));
    vColor.rgb += _RimColor.rgb * pow(max(edge, 0.001), _RimPower);
#endif
#ifdef SHADOWED
    vSunlight = sunlight;
    vShadowPoint = (uShadowMatrix * vec4(world + normal * uShadowOffset, 1.0)).xyz;
#else
    vColor.rgb += sunlight;
#endif
#ifdef POINT_LIGHTS
    vAlbedo = albedo.rgb;
    vWorld = world;
    vNormal = normal;
#endif
#endif
}
#endif

#ifdef FRAGMENT
#ifdef FADES
const float sieve[16] = float[](0.5, 8.5, 2.5, 10.5, 12.5, 4.5, 14.5, 6.5, 3.5, 11.5, 1.5, 9.5, 15.5, 7.5, 13.5, 5.5);
#endif

#ifdef STIPPLE
uniform mat4 _StippleThreshold;
uniform float _Transparency;
#endif

#ifdef DISSOLVE
uniform sampler2D _Detail;
uniform float _ClipAmount;
uniform float _ClipColorInt;
uniform vec4 _ClipColor1, _ClipColor2, _ClipColor3, _ClipColor4;

// Four bands of colour along the burning edge.
vec3 burn(vec3 color, float left)
{
    const float bandWidth = 0.035;
    float band = left / bandWidth;
    vec4 glow = band < 1.0 ? _ClipColor1 : band < 2.0 ? _ClipColor2 : band < 3.0 ? _ClipColor3 : _ClipColor4;
    return band < 4.0 ? mix(color, glow.rgb * _ClipColorInt, glow.a * saturate(_ClipAmount * 20.0)) : color;
}
#endif

#ifdef SHADOWED
uniform sampler2DShadow uShadowMap;
uniform vec2 uShadow; // texel size, strength

float sunVisibility()
{
#ifdef WIDE_SHADOW_FILTER
    float lit = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            lit += texture(uShadowMap, vShadowPoint + vec3(vec2(x, y) * uShadow.x, 0.0)) / 9.0;
#else
    vec3 aside = vec3(0.6, 0.3, 0.0) * uShadow.x;
    vec3 across = vec3(-aside.y, aside.x, 0.0);
    float lit = (texture(uShadowMap, vShadowPoint + aside) + texture(uShadowMap, vShadowPoint - aside)
               + texture(uShadowMap, vShadowPoint + across) + texture(uShadowMap, vShadowPoint - across)) * 0.25;
#endif
    vec2 fromCenter = vShadowPoint.xy * 2.0 - 1.0;
    float inside = saturate((1.0 - dot(fromCenter, fromCenter)) * 4.0);
    return 1.0 - (1.0 - lit) * inside * uShadow.y;
}
#endif

#ifdef POINT_LIGHTS
uniform int uLightCount;
uniform vec4 uLightPlaces[MAX_LIGHTS]; // position, 1 / range squared
uniform vec4 uLightColors[MAX_LIGHTS];

vec3 pointLight()
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < uLightCount; i++)
    {
        vec3 toLight = uLightPlaces[i].xyz - vWorld;
        float squared = dot(toLight, toLight) + 0.0001;
        float reach = saturate(1.0 - squared * uLightPlaces[i].w);
        sum += uLightColors[i].rgb * (reach * reach * saturate(dot(vNormal, toLight) * inversesqrt(squared)));
    }
    return sum * 0.58;
}
#endif

void main()
{
#ifdef FADES
    ivec2 dot = ivec2(gl_FragCoord.xy) & 3;
    if (vLeft < sieve[dot.x + dot.y * 4] / 16.0)
        discard;
#endif
#ifdef STIPPLE
    ivec2 cell = ivec2(gl_FragCoord.xy) & 3;
    if (_Transparency < _StippleThreshold[cell.x][cell.y])
        discard;
#endif
#ifdef DISSOLVE
    float left = texture(_Detail, vDetailUv).r * 0.999 - _ClipAmount;
    if (left < 0.0)
        discard;
#endif

#if defined(MOTION)
    outColor = vec4((vPlace.xy / vPlace.w - vLastPlace.xy / vLastPlace.w) * 0.5, 0.0, 1.0);
#elif !defined(DEPTH_ONLY)
    vec4 color = vColor;
#ifdef SHADOWED
    color.rgb += vSunlight * sunVisibility();
#endif
#ifdef POINT_LIGHTS
    color.rgb += vAlbedo * pointLight();
#endif
#ifdef TEXTURED
    color *= texture(_MainTex, vUv);
#endif
#ifdef DISSOLVE
    color.rgb = burn(color.rgb, left);
#endif

    float fog = saturate(vFog);
#ifdef ADDITIVE
    color.a *= 1.0 - fog;
#else
    color.rgb = mix(color.rgb, uFogColor.rgb, fog);
#endif
#ifdef OPAQUE
    outColor = vec4(color.rgb, 1.0);
#else
    outColor = blended(color.rgb, saturate(color.a));
#endif
#endif
}
#endif
