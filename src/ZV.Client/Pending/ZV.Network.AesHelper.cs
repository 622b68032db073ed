/*
 * Provides one static string call whose single assignment supplies both deptError and the return
 * value.
 */
namespace ZV.Network;

public static class AesHelper
{
    public static string Decrypt(string Input, out string deptError) => deptError = NotBuilt.Value<string>();
}
