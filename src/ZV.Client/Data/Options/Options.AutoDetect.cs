namespace ZV;

public static partial class Options
{
    /// <summary>The quality levels that suit each graphics chip.</summary>
    public sealed class AutoDetect
    {
        private const string Default = "Default";

        private Data? _current;

        /// <summary>By vendor.</summary>
        public Dictionary<string, List<Data>> DataList { get; } = [];

        public void addData(string vendor, Data entry)
        {
            DataList.TryAdd(vendor, []);
            DataList[vendor].Add(entry);
        }

        /// <summary>
        /// This machine's entry, else the default one, else everything low; null when there are no entries at all.
        /// </summary>
        public Data? getCurrent() =>
            DataList.Count == 0
                ? null
                : _current ??= Find(Device.GraphicsVendor, Device.GraphicsName) ?? Find(Default, Default) ?? new();

        private Data? Find(string vendor, string name) =>
            DataList.GetValueOrDefault(vendor)?.Find(entry => entry.GPUCodeName == name);

        public sealed record Data(
            string GPUCodeName = "",
            OptionQuality CommonLevel = default,
            OptionQuality ShadowLevel = default,
            OptionQuality FXLevel = default,
            OptionQuality PostProcessLevel = default,
            OptionQuality MaximumPostProcess = default,
            OptionQuality MaximumFrame = default
        );
    }
}
