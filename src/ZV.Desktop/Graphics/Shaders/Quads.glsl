// The user interface.

uniform sampler2D uTexture;
uniform float uAlpha;
uniform vec4 uClip;     // centre, half size
uniform vec2 uClipEdge; // 1 / softness

varying vec4 vColor;
varying vec2 vUv;
#ifdef CLIPPED
varying vec2 vFromClipCenter;
#endif

#ifdef VERTEX
void main()
{
    gl_Position = uViewProjection * (uModel * vec4(aPosition, 1.0));
    vColor = blended(aColor.rgb, aColor.a * uAlpha);
    vUv = aUv;
#ifdef CLIPPED
    vFromClipCenter = aPosition.xy - uClip.xy;
#endif
}
#endif

#ifdef FRAGMENT
void main()
{
    vec4 color = vColor;
#ifdef TEXTURED
    vec4 texel = texture(uTexture, vUv);
#ifndef PREMULTIPLIED
    texel.rgb *= texel.a;
#endif
    color *= texel;
#endif
#ifdef GRAYSCALE
    color.rgb = vec3(luminance(color.rgb));
#endif
#ifdef CLIPPED
    vec2 inside = (uClip.zw - abs(vFromClipCenter)) * uClipEdge;
    color *= saturate(min(inside.x, inside.y));
#endif
    outColor = color;
}
#endif
