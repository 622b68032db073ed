using ZV.UI;

namespace ZV.Scenarios;

// Eyes and hands. A control is named by its node, or as "outer/inner" by nodes that lie somewhere above it too.
public sealed partial class Player
{
    private const int DragSteps = 10;
    private const float MenuSeconds = 0.5f;
    private const float RevealStrength = 13;

    /// <summary>A control must stay in reach this long, as a wait indicator often follows it by a frame.</summary>
    private const int SettlingFrames = 3;

    /// <summary>What the labels on the screen say, without their colours.</summary>
    public List<string> Texts() => [.. ShownLabels().Select(TextOf).Where(text => text != "")];

    public bool Sees(string text) => Texts().Exists(shown => shown.Contains(text));

    public void WaitForText(string text, float seconds = Patience) =>
        WaitUntil(() => Sees(text), seconds, $"the text '{text}'");

    /// <summary>Expects this line in the system's chat feed, and empties the feed.</summary>
    public static void ExpectInFeed(_ID_TextTable text, params object[] arguments)
    {
        var feed = ChatManager.Instance.GetListChatDataInfo(ChatMsgType.SYSTEM)!;
        Assert.Contains(text.Text(arguments), feed.Select(line => line.srcMessage));
        feed.Clear();
    }

    /// <summary>The active node of that name, or null.</summary>
    public SceneObject? Find(string path) => Nodes(path).FirstOrDefault();

    /// <summary>The middle of a part of the interface, in pixels.</summary>
    public static Vector2 MiddleOf(SceneObject part) =>
        Canvas.WorldToScreen(new(part.GetComponent<Element>()?.WorldRect.Center ?? part.Transform.Position.XY, 0));

    /// <summary>The middle of the box in pixels, if a touch there lands on it.</summary>
    public static Vector2? InReach(TouchBox box)
    {
        var pixel = Canvas.WorldToScreen(box.Transform.TransformPoint(new(box.Center, 0)));
        return IsOnScreen(pixel) && Pointer.HitAt(pixel) == box.SceneObject ? pixel : null;
    }

    public bool CanClick(string path) => Reachable(Nodes(path)) is not null;

    /// <summary>Waits until the pointer can reach the control, and clicks it.</summary>
    public void Click(string path) => ClickAt(PointOf(path));

    /// <summary>Clicks it twice, whatever comes under the pointer in between.</summary>
    public void DoubleClick(string path)
    {
        var pixel = PointOf(path);
        ClickAt(pixel);
        ClickAt(pixel);
        Wait(SettlingSeconds);
    }

    /// <summary>Clicks a button that is grey, and so only says why.</summary>
    public void ClickGray(string path) =>
        ClickAt(WaitToReach(() => Nodes(path), $"the grey button '{path}'", isGray: true));

    /// <summary>Opens a feature by its tile, after the main menu and the tile's category if need be.</summary>
    public void OpenFromMenu(string tile)
    {
        Wait(MenuSeconds);
        if (!WigMainMenu.IsMenuOpen)
        {
            // A finished quest asks to be handed in before the menu opens.
            var offer = WorldScreen.IfOpen<WinQuestInfo>();
            if (offer?.GetSimpleQuestInfo()?.QuestState == QuestState.Achieve)
            {
                Click("BtnComplete");
                Wait(MenuSeconds);
            }
            Click("buttonMainMenu");
            Wait(MenuSeconds);
        }
        if (!CanClick(tile))
        {
            var tiles = WorldScreen.Menu!.GetComponentsInChildren<MenuFeature>(includeInactive: true);
            Click($"mainButtonList{(int)tiles.First(feature => feature.Name == tile).Category}");
            Wait(MenuSeconds);
        }
        if (
            !CanClick(tile)
            && Find(tile) is { } far
            && far.GetComponentInParent<ScrollView>() is { ShouldMove: true } row
        )
        {
            ScrollViewReveal.Reveal(row, far.Transform, RevealStrength);
            Wait(MenuSeconds);
        }
        Click(tile);
        Wait(1);
    }

    /// <summary>Clicks the control that has exactly this caption.</summary>
    public void ClickText(string caption) =>
        ClickAt(
            WaitToReach(
                () => ShownLabels().Where(label => TextOf(label) == caption).Select(label => label.SceneObject),
                $"the caption '{caption}'"
            )
        );

    /// <summary>The middle of a control, in pixels, once the pointer can reach it.</summary>
    public Vector2 PointOf(string path) => WaitToReach(() => Nodes(path), $"the control '{path}'");

    /// <param name="pixel">From the bottom left.</param>
    public void ClickAt(Vector2 pixel, float heldSeconds = 0)
    {
        MoveTo(pixel);
        Button(down: true);
        Wait(heldSeconds);
        Button(down: false);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        MoveTo(from);
        Button(down: true);
        for (var step = 1; step <= DragSteps; step++)
            MoveTo(Vector2.Lerp(from, to, (float)step / DragSteps));
        Button(down: false);
    }

    public void Press(Key key, float heldSeconds = 0)
    {
        Input.FeedKey(key, true);
        Step();
        Wait(heldSeconds);
        Input.FeedKey(key, false);
        Step();
    }

    /// <summary>Types into the text box that is on top.</summary>
    public void Type(string text)
    {
        ClickAt(WaitToReach(() => Scenes.FindAll<TextInput>().Select(input => input.SceneObject), "a text box"));
        Input.FeedText(text);
        Step();
    }

    /// <summary>Types into the named text box.</summary>
    public void Fill(string input, string text)
    {
        Click(input);
        Input.FeedText(text);
        Step();
    }

    private static bool IsOnScreen(Vector2 pixel) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(pixel);

    private static string TextOf(Label label) => TextMarkup.Strip(label.Text);

    private static IEnumerable<Label> ShownLabels() => Scenes.FindAll<Label>().Where(label => label.IsActiveAndEnabled);

    private static IEnumerable<SceneObject> Nodes(string path) =>
        path.Split('/')
            .Aggregate(
                Scenes.FindAll<Canvas>().Select(canvas => canvas.Transform),
                (above, name) =>
                    above.SelectMany(node => node.GetComponentsInChildren<Transform>()).Where(node => node.Name == name)
            )
            .Select(node => node.SceneObject);

    // A caption is reached through the button that it lies on.
    private static Vector2? Reachable(IEnumerable<SceneObject> nodes, bool isGray = false)
    {
        foreach (var node in nodes)
        {
            var pixel = MiddleOf(node);
            if (
                IsOnScreen(pixel)
                && node.GetComponentInParent<TouchBox>() is { } box
                && Pointer.HitAt(pixel) == box.SceneObject
                && box.GetComponent<ButtonHandler>() is { Enabled: false } or { IsEnabled: false } == isGray
            )
                return pixel;
        }

        return null;
    }

    private Vector2 WaitToReach(Func<IEnumerable<SceneObject>> nodes, string what, bool isGray = false)
    {
        Vector2? pixel = null;
        var frames = 0;
        WaitUntil(
            () =>
            {
                pixel = Reachable(nodes(), isGray);
                frames = pixel is null ? 0 : frames + 1;
                return frames > SettlingFrames;
            },
            what: what
        );
        return pixel!.Value;
    }

    private void MoveTo(Vector2 pixel)
    {
        Input.FeedMouseMove(pixel);
        Step();
    }

    private void Button(bool down)
    {
        Input.FeedMouseButton(MouseButton.Left, down);
        Step();
    }
}
