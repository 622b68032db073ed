using CollectionType = ZParam3.ZParamData_Ziv.CollectionType;

namespace ZV.UI;

/// <summary>A button and a help button for each category, in the order of the categories.</summary>
public sealed class WigCollectionEntry : Widget
{
    private List<SceneObject> _slots = [];
    private List<SceneObject> _helpSlots = [];

    public Action<CollectionType>? Callback_Button { get; set; }
    public Action<CollectionType>? Callback_Help_Button { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var type in Enum.GetValues<CollectionType>().Take(_slots.Count))
        {
            _slots[(int)type].OnTap(() => Callback_Button?.Invoke(type));
            _helpSlots[(int)type].OnTap(() => Callback_Help_Button?.Invoke(type));
        }
    }
}
