#ifdef FRAGMENT
void main()
{
    outColor = texture(_MainTex, vUv);
}
#endif
