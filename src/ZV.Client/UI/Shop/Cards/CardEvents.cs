namespace ZV.UI;

/// <summary>The effects and sounds of a card as it rises and turns.</summary>
public sealed class CardEvents : Component
{
    private const string Effects = "FX_UI_Gambling_";
    private const int LastPlainGrade = 4;
    private RandomSlot _slot = null!;
    private int _brilliance;
    private string _sound_name = "";

    private readonly List<InterfaceEffect> _effects = [];

    public Action? CompletedAni { get; set; }

    public void SetInfo(int startGrade, int grade, int subgrade, string itemName, string iconName, int amount)
    {
        _slot.SetInfo(startGrade, grade, subgrade, itemName, iconName, amount);
        _brilliance = grade > LastPlainGrade ? 2 : 1;
    }

    public void Reset()
    {
        _effects.ForEach(effect => effect.Destroy());
        _effects.Clear();
        _slot.ShowBack(true);
        _sound_name = "";
    }

    public bool MaxGrade() => _slot.MaxGrade();

    public void NextOpen()
    {
        _slot.NextOpen();
        Show($"Carde_Up_0{(int)_slot.GetCurrentGrade()}");
        if (_slot.GetCurrentGrade() == RandomSlot.CardGrade.Grade_6)
            Show("Cardeffect_04", InterfaceEffect.Behind);
    }

    public void Sound(string name) => _sound_name = name;

    public void CardEvent()
    {
        _slot.ShowBack(false);
        Show($"Open_Lighting_0{_brilliance}");
        if (_sound_name != "")
            SoundHelper.startSound(_sound_name, Transform.Position);
    }

    public void CardOpen()
    {
        Show($"Carde_Flashing_0{_brilliance}");
        CompletedAni?.Invoke();
    }

    private void Show(string name, int queueOffset = 1)
    {
        InterfaceEffect effect = new(Effects + name, queueOffset);
        effect.Show(GetComponentInChildren<Sprite>()!, parent: Transform.Parent);
        _effects.Add(effect);
    }
}
