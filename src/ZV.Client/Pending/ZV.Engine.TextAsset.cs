/*
 * Exposes an asset's content as a byte array, requested on each read.
 */
namespace ZV.Engine;

public class TextAsset
{
    public byte[] Bytes => NotBuilt.Value<byte[]>();
}
