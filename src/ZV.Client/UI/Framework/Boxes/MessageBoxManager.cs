/*
 * Turns requests into boxes on _stackMsgBoxs, whose last element is the top one. The Show
 * overloads end in _Show, which has _CreateMsgBox copy a template, hide the former top and push
 * the new box, and then announces it. Close takes a box out and, if it was the top, shows and
 * announces the one beneath. The shield in Ui is told of each change of top, so code that alters
 * the stack must keep the two in step.
 */
namespace ZV.UI;

/// <summary>Shows message boxes. They form a stack of which only the top is visible.</summary>
public sealed partial class MessageBoxManager : SingletonMB<MessageBoxManager>
{
    public const int AllButtons = (int)MessageBox.ButtonType.MAX;

    private const int DefaultDepth = Constants.DEPTH_MESSAGE_BOX;

    [Runtime]
    private readonly List<MessageBox> _stackMsgBoxs = [];
    private Action<MessageBox?>? _showCallback;

    /// <summary>
    /// Without an instance the comparison is with null, which gives false.
    /// </summary>
    public static bool IsAnyOpen => Instance?.GetActiveCount() > 0;

    /// <summary>
    /// The back key is on by default here, while a MessageBoxInfo built directly leaves it off.
    /// </summary>
    public MessageBox? Show(
        string? title,
        string? desc,
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    ) => _Show(new(title, desc, type, soundName, buttonCount, depth, useBackKey));

    public MessageBox? Show(
        _ID_TextTable title,
        _ID_TextTable desc,
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    ) => Show(title.Text(), desc.Text(), type, soundName, buttonCount, useBackKey, depth);

    /// <summary>
    /// For boxes whose texts the caller fills in afterwards, as Prompts.CountDown does.
    /// </summary>
    public MessageBox? Show(
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    ) => Show("", "", type, soundName, buttonCount, useBackKey, depth);

    /// <summary>
    /// T must fit the component on the template of that type, as the cast throws otherwise.
    /// </summary>
    public T? Show<T>(
        string? title,
        string? desc,
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    )
        where T : MessageBox => (T?)Show(title, desc, type, soundName, buttonCount, useBackKey, depth);

    public T? Show<T>(
        _ID_TextTable title,
        _ID_TextTable desc,
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    )
        where T : MessageBox => (T?)Show(title, desc, type, soundName, buttonCount, useBackKey, depth);

    public T? Show<T>(
        eMessageBox type = eMessageBox.OK,
        string soundName = Constants.MESSAGE_BOX_SOUND,
        int buttonCount = AllButtons,
        bool useBackKey = true,
        int depth = DefaultDepth
    )
        where T : MessageBox => (T?)Show(type, soundName, buttonCount, useBackKey, depth);

    /// <summary>The notice for a content that is not ready yet.</summary>
    public MessageBox? ShowReady() => Show(T_COMMON_NOTICE, T_MESSAGE_BOX_PREPARE_CONTENTS);

    /// <summary>
    /// The callback also runs when no box could be made, and then receives null.
    /// </summary>
    public MessageBox? _Show(MessageBoxInfo info)
    {
        var box = _CreateMsgBox(info);
        Announce(box);
        return box;
    }

    public MessageBox? GetTop() => _stackMsgBoxs.LastOrDefault();

    /// <summary>
    /// Counts by IsActived, so the result can be lower than the height of the stack.
    /// </summary>
    public int GetActiveCount() => _stackMsgBoxs.Count(box => box.IsActived);

    /// <summary>
    /// Holds one callback: a new one replaces the last, and null removes it.
    /// </summary>
    public void SetShowCallback(Action<MessageBox?>? callback) => _showCallback = callback;

    /// <summary>
    /// Returns true even when there is no box to pass the key to.
    /// </summary>
    public bool OnTouchBackButton()
    {
        GetTop()?.OnTouchBackButton();
        return true;
    }

    public void CloseAndNextBoxOpen()
    {
        if (GetTop() is { } top)
            Close(top);
    }

    /// <summary>Takes the box off the stack if it is the top one.</summary>
    public bool _Remove(MessageBox? box) => box is not null && box == GetTop() && _stackMsgBoxs.Remove(box);

    /// <summary>Destroys every box without running a button's action.</summary>
    public void Clear()
    {
        // The stack is emptied before anything is destroyed, so a box shown by a callback
        // meanwhile lands on a fresh stack and survives the loop.
        var boxes = _stackMsgBoxs.ToArray();
        _stackMsgBoxs.Clear();
        foreach (var box in Enumerable.Reverse(boxes))
        {
            Ui?.OnShieldHelperDisappear(box);
            box.SceneObject.DestroyNow();
        }

        // A box's last callback may have shown another.
        if (_stackMsgBoxs.Count == 0)
            Ui?.HideShield();
    }

    /// <summary>
    /// With A, B and C stacked, closing C shows B again, while closing B only takes it out and
    /// leaves C visible. A box already taken off by _Remove no longer counts as the top, so the one
    /// beneath is not shown.
    /// </summary>
    internal void Close(MessageBox box)
    {
        var wasTop = _Remove(box);
        _stackMsgBoxs.Remove(box);
        box.SceneObject.Destroy();
        if (!wasTop)
            return;

        Ui?.OnShieldHelperDisappear(box);
        if (GetTop() is not { } next)
            return;

        next.SetShown(true);
        // The show callback therefore runs again for a box that was announced before.
        Announce(next);
    }

    private void Announce(MessageBox? box)
    {
        Ui?.OnShieldHelperAppear(box);
        _showCallback?.Invoke(box);
    }

    private MessageBox? _CreateMsgBox(MessageBoxInfo info)
    {
        // Leaves before the stack is touched, so a failed request keeps the present top visible.
        if (CopyTemplate(info.BoxType) is not { } box)
            return null;

        (box.Transform.LocalPosition, box.Transform.LocalScale) = (new(0, 0, -info.Depth), Vector3.One);
        box.RaisePanels(info.Depth);
        box.SetUseBackKey(info.UseBackKey);
        box.setTitleAndDesc(info.TitleName, info.Desc);
        // Must precede the Add below, after which GetTop would return the new box itself.
        if (GetTop() is { } covered)
        {
            covered.SetShown(false);
            Ui?.OnShieldHelperDisappear(covered);
        }

        _stackMsgBoxs.Add(box);
        // Counted after the Add, so the first is MsgBox(1). Names can repeat: with three open,
        // closing the second makes the next one MsgBox(3) again.
        box.Name = $"MsgBox({_stackMsgBoxs.Count})";

        // Woken at the scene's root, so that the box sets itself up even while the interface is hidden.
        box.SetShown(true);
        box.SceneObject.Wake();
        SceneObject.AddChild(box.SceneObject);
        box.SetButtonCount(info.ButtonCount);
        SoundHelper.startSound(info.SoundName, Transform.Position);
        return box;
    }
}
