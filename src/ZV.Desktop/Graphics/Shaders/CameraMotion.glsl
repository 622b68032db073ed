// How far the camera's own movement has carried each pixel, as a share of the picture.

#ifdef FRAGMENT
uniform sampler2D _CameraDepthTexture;
uniform mat4 uToLastView;

void main()
{
    vec3 now = vec3(vUv, texture(_CameraDepthTexture, vUv).r) * 2.0 - 1.0;
    vec4 last = uToLastView * vec4(now, 1.0);
    outColor = vec4((now.xy - last.xy / last.w) * 0.5, 0.0, 1.0);
}
#endif
