namespace ZV.UI;

/// <summary>The built-in message boxes, which work before the interface's root and the design data are there.</summary>
internal static class PreBundleBox
{
    public const string Ok = "PreBundleMessageBox";
    public const string YesNo = "PreBundleMessageBoxYesNo";

    public static MessageBox Show(Transform? parent, string title, string text, string layout = Ok)
    {
        var box =
            ResourceManager.Instance.Load<MessageBox>(Manager.UIPrefabPath, layout)
            ?? throw new InvalidOperationException($"The built-in box '{layout}' is missing.");
        box.Transform.SetParent(parent, keepWorldPose: false);
        box.RaisePanels(Constants.DEPTH_MESSAGE_BOX);
        box.setTitleAndDesc(title, text);
        box.SetCallbackCloseFinished(() => box.SceneObject.Destroy());
        return box;
    }
}
