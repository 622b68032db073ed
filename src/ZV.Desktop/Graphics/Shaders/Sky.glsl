// The dome stays round the camera, behind everything. Its vertices have alpha 0; those of the clouds have alpha 1.

uniform vec4 _Color;
uniform vec4 _HorizonColor;
uniform vec4 g_vSunColor;
uniform float SunColorIntensity;
uniform float _Clouds;

varying vec3 vColor;
varying vec3 vDirection;

#ifdef VERTEX
void main()
{
    float cloud = aColor.a;
    float turn = uTime * 0.004 * cloud;
    mat2 drift = mat2(cos(turn), sin(turn), -sin(turn), cos(turn));
    vec3 point = aPosition;
    vec3 normal = aNormal;
    point.xz = drift * point.xz;
    normal.xz = drift * normal.xz;
    vec3 direction = normalize(point);

    // The horizon takes the fog's colour, so that far land melts into the sky.
    vec3 daylight = g_vSunColor.rgb * SunColorIntensity;
    vec3 horizon = mix(_HorizonColor.rgb * daylight, uFogColor.rgb, uFogColor.a);
    float height = 1.0 - pow(1.0 - saturate(direction.y), 4.0);
    vec3 sky = mix(horizon, _Color.rgb * daylight, height);
    sky += daylight * vec3(0.30, 0.24, 0.12) * pow(saturate(dot(direction, uSunDirection)), 10.0) * height;

    float shade = saturate(0.55 + 0.3 * dot(normal, uSunDirection) + 0.3 * normal.y);
    vec3 cloudColor = mix(mix(sky, daylight, 0.62), daylight, shade);
    vColor = mix(sky, cloudColor, cloud * _Clouds * saturate(direction.y * 9.0));
    vDirection = direction * (1.0 - cloud * step(0.001, _Clouds)) - uSunDirection * cloud * step(0.001, _Clouds);

    vec4 position = uViewProjection * vec4(point * 100.0, 0.0);
    gl_Position = vec4(position.xy, position.w * 0.999999, position.w);
}
#endif

#ifdef FRAGMENT
void main()
{
    float sun = smoothstep(0.9988, 0.9994, dot(normalize(vDirection), uSunDirection));
    outColor = vec4(vColor + g_vSunColor.rgb * (sun * SunColorIntensity), 1.0);
}
#endif
