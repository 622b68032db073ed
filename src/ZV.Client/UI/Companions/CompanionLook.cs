namespace ZV.UI;

/// <summary>What the fairy, mount and wing windows write and open in the same way.</summary>
internal static class CompanionLook
{
    public static string Graded(int grade, string text) => $"[{ItemHelper.GetGradeTextColor(grade)}]{text}[-]";

    public static string FrameOf(int grade) => $"window_slot_{grade}";

    public static string GoldPrice(long gold) =>
        Holdings.Gold < gold ? $"[FF0000]{Formats.Grouped(gold)}[-]" : Formats.Grouped(gold);

    public static void ShowGoldIcon(Picture icon) =>
        icon.ShowIcon(CurrencyContainer.GetCostTypeInfo(CurrencyType.Gold)?.Icon);

    public static void ShowStat(Label title, Label value, _ID_StatInfo stat, int amount)
    {
        Utility.GetStatNameAndValueToString(stat, amount, out var name, out var figure);
        (title.Text, value.Text) = (name, figure);
    }

    public static void SetEnabled(SceneObject button, bool enabled, _ID_TextTable why = T_REFUSED_WAIT)
    {
        var handler = button.GetOrAddComponent<ButtonHandler>();
        if (handler.IsEnabled != enabled)
            handler.SetUsable(enabled, why: why.Text());
    }

    /// <summary>Shows one of a button's two variants, or neither where it does not apply.</summary>
    public static void ShowEither(SceneObject yes, SceneObject no, bool condition, bool applies = true)
    {
        yes.SetActive(applies && condition);
        no.SetActive(applies && !condition);
    }

    public static void SetActive(List<SceneObject> nodes, bool active) => nodes.ForEach(node => node.SetActive(active));

    public static void ShowFirst(IEnumerable<SceneObject> nodes, int count)
    {
        foreach (var (i, node) in nodes.Index())
            node.SetActive(i < count);
    }

    public static void ShowStars(Grid stars, int grade)
    {
        ShowFirst(stars.Transform.Children.Select(star => star.SceneObject), grade);
        stars.Reposition();
    }

    /// <summary>Gives each row its entry and hides the rows that are left over.</summary>
    public static void FillRows<TRow, TEntry>(List<TRow> rows, IReadOnlyList<TEntry> entries, Action<TRow, TEntry> fill)
        where TRow : Component
    {
        foreach (var (i, row) in rows.Index())
        {
            row.SceneObject.SetActive(i < entries.Count);
            if (i < entries.Count)
                fill(row, entries[i]);
        }
    }

    public static void ShowSimpleView(int itemID)
    {
        if (KnownItem(itemID) is { } row)
            ItemHelper.ShowSimpleView(row, true, WinID.NONE, Constants.DEPTH_ITEM_TOOLTIP, null);
    }

    public static void ShowMaterialPopup(int itemID)
    {
        if (KnownItem(itemID) is null)
            return;

        var popup = WorldScreen.CreatePopup<PotionDetailInfo>(PotionDetailInfo.Layout, 0);
        popup?.SetPotionDetailInfo(new Item(new() { ZParamID = itemID }));
        popup?.SetMode(PotionDetailInfo.DISPLAY_MODE.DM_SIMPLE);
    }

    public static T? OpenOver<T>(WinID id)
        where T : WindowBase
    {
        var window = WorldScreen.Window<T>(id);
        window?.Open();
        return window;
    }

    public static T? ShowResultBox<T>(eMessageBox kind, _ID_TextTable title, Action confirmed)
        where T : MessageBox
    {
        var box = Prompts.Show<T>(kind, title, "");
        box?.setButtonInfo(MessageBox.ButtonType._1, confirmed);
        return box;
    }

    /// <summary>What was marked as new has been seen.</summary>
    public static void ForgetNew(BadgeType type)
    {
        if (BadgeManager.GetDataCount(type) == 0)
            return;

        BadgeManager.ClearBadge(type);
        BadgeManager.SaveData(type);
    }

    private static Data_Item? KnownItem(int itemID)
    {
        var row = ItemRow.Of(itemID);
        if (row is null)
            Logger.error("재료 아이템 ID가 유효하지 않습니다. ID : {0}", itemID);
        return row;
    }
}
