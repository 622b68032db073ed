namespace ZV.UI;

// What labels and pictures show.
public static partial class InterfaceExtensions
{
    /// <summary>Writes two stats, or their values, into their labels.</summary>
    public static void ShowPair(this List<Label> labels, string first, string second) =>
        (labels[0].Text, labels[1].Text) = (first, second);

    /// <summary>Shows the label with that text; null hides it.</summary>
    public static void Show(this Label label, string? text)
    {
        label.SetShown(text is not null);
        label.Text = text ?? label.Text;
    }

    /// <summary>Names a grade in its colour; nothing for an item without one.</summary>
    public static void ShowGrade(this Label label, int grade) =>
        (label.Text, label.Tint) = (
            grade == 0 ? "" : ItemHelper.GetStringGrade((ItemGrade)grade),
            Formats.GradeHex(grade)
        );

    /// <summary>Names an item in its grade's colour.</summary>
    public static void ShowName(this Label label, Data_Item row) => label.ShowName(Names.Item(row.ID), row.Grade);

    public static void ShowName(this Label label, string name, int grade) =>
        (label.Text, label.Tint) = (name, Formats.GradeHex(grade));

    public static void ShowStat(this Label title, Label value, _ID_StatInfo stat, long amount) =>
        (title.Text, value.Text) = stat.Texts(amount);

    /// <summary>Writes a price or a requirement, in red where the player falls short of it.</summary>
    public static void ShowNeed(this Label label, long amount, bool met) =>
        (label.Text, label.Color) = (Formats.Grouped(amount), Formats.MetColor(met));

    /// <summary>Fills a line of an icon and a price, and tells whether the player can pay.</summary>
    public static bool ShowPrice(
        this Table line,
        Picture icon,
        Label label,
        CurrencyType currency,
        int price,
        bool check = true
    )
    {
        var affordable = !check || Holdings.Of(currency) >= price;
        icon.ShowCoin(currency);
        label.ShowNeed(price, affordable);
        line.Reposition();
        return affordable;
    }

    /// <summary>Shows a bar as that of the hero's experience, or of the account's awakening.</summary>
    public static void ShowExpKind(this Sprite bar, bool isAwakening) =>
        bar.SpriteName = isAwakening ? "awaken_exp_bar" : "exp_bar";

    /// <summary>Without a name, or an icon of that name, the picture stays as it is.</summary>
    public static void ShowIcon(this Picture picture, string? iconName)
    {
        if (!string.IsNullOrEmpty(iconName))
            picture.Texture = ResourceManager.Instance.GetIcon(iconName) ?? picture.Texture;
    }

    /// <summary>Takes the icon off the picture, and gives its memory back.</summary>
    public static void ReleaseIcon(this Picture picture)
    {
        ResourceManager.Instance?.unloadTexture(picture.Texture);
        picture.Texture = null;
    }

    public static void ShowCoin(this Picture picture, CurrencyType currency) =>
        picture.ShowIcon(Logic.Shop.getCurrencyIconName(currency));

    public static void ShowCoin(this Picture picture, Shared.CostSet price) =>
        picture.ShowCoin(CurrencyContainer.ConvertToCurrencyType(price));

    /// <summary>Hides the picture when there is no name.</summary>
    public static void ShowOrHide(this Picture picture, string? icon)
    {
        picture.SetShown(!string.IsNullOrEmpty(icon));
        picture.ShowIcon(icon);
    }

    /// <summary>Shows a picture of the interface rather than an icon.</summary>
    public static void ShowArt(this Picture picture, string name) =>
        picture.Texture = string.IsNullOrEmpty(name) ? null : ResourceManager.Instance.GetUITexture(name);

    /// <summary>Hides the picture for whoever belongs to no realm.</summary>
    public static void ShowCrest(this Picture picture, AllianceType realm, Realms.Crest crest = Realms.Crest.Plain) =>
        picture.ShowOrHide(realm.IsRealm ? realm.CrestIcon(crest) : null);

    public static void ShowPortrait(this Picture picture, int hero, int secondClass) =>
        picture.Texture = Logic.Heroes.GetHeroPortraitIconName((_ID_Hero)hero, secondClass) is { Length: > 0 } name
            ? ResourceManager.Instance.GetIcon(name)
            : null;

    /// <summary>The sprite stays as laid out where the language has no picture of its own.</summary>
    public static void ShowLocalized(this Sprite sprite, _ID_ResourceLocalization resource)
    {
        if (Utility.GetResourceLocalizationString(resource) is { Length: > 0 } name)
            sprite.SpriteName = name;
    }

    /// <summary>The picture stays as laid out where the language has none of its own.</summary>
    public static void ShowLocalized(this Picture picture, _ID_ResourceLocalization resource)
    {
        if (Utility.GetResourceLocalizationString(resource) is { Length: > 0 } name)
            picture.Texture = ResourceManager.Instance.GetUITexture(name) ?? picture.Texture;
    }

    /// <summary>A medal for the first three places, the text for any other.</summary>
    public static void ShowPlace(this Sprite medal, Label label, int place, string text)
    {
        medal.Enabled = place is >= 1 and <= 3;
        label.Text = medal.Enabled ? "" : text;
        if (medal.Enabled)
            medal.SpriteName = $"icon_number_{place}";
    }

    /// <summary>A place in a ranking; a dash for whoever has none.</summary>
    public static void ShowPlace(this Sprite medal, Label label, int place) =>
        medal.ShowPlace(label, place, place < 1 ? Formats.None : $"{place}");
}
