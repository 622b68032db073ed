using System.Text.Json;

namespace ZV.UI;

/// <summary>
/// A look in the preferences, as hexadecimal text: a byte for each preset in use, then the look as JSON.
/// </summary>
internal sealed record StoredLook(int FacePreset, int BodyPreset, DNADescription Look)
{
    /// <summary>Null when there is none, or it cannot be read.</summary>
    public static StoredLook? Read(string key)
    {
        try
        {
            return
                Convert.FromHexString(Preferences.GetString(key)) is [var face, var body, .. var json]
                && JsonSerializer.Deserialize<DNADescription>(json) is { } look
                ? new((sbyte)face, (sbyte)body, look)
                : null;
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            return null;
        }
    }

    public void Write(string key) =>
        Preferences.SetString(
            key,
            Convert.ToHexString([(byte)FacePreset, (byte)BodyPreset, .. JsonSerializer.SerializeToUtf8Bytes(Look)])
        );
}
