/*
 * Runs the opening of closed sockets, from the offer to the redraw. OfferOpening shows the
 * material for the selected numbers, the unlock button prices them again and asks, and a yes sends
 * the request. StartSocketOpenFX plays the effect with input held, and its delayed second half
 * lets input go and reads the item again.
 */
namespace ZV.UI;

// Opening further sockets for a price.
public sealed partial class JewelleryEquip
{
    private const string OpeningSound = "SndUI_Gem_Socket_01";

    private Picture _materialIcon = null!;
    private Label _materialLabel = null!;
    private Label _materialCostLabel = null!;
    private Table _materialTable = null!;

    private List<int> SelectedNumbers => Selected.ConvertAll(socket => socket.Number);

    public void StartSocketOpenFX()
    {
        _uiLock = true;
        Manager.Instance.RaiseShield();
        _escapeInfo ??= BackKey.Swallow();
        Selected.ForEach(socket => socket.PlayOpening());
        if (Selected.Count > 0)
            SoundHelper.startSound(OpeningSound);
        CallLater(Config.JewelleryIconChangeTime, _StartSocketOpenFX);
    }

    private void _StartSocketOpenFX()
    {
        Manager.Instance.LowerShield();
        BackKey.Release(ref _escapeInfo);
        // _uiLock is still set here, so the redraw leaves the opening effects running; Setup
        // clears it afterwards.
        SetupAgain();
        Host?.RefreshInvenInfos();
    }

    /// <summary>Each socket of the back needs one of the item's extra sockets.</summary>
    private bool CanOpenSelected() =>
        Selected is [.., var last] && last.Number - SocketsPerFace <= _selectedItem?.DBData.ExtraSocketCount;

    private void ExplainBackSockets(JewelSocket clicked)
    {
        // With a single extra socket the new pick replaces the other one instead of joining it.
        if (clicked.IsSelected && _selectedItem!.DBData.ExtraSocketCount == 1)
            Face.ForEach(socket => socket.IsSelected = socket == clicked);
        var needs = Selected
            .Select(socket => socket == Face[0] ? T_JEWELLERY_NEEDS_THIRD_SOCKET : T_JEWELLERY_NEEDS_FOURTH_SOCKET)
            .DefaultIfEmpty(T_JEWELLERY_CHOOSE_SOCKET);
        _desc_2.Text = string.Join('\n', needs.Select(text => text.Text()));
    }

    private void OfferOpening()
    {
        // CanOpenSelected has passed by now, which also rules out a null item: socket 4 needs 4 -
        // 2 = 2 extra sockets, and a null count fails that comparison.
        ShowAction(_unlock);
        var (material, count) = JewelPrices.ForSockets(_selectedItem!, SelectedNumbers).Materials[0];
        MessageBoxJewellerySocketOpen.ShowMaterial(_materialIcon, _materialLabel, _materialCostLabel, material, count);
        _materialTable.Reposition();
    }

    private void _onClickUnlockButton()
    {
        // Both are taken before the box opens, and the numbers are a new list, so the request
        // names the sockets that were priced even if the selection changes meanwhile.
        var (item, numbers) = (_selectedItem!, SelectedNumbers);
        var price = JewelPrices.ForSockets(item, numbers);
        var question = T_JEWELLERY_OPEN_QUESTION.Text();
        var box = Prompts.Show<MessageBoxJewellerySocketOpen>(
            eMessageBox.JewellerySocketOpen,
            T_JEWELLERY_OPEN,
            question
        );
        box?.Init(CurrencyType.Gold, 0, price.Money, question, price.Materials[0].ItemID, price.Materials[0].Count);
        box?.SetButtons(() =>
            Logic.Jewellery.ReqJewelSocketOpen(item.Idx, numbers, () => _desc_2.Text = T_JEWELLERY_CHOOSE_SOCKET.Text())
        );
    }
}
