using ZV.Content;
using ZV.Content.Design;

namespace ZV.Dev;

/// <summary>Finds the things of the sample game that no player can get or use.</summary>
internal sealed class SupplyCheck : ICheck
{
    public string Name => "supply";

    public IEnumerable<string> Run() =>
        Content.Design.SupplyCheck.Run(DesignSource.FromFolder(SampleContent.Source)).Select(fault => fault.ToString());
}
