namespace ZV.UI;

public sealed partial class UIResolutionSupport
{
    private static readonly (float Width, float Height, string Devices)[] _presets =
    [
        (4, 3, "태블릿"),
        (3, 2, "태블릿"),
        (16, 9, "디폴트"),
        (18, 9, "G6, 갤럭시S8"),
        (18.5f, 9, "갤럭시 노트8 풀화면"),
        (16.7333f, 9, "갤럭시 노트8"),
        (15.039f, 9, "갤럭시 노트4 엣지"),
        (19.5f, 9, "아이폰X"),
        (16, 10, "태블릿"),
    ];

    /// <summary>
    /// The row nearest to the screen's shape applies. A layout may replace the usual shapes with its own.
    /// </summary>
    public List<ResolutionInfo> _resolution_infos =
    [
        .. _presets.Select(preset => new ResolutionInfo
        {
            _name = FormattableString.Invariant($"{preset.Width:F1}:{preset.Height:F1} - {preset.Devices}"),
            _width = preset.Width,
            _height = preset.Height,
        }),
    ];

    public bool IsEmpty() => _resolution_infos.Count == 0;

    public float GetLocalOffsetX(string resolution_name) =>
        _resolution_infos.Find(row => row._name == resolution_name)?._local_offset_x ?? 0;
}
