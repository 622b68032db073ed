/*
 * Wraps DisplayInfo, which pairs a region code with ids; both start empty, not null.
 */
namespace ZV.Network;

public class ServerRegionGroupBox
{
    public class DisplayInfo
    {
        public string RegionCode = "";
        public List<int> zparamIDList = [];
    }
}
