namespace ZV.UI;

/// <summary>A card's place on the table. Taps raise it grade by grade, then turn it.</summary>
public sealed class RandomItem : Component
{
    private CardEvents _card = null!;
    private long _itemIdx;
    private CurrencyType _currentyType;
    private int _param;
    private Action<CurrencyType, int, long>? _callback_showTooltip;

    public bool IsOpen { get; private set; }

    public void SetInfo(CurrencyType type, int param) => (_currentyType, _param) = (type, param);

    public void SetInfo(int startGrade, int grade, int subgrade, string itemName, string iconName, int amount) =>
        _card.SetInfo(startGrade, grade, subgrade, itemName, iconName, amount);

    public void SetItemIdx(long itemIdx) => _itemIdx = itemIdx;

    public long GetItemIdx() => _itemIdx;

    public void SetCallback(Action<long>? card_callback, Action<CurrencyType, int, long>? tooltip_callback)
    {
        _card.CompletedAni = () => card_callback?.Invoke(_itemIdx);
        _callback_showTooltip = tooltip_callback;
    }

    public void Reset()
    {
        IsOpen = false;
        _card.Reset();
    }

    public void Open(bool sound_play) =>
        _nextOpen("SndUI_Gambling_Card_02_Switching", "SndUI_Gambling_Open_02", sound_play);

    public void Open()
    {
        IsOpen = true;
        _card.GetComponent<ClipPlayer>()?.Play("PlayAni");
    }

    public void OnClick()
    {
        if (IsOpen)
            _callback_showTooltip?.Invoke(_currentyType, _param, _itemIdx);
        else
            _nextOpen("SndUI_Gambling_Card_01_Switching", "SndUI_Gambling_Open_01", true);
    }

    protected override void OnCreate() => _card.GetComponent<PositionTween>()?.Duration /= Rng.Range(0.8f, 1.2f);

    private void _nextOpen(string card_sound_name, string open_sound_name, bool card_sound_play)
    {
        if (!_card.MaxGrade())
        {
            _card.NextOpen();
            return;
        }

        if (card_sound_play)
            SoundHelper.startSound(card_sound_name, Transform.Position);
        _card.Sound(open_sound_name);
        Open();
    }
}
