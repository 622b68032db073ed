/*
 * Picks a random hint, with its picture, for the place being loaded. Show gets the destination's
 * content rows from ContentsFor, gathers the hints of their groups and draws one. Hide unloads the
 * texture that Show put in the picture, so each Show should be followed by a Hide.
 */
using ContentType = ZParam3.ZParamData_Ziv.LoadingContentType;

namespace ZV.UI;

/// <summary>The usual loading screen: a picture and a hint, drawn from those of the destination.</summary>
public sealed class NormalLoading : LoadingScreenController
{
    private Picture _imgBack = null!;
    private WigLoadingLabelLayoutSetter _WigLoadingLabelLayoutSetter = null!;

    public override void Show(LoadingScreenData? data)
    {
        base.Show(data);
        var hints = Design.GetAllData_LoadingContentGroupInfo().Values;
        // Data that is null or of another type gives a null destination, which ContentsFor answers
        // with field rows. A group named by two content rows puts its hints in the list twice.
        var hint = ContentsFor((data as NormalLoadingData)?.DestinationMapID)
            .SelectMany(content => hints.Where(row => row.Group == content.Group))
            .ToList()
            .Random();
        _WigLoadingLabelLayoutSetter.SetShown(hint is not null);
        if (hint is null)
            return;

        _WigLoadingLabelLayoutSetter.Init(
            TextInfo.LoadingContentGroupInfo.Title.Of(hint.Index),
            TextInfo.LoadingContentGroupInfo.Desc.Of(hint.Index),
            (ZParamData_Ziv.LoadingLayoutType)hint.LoadingLayoutType
        );
        _imgBack.Texture = ResourceManager.Instance.GetUnmanagedUITexture(hint.BackGroundImage);
    }

    public override void Hide()
    {
        base.Hide();
        ResourceManager.Instance.UnloadUnmanagedTexture(_imgBack.Texture);
    }

    private static List<Data_LoadingContentInfo> ContentsFor(int? destination)
    {
        var contents = Design.GetAllData_LoadingContentInfo();
        // Rows made for this very map win; those of its general type are used only when it has
        // none.
        if (contents.Values.Where(row => row.MapID == destination).ToList() is { Count: > 0 } own)
            return own;

        var type = destination is { } id ? TypeOf(id) : ContentType.LCT_Field;
        return contents.Values.Where(row => row.LoadingContentType == (int)type).ToList();
    }

    /// <summary>
    /// Maps are looked up before dungeons, so an ID found in both counts as a field. An unknown ID
    /// is logged and gives LCT_None, whose rows, if there are any, are then used.
    /// </summary>
    private static ContentType TypeOf(int destination)
    {
        if (Design.GetData_Map(destination) is not null)
            return ContentType.LCT_Field;
        if (Design.GetData_DungeonInfo(destination) is not null)
            return ContentType.LCT_Dungeon;

        Logger.error("Map, DungeonInfo에 존재하지 않는 ID : {0}", destination);
        return ContentType.LCT_None;
    }
}
