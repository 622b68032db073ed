using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

/// <summary>A card of the board: its two faces, one on top of the other, and what the upper one gives.</summary>
public sealed partial class PassiveCardItem : RecordCell<PassiveCardItemCellData>
{
    private const string EffectPrefix = "FX_UI_PassiveCard_";
    private const int EffectQueueOffset = 10;

    private List<Panel> _objPassiveCards = [];
    private List<Picture> _objFrames = [];
    private List<Picture> _texCards = [];
    private List<SceneObject> _texBacks = [];
    private List<SceneObject> _objCardLocks = [];
    private SceneObject _objContentsBeforeActive = null!;
    private SceneObject _objButtonsBeforeActive = null!;
    private SceneObject _objContentsAfterActive = null!;
    private SceneObject _objButtonsAfterActive = null!;
    private SceneObject _btnChange = null!;
    private SceneObject _btnActivation = null!;
    private SceneObject _btnEnchant = null!;
    private SceneObject _btnReset = null!;
    private InterfaceEffect? _effect;

    public enum PassiveCardState
    {
        ACTIVE,
        ACTIVE_BACK,
        INACTIVE,
        INACTIVE_BACK,
    }

    private int Order => _currentCellData?.Order ?? 0;
    private int Direction => _currentCellData?.Direction ?? CardRows.Front;
    private int Level => _currentCellData?.RecordOf(Direction)?.Lv ?? 0;

    public bool Shows(int order, int direction) => this.IsShown() && Order == order && Direction == direction;

    public void ShowPassiveCardActivateFX(Action? callback) => Play("Activation", callback);

    public void ShowPassiveCardEnchantFX(bool multiple, Action? callback) =>
        Play(multiple ? "Enchant_02" : "Enchant_01", callback);

    public void ShowPassiveCardResetFX(Action? callback) => Play("Activation", callback);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnChange.OnTap(_OnTouchChange);
        _btnActivation.OnTap(() => Cards.OpenPassiveCardActivateUI(Order, Direction));
        _btnEnchant.OnTap(() => Cards.OpenPassiveCardEnchantUI(Order, Direction, Level));
        _btnReset.OnTap(() => Cards.OpenPassiveCardResetUI(Order, Direction, Level));
    }

    protected override void Draw(PassiveCardItemCellData place)
    {
        place.Direction = place.RecordOf(CardRows.Front) is { IsUsed: false } ? CardRows.Back : CardRows.Front;
        _SetCard(place, CardRows.Front);
        _SetCard(place, CardRows.Back);

        var card = place.RecordOf(Direction);
        _objContentsBeforeActive.SetActive(card is null);
        _objButtonsBeforeActive.ShowInsteadOf(_objContentsAfterActive, card is null);
        _objButtonsAfterActive.SetActive(card is not null);
        _btnChange.SetActive(place.PassiveCardDataList.Count > 0);
        if (place.RowOf(Direction) is not { } row)
            return;

        _labelName.Text = Names.PassiveCard(row.Index);
        if (card is null)
        {
            _SetStatsInactive(row);
            return;
        }

        ShowAppraisal(card, row);
        _SetStatsAndValues(card, row);
        _btnEnchant.SetUsable(card.Lv < Cards.GetMaxPassiveCardLevel(), why: T_REFUSED_AT_BEST);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _effect?.Hide();
    }

    private void _SetCard(PassiveCardItemCellData place, int direction)
    {
        _SetState(
            direction - 1,
            (Activated: place.RecordOf(direction) is not null, OnTop: direction == place.Direction) switch
            {
                (true, true) => PassiveCardState.ACTIVE,
                (true, false) => PassiveCardState.ACTIVE_BACK,
                (false, true) => PassiveCardState.INACTIVE,
                _ => PassiveCardState.INACTIVE_BACK,
            }
        );
        _texCards[direction - 1].ShowIcon(place.RowOf(direction)?.CardIconPath);
    }

    private void _SetState(int index, PassiveCardState state)
    {
        var faceUp = state == PassiveCardState.ACTIVE;
        _objFrames[index].SetShown(faceUp);
        _texCards[index].SceneObject.ShowInsteadOf(_texBacks[index], faceUp);
        _objCardLocks[index].SetActive(state is PassiveCardState.INACTIVE or PassiveCardState.INACTIVE_BACK);
        _objPassiveCards[index].Depth = Cards.GetWindowDepth() + (faceUp || state == PassiveCardState.INACTIVE ? 2 : 1);
    }

    private void _OnTouchChange() =>
        Cards.ReqPassiveCardChange(Order, Direction == CardRows.Front ? CardRows.Back : CardRows.Front, Cards.UpdateUI);

    private void Play(string name, Action? callback)
    {
        var face = _texCards[Direction - 1];
        var effect = _effect = new(EffectPrefix + name, EffectQueueOffset);
        effect.Show(face);
        CallLater(
            effect.Duration,
            () =>
            {
                effect.Destroy();
                callback?.Invoke();
            }
        );
    }
}
