// Put before every program. A program holds both stages, told apart by VERTEX and FRAGMENT.
// Uniforms that start with "u" are set by the renderer; all others are material properties.

#ifdef VERTEX
#define varying out
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec3 aNormal;
layout(location = 4) in uvec4 aBones;
layout(location = 5) in vec4 aWeights;
#else
#define varying in
out vec4 outColor;
#endif

uniform mat4 uModel;
uniform mat4 uViewProjection;
uniform vec3 uCameraPosition;
uniform vec3 uSunDirection; // towards the sun
uniform vec3 uSunColor;
uniform vec4 uFogPlane;     // dotted with a world position: 0 where the fog starts, 1 where it ends
uniform vec4 uFogColor;     // alpha is 0 without fog
uniform float uTime;

float saturate(float value) { return clamp(value, 0.0, 1.0); }
float luminance(vec3 color) { return dot(color, vec3(0.2126, 0.7152, 0.0722)); }

// Every program writes premultiplied colour, so one blend function serves: additive output just has no alpha.
vec4 blended(vec3 color, float alpha)
{
#ifdef ADDITIVE
    return vec4(color * alpha, 0.0);
#else
    return vec4(color * alpha, alpha);
#endif
}
