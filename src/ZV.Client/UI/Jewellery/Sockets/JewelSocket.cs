/*
 * Draws one numbered socket and keeps two jewels apart: the one that the item's link names, and
 * the one on show. Reset has to run for each item, as it finds the link by the socket's number and
 * then shows the linked jewel. Show may be called again with another jewel, which changes only the
 * display; the gap between the two makes the socket pending and drives the trend arrows. Two
 * effects hang on the socket's back: a glow while a fitted jewel is on show, and a separate one
 * for opening or fitting, which StopEffects ends.
 */
using Shared;

namespace ZV.UI;

/// <summary>One socket of the socket editor, with the stats of the jewel that it shows.</summary>
public sealed class JewelSocket : Component
{
    private const int GlowOffset = 18;
    private const int OpeningOffset = 20;

    private Sprite _iconBack = null!;
    private Picture _socketIcon = null!;
    private SceneObject _lockIcon = null!;
    private SceneObject _outLine = null!;
    private ItemSlot _jewelSlot = null!;
    private SceneObject _options = null!;
    private List<Label> _optionName = [];
    private List<Label> _optionValue = [];
    private List<Sprite> _arrows = [];
    private InterfaceEffect? _onFX;
    private InterfaceEffect? _workFX;

    /// <summary>From 1.</summary>
    public int Number { get; private set; }

    /// <summary>Null while the socket is closed.</summary>
    public JewelLink? Link { get; private set; }

    /// <summary>The fitted jewel, or one that is placed and not yet fitted.</summary>
    public Item? Jewel { get; private set; }
    /// <summary>
    /// Looked up in the bag on each read, so it is null for a closed socket and also for an open
    /// one whose index the bag can't find.
    /// </summary>
    public Item? Fitted => Link is null ? null : Holdings.Bag.GetItemByIdx(Link.ItemIdx);
    public bool IsPending => Jewel is not null && Jewel.Idx != Link?.ItemIdx;

    public bool IsSelected
    {
        get => _outLine.ActiveSelf;
        set => _outLine.SetActive(value);
    }

    public void Init(int number, Action clicked)
    {
        Number = number;
        _iconBack.SceneObject.OnTap(clicked, offset: false);
        _jewelSlot.SetCallbackWhenTouch(_ => clicked());
    }

    public void Reset(Item? owner)
    {
        Link = owner?.DBData.JewelLinkList?.Find(link => link.Socket == Number);
        IsSelected = false;
        ShowOptions(true);
        Show(Fitted);
    }

    public void Show(Item? jewel)
    {
        Jewel = jewel;
        _lockIcon.SetActive(Link is null);
        _socketIcon.Enabled = Link is not null && jewel is null;
        if (Link is not null)
            _socketIcon.ShowIcon(Sockets.IconOf((SocketType)Link.SocketType));
        _jewelSlot.SetShown(jewel is not null);
        JewelLook.Show(_jewelSlot, jewel, 1);
        _jewelSlot.SetLock(jewel?.IsLock == true);
        JewelLook.ShowStats(_optionName, _optionValue, jewel?.ZParamID ?? 0, jewel?.EnchantLV ?? 0);
        // The stats must be written before this, as a line's arrow is shown only where its value
        // label has text.
        var trend = Trend();
        foreach (var (line, arrow) in _arrows.Index())
        {
            arrow.SpriteName = Formats.ArrowOf(trend);
            arrow.Enabled = trend != 0 && _optionValue[line].Text != "";
        }
        if (jewel is null || IsPending)
            _onFX?.Hide();
        else
            (_onFX ??= new($"FX_UI_Jewellery_Equip_{(Number % 2 == 1 ? "Left" : "Right")}", GlowOffset, 2)).Show(
                _iconBack
            );
    }

    public void ShowOptions(bool shown) => _options.SetActive(shown);

    public void PlayOpening() => Play("FX_UI_Jewellery_Slot_Unlock");

    public void PlayFitting() => Play("FX_UI_Jewellery_Equip_Socket");

    public void StopEffects() => _workFX?.Destroy();

    private void Play(string effect)
    {
        StopEffects();
        _workFX = new(effect, OpeningOffset);
        _workFX.Show(_iconBack);
    }

    /// <summary>
    /// Whether the shown jewel is better (1) or worse (-1) than the fitted one. Another stat counts as better.
    /// </summary>
    private int Trend()
    {
        if (Jewel is null)
            return 0;

        var shown = ItemHelper.GetSpecificJewellData(Jewel.ZParamID, Jewel.EnchantLV);
        var fitted = Fitted is { } old ? ItemHelper.GetSpecificJewellData(old.ZParamID, old.EnchantLV) : null;
        // The first stat alone decides for all arrows. With no fitted jewel the result is 1; the
        // same stat at 30 against 25 is better, and the fitted jewel against itself gives 0, which
        // hides the arrows.
        return shown is null || fitted?.Option1 != shown.Option1
            ? 1
            : shown.Option1_Value.CompareTo(fitted.Option1_Value);
    }
}
