/*
 * Holds the table, read from a JSON file, that turns a hero clip name into a wing clip name; a
 * lookup without an entry yields an empty string, which WingObject answers with its default clip.
 */
using System.Text.Json;

namespace ZV;

/// <summary>Which wing clip goes with each of the hero's clips.</summary>
public sealed class WingAnimationData
{
    private Dictionary<string, string> _wingAniData = [];

    public void ResetWingAnimationData(string filename)
    {
        // A missing file leaves the table as it was, while a file that fails to parse empties it.
        if (ResourceManager.Instance.Load<TextAsset>($"GameData/WingAnimationInfo/{filename}") is not { } file)
        {
            Logger.error("JSON file was not fount : {0}", filename);
            return;
        }

        try
        {
            _wingAniData = Json.Deserialize<Dictionary<string, string>>(file.Text) ?? [];
        }
        catch (JsonException error)
        {
            Logger.error("Json 파일형식이 잘못되었다.  파일이름:{0} / e:{1}", filename, error.Message);
            Clear();
        }
    }

    /// <summary>Empty for a clip that has no partner.</summary>
    public string GetWingAniName(string charAni_name) => _wingAniData.GetValueOrDefault(charAni_name, "");

    public void Clear() => _wingAniData.Clear();
}
