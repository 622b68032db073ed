/*
 * Maps each box kind to a layout and makes dormant copies of it for _CreateMsgBox. Initial
 * registers the kinds and must run before a box is shown, since CopyTemplate refuses an
 * unregistered kind. A layout loads when its kind is first copied, and stays in _templates until
 * Destroy.
 */
namespace ZV.UI;

public sealed partial class MessageBoxManager
{
    private const string FallbackTemplate = "PreBundleMessageBoxYesNo";

    private readonly Dictionary<eMessageBox, (string Name, Lazy<Template?> Layout)> _templates = [];

    /// <summary>
    /// The result must match a resource name, so kinds whose resource is spelled differently are
    /// listed; PurchasePassivePoint gives "UIPrefab_MessageBoxBuyPassivePoint".
    /// </summary>
    public static string TemplateNameOf(eMessageBox kind) =>
        "UIPrefab_MessageBox"
        + kind switch
        {
            eMessageBox.PurchasePassivePoint => "BuyPassivePoint",
            eMessageBox.EnchantFariyResult => "EnchantFairyResult",
            eMessageBox.EvolutionFariyResult => "EvolutionFairyResult",
            eMessageBox.ShopPurchaseConfirm => "ShopPurchaseCorfirm",
            eMessageBox.CollectionProgress => "ScrollCollectionProgress",
            _ => kind.ToString(),
        };

    public void Initial()
    {
        foreach (var kind in Enum.GetValues<eMessageBox>())
            _addPrototype(kind, TemplateNameOf(kind));
    }

    public void _addPrototype(eMessageBox kind, string templateName)
    {
        // The first registration wins, so a second Initial without Destroy in between only logs
        // errors.
        if (_templates.ContainsKey(kind))
            Logger.error("The message box {0} is registered already; {1} is not used.", kind, templateName);
        else
            _templates[kind] = (templateName, new(() => LoadTemplate(templateName)));
    }

    /// <summary>Clears the boxes and forgets their layouts.</summary>
    public void Destroy()
    {
        Clear();
        _templates.Clear();
    }

    private static Template? LoadTemplate(string name) =>
        ResourceManager.Instance.LoadTemplate($"{Manager.UIPrefabPath}/{name}");

    /// <summary>A box that is not yet in the scene.</summary>
    private MessageBox? CopyTemplate(eMessageBox kind)
    {
        if (!_templates.TryGetValue(kind, out var entry))
        {
            Logger.error("등록되지 않은 메세지 박스타입 {0}", kind);
            return null;
        }

        if (entry.Layout.Value is null)
        {
            Logger.error("Loading {0} failed; the built-in yes/no box is used for now.", entry.Name);
            // Storing the fallback under this kind means that its own layout is not tried again
            // until Destroy and a new registration.
            _templates[kind] = entry = (entry.Name, new(LoadTemplate(FallbackTemplate)));
        }

        // Reached with a null layout only if the fallback failed to load too.
        if (entry.Layout.Value?.Root is not { } root)
            Logger.error("메세지 박스 만들기 실패");
        else if (root.GetComponent<MessageBox>() == null)
            Logger.error("메세지 박스 컴포넌트가 안 붙어 있다 {0}", kind);
        else
            return root.CopyDormant().GetComponent<MessageBox>();
        return null;
    }
}
