/*
 * Reads the compiled design data once and shares it as static state: IdOf turns a row's name into
 * its ID, and Rows finds the row for an ID.
 */
using System.Text.Json;
using ZV.Engine;

namespace ZV.TestServer;

/// <summary>The server's own copy of the design data that the build has compiled.</summary>
internal static class SampleDesign
{
    private static readonly Dictionary<string, int> _ids = JsonSerializer.Deserialize<Dictionary<string, int>>(
        Read("ZParamKey.json")
    )!;

    public static ZParam3.ZParamData_Ziv Rows { get; } = Load();

    public static int IdOf(string row) => _ids[row];

    private static ZParam3.ZParamData_Ziv Load()
    {
        var rows = new ZParam3.ZParamData_Ziv();
        rows.Init(new MemoryStream(Read("ziv.bytes")));
        return rows;
    }

    /// <summary>
    /// The first content folder that has the file wins, and First throws if none does.
    /// </summary>
    private static byte[] Read(string file) =>
        File.ReadAllBytes(
            new HostOptions().ContentFolders.Select(folder => $"{folder}/gamedata/{file}").First(File.Exists)
        );
}
