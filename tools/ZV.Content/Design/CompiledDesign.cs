using ZParam3;

namespace ZV.Content.Design;

/// <summary>The three files that the game loads, good only if there are no faults.</summary>
/// <param name="Names">The id of every named row.</param>
public sealed record CompiledDesign(
    byte[] Data,
    byte[] English,
    IReadOnlyDictionary<string, int> Names,
    IReadOnlyList<ContentFault> Faults
)
{
    public byte[] KeyTable => System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(Names);

    public CompiledDesign ThrowIfFaulty() =>
        Faults.Count == 0 ? this : throw new InvalidDataException(string.Join('\n', Faults));

    public ZParamData_Ziv Load()
    {
        var store = new ZParamData_Ziv();
        store.Init(new MemoryStream(ThrowIfFaulty().Data));
        return store;
    }
}
