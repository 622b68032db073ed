// Blurs along edges, where drawing with several samples for each pixel would be too slow.

#ifdef FRAGMENT
float brightness(ivec2 pixel, ivec2 last)
{
    return luminance(texelFetch(_MainTex, clamp(pixel, ivec2(0), last), 0).rgb);
}

void main()
{
    ivec2 last = textureSize(_MainTex, 0) - 1;
    ivec2 pixel = ivec2(vUv / uTexel);
    float a = brightness(pixel + ivec2(-1, -1), last);
    float b = brightness(pixel + ivec2(1, -1), last);
    float c = brightness(pixel + ivec2(-1, 1), last);
    float d = brightness(pixel + ivec2(1, 1), last);

    vec2 slope = vec2(b + d - a - c, c + d - a - b);
    vec2 reach = vec2(-slope.y, slope.x) / (length(slope) + 0.02) * 0.9;
    reach += slope / (length(slope) + 0.02) * 0.15;
    outColor = (texture(_MainTex, vUv + reach * uTexel) + texture(_MainTex, vUv - reach * uTexel)) * 0.5;
}
#endif
