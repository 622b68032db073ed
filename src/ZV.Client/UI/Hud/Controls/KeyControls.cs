/*
 * Turns key presses into holds and clicks on the buttons of the interface, and offers the movement
 * keys as a tilt that the movement pad reads. OnUpdate looks through the bindings each frame: a
 * new press goes to Press, which finds the button for the current skill page, and a release ends
 * the hold noted in _held. CanReach guards the buttons, so a key does no more than a finger could.
 * Typing in a text field counts as letting go of the keys.
 */
namespace ZV.UI;

/// <summary>
/// Lets keys work the controls, as further fingers would: what is hidden, covered or disabled does not react.
/// </summary>
public sealed class KeyControls : Behaviour
{
    private static readonly (Key Key, Control Control)[] _bindings =
    [
        (Key.W, Control.Forward),
        (Key.Up, Control.Forward),
        (Key.S, Control.Back),
        (Key.Down, Control.Back),
        (Key.A, Control.Left),
        (Key.Left, Control.Left),
        (Key.D, Control.Right),
        (Key.Right, Control.Right),
        (Key.Space, Control.Attack),
        (Key.Digit1, Control.Skill1),
        (Key.Digit2, Control.Skill2),
        (Key.Digit3, Control.Skill3),
        (Key.Digit4, Control.Skill4),
        (Key.Digit5, Control.Item1),
        (Key.Digit6, Control.Item2),
        (Key.Digit7, Control.Item3),
        (Key.Digit8, Control.Item4),
        (Key.Digit9, Control.Item5),
        (Key.Digit0, Control.Item6),
        (Key.Tab, Control.SkillPage),
        (Key.LeftShift, Control.Dodge),
        (Key.RightShift, Control.Dodge),
    ];

    private const int SecondaryPage = 1;

    /// <summary>
    /// The button that each key went down on. A release goes to that button even if the skill page
    /// has turned since.
    /// </summary>
    private readonly Dictionary<Key, SceneObject> _held = [];
    private WigBattleController _battle = null!;
    private SceneObject _dodge = null!;
    private int _page;

    /// <summary>
    /// Skill1 to Skill4 and Item1 to Item6 must stay in unbroken order, as Press subtracts the
    /// first of each group to get an index: Skill3 - Skill1 = 2, the third button.
    /// </summary>
    private enum Control
    {
        Forward,
        Back,
        Left,
        Right,
        Attack,
        Skill1,
        Skill2,
        Skill3,
        Skill4,
        Item1,
        Item2,
        Item3,
        Item4,
        Item5,
        Item6,
        SkillPage,
        Dodge,
    }

    /// <summary>How the keys tilt the movement pad.</summary>
    internal static Vector2 Tilt() =>
        new(Amount(Control.Right) - Amount(Control.Left), Amount(Control.Forward) - Amount(Control.Back));

    internal static bool CanReach(SceneObject target) => CanReach(target, target.Transform.Position);

    /// <summary>A finger put down at that point of the interface would land on the target.</summary>
    internal static bool CanReach(SceneObject target, Vector3 point)
    {
        // Without an interface camera the pattern fails, and the target counts as out of reach.
        if (!target.ActiveInHierarchy || Hud.UICamera?.WorldToScreenPoint(point).XY is not { } onScreen)
            return false;

        return new Rect(0, 0, Screen.Width, Screen.Height).Contains(onScreen) && Pointer.HitAt(onScreen) == target;
    }

    protected override void OnUpdate()
    {
        // The secondary page can close while it is the current one; the keys then go back to the
        // first page.
        if (_page == SecondaryPage && !_battle.IsOpenSecondarySkill())
            TurnTo(0);

        foreach (var (key, control) in _bindings)
        {
            if (!Input.IsTyping && Input.WasPressed(key))
                Press(key, control);
            // Remove succeeds once for each hold, so the button is released a single time.
            if ((Input.IsTyping || !Input.IsHeld(key)) && _held.Remove(key, out var button))
                Pointer.Hold(button, false);
        }
    }

    protected override void OnDisable()
    {
        // No update would see the keys come up after this, and the buttons would stay held.
        foreach (var button in _held.Values)
            Pointer.Hold(button, false);
        _held.Clear();
    }

    /// <summary>
    /// Two keys for one control count once: W with Up gives 1, not 2. In Tilt opposite keys cancel
    /// out, so W with S gives 0.
    /// </summary>
    private static int Amount(Control control)
    {
        foreach (var binding in _bindings)
        {
            if (binding.Control == control && Input.IsHeld(binding.Key) && !Input.IsTyping)
                return 1;
        }
        return 0;
    }

    private void Press(Key key, Control control)
    {
        switch (control)
        {
            case Control.Attack:
                Hold(key, _battle.NormalAttackSlot.SceneObject);
                break;
            case >= Control.Skill1 and <= Control.Skill4:
                // A page with fewer buttons than the key asks for gives null, which Hold ignores.
                Hold(key, _battle.Pages[_page].ElementAtOrDefault(control - Control.Skill1)?.SceneObject);
                break;
            case >= Control.Item1 and <= Control.Item6:
                Hold(key, WorldScreen.QuickSlotBar?.GetItemQuickslotBtn(control - Control.Item1)?.SceneObject);
                break;
            // The page has no button of its own to test here, so the attack button stands for the
            // battle controls as a whole.
            case Control.SkillPage when CanReach(_battle.NormalAttackSlot.SceneObject):
                TurnPage();
                break;
            case Control.Dodge when CanReach(_dodge):
                Pointer.Click(_dodge);
                break;
        }
    }

    private void Hold(Key key, SceneObject? button)
    {
        if (button is not null && CanReach(button) && _held.TryAdd(key, button))
            Pointer.Hold(button, true);
    }

    private void TurnPage()
    {
        var next = NextPage();
        // NextPage gives the current page back when the first page is showing and no other can be
        // opened.
        if (next == _page)
            Prompts.Tell(T_REFUSED_RING);
        TurnTo(next);
    }

    private int NextPage()
    {
        // Looks at the later pages in turn and falls back to 0, the first page, if none fits. With
        // three pages, the secondary closed and page 2 filled, page 0 leads to 2; from 2 the range
        // is empty and leads to 0.
        var pages = _battle.Pages;
        return Enumerable
            .Range(_page + 1, pages.Length - _page - 1)
            .FirstOrDefault(page => page == SecondaryPage ? _battle.IsOpenSecondarySkill() : pages[page].Count > 0);
    }

    private void TurnTo(int page)
    {
        // The old hints go before the new ones come, so that turning to the same page leaves its
        // hints on.
        _battle.Pages[_page].ForEach(button => button.ShowKeyHint(false));
        _battle.Pages[page].ForEach(button => button.ShowKeyHint(true));
        _page = page;
    }
}
