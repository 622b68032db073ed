namespace ZV.UI;

/// <summary>Points at the equip button of a recommended item, when the hero wears nothing of its kind.</summary>
public sealed class NewbieGuide_RecommandItem : NewbieGuide
{
    public override void Init() => MessageCenter.Instance?.Add<Message_RecommandItem>(OnRecommended);

    public override void DeactiveNewbieGuide()
    {
        base.DeactiveNewbieGuide();
        MessageCenter.Instance?.Remove<Message_RecommandItem>(OnRecommended);
    }

    private static int? KindOf(Item item) => Design.GetData_Item(item.ZParamID)?.SubCategory;

    private void OnRecommended(object? sender, Message_RecommandItem message) =>
        Frame(
            Below(sender as Component, "ButtonEquip"),
            !Holdings.Bag.refEquipItemList.Exists(worn => KindOf(worn) == KindOf(message.item))
        );
}
