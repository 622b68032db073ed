namespace ZV.UI;

/// <summary>A cheat that needs no server: its name in green, or a grey note that the place is free.</summary>
public sealed class ClientOnlyCheatSlot : RecordCell<ClientOnlyCheatCellData>
{
    private Label indexLabel = null!;

    public ClientOnlyCheatCellData? Data => _currentCellData;

    public override void SetSelected(bool selected) => Data?.Selected = selected;

    public void OnTouch() => TellTouch(Data);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(OnTouch);
    }

    protected override void Draw(ClientOnlyCheatCellData cheat)
    {
        (indexLabel.Text, indexLabel.Color) = cheat.Action_Callback is null
            ? ("할당되지 않음", Color.Gray)
            : (cheat.Callback_Name, new Color(0, 1, 0, 1));
    }
}
