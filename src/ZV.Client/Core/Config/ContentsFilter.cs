/*
 * Keeps three shared lists of what is blocked (languages, contents and community languages) and
 * answers lookups against them. Download fills them in stages: the built-in defaults, then a local
 * document, then a fetched and decrypted one. Both documents pass through Apply to Parsing, which
 * empties the lists and refills them with ReadNames, so a later document replaces an earlier one
 * and is not merged with it. Download is an iterator and advances only while its caller steps
 * through it; until Init or Parsing has run, the lists are empty and nothing is blocked.
 */
using System.Collections;
using ZV.Network;

namespace ZV;

/// <summary>The contents that an operator can switch off.</summary>
public enum CONTENTS_BLOCK_TYPE
{
    NONE,
    ACCOUNT_WAREHOUSE,
}

/// <summary>The languages, contents and community features that the operator has switched off.</summary>
public static class ContentsFilter
{
    private const int FilterVersion = 110;
    private const int DownloadAttempts = 5;
    private const string AddressResource = "contents_filter_front";
    private const string LocalDocument = "contents_filter_local";
    private const string UnknownLanguage = "ZParamData_Ziv.LanguageType 에 없는 값이 입력되었습니다. {0} : {1}";
    private const string UnknownContent = "CONTENTS_BLOCK_TYPE 에 없는 값이 입력되었습니다. {0} : {1}";

    private static readonly List<LanguageType> _list_language_block = [];
    private static readonly List<CONTENTS_BLOCK_TYPE> _list_content_block = [];
    private static readonly List<LanguageType> _list_comunity_block = [];

    public static bool IsBlock_Language(LanguageType language_block_type) =>
        _list_language_block.Contains(language_block_type);

    public static bool IsBlock_Contents(CONTENTS_BLOCK_TYPE content_block_type) =>
        _list_content_block.Contains(content_block_type);

    public static bool IsBlock_Comunity(LanguageType language_block_type) =>
        _list_comunity_block.Contains(language_block_type);

    /// <summary>
    /// The cast is unchecked, so a number without a LanguageType member raises no exception and is
    /// looked up like the rest.
    /// </summary>
    public static bool IsBlock_Comunity(int language_block_type) => IsBlock_Comunity((LanguageType)language_block_type);

    /// <summary>Without any document, only Simplified Chinese is offered.</summary>
    public static void Init()
    {
        ClearFillter();
        // Only languages get a default; the other two lists stay empty, so contents and community
        // features start unblocked.
        _list_language_block.AddRange(Enum.GetValues<LanguageType>().Except([LanguageType.LT_SimpleChinese]));
    }

    public static void ClearFillter()
    {
        _list_language_block.Clear();
        _list_content_block.Clear();
        _list_comunity_block.Clear();
    }

    /// <summary>The key of this client's section, or failing that of the first.</summary>
    public static string GetContentFilterVersion(Dictionary<string, object> document)
    {
        var key = $"Contents_Filter_{FilterVersion}";
        // An empty document has no first key, and the lookup in Parsing then finds no section.
        return document.ContainsKey(key) ? key : document.Keys.FirstOrDefault("");
    }

    public static void Parsing(Dictionary<string, object> entire_object)
    {
        // Runs before the section is checked, so a document without a usable section also removes
        // the defaults from Init.
        ClearFillter();
        if (
            entire_object.GetValueOrDefault(GetContentFilterVersion(entire_object))
            is not Dictionary<string, object> section
        )
            return;

        ReadNames(section.GetValueOrDefault("Language_Bock"), _list_language_block, UnknownLanguage);
        ReadNames(section.GetValueOrDefault("Contents_Block"), _list_content_block, UnknownContent);
        ReadNames(section.GetValueOrDefault("Comunity_Block"), _list_comunity_block, UnknownLanguage);
        // A missing entry counts as "ON" and case is ignored; a value that is not a string becomes
        // null and turns the log off.
        Logger.SetErrorLogEnable(
            "ON".Equals(section.GetValueOrDefault("LogError_OnOff", "ON") as string, StringComparison.OrdinalIgnoreCase)
        );
    }

    /// <summary>Applies the defaults, then the document that ships with the content, then the operator's.</summary>
    public static IEnumerator Download()
    {
        Init();
        Apply(Resources.Load<TextAsset>(LocalDocument)?.Text);
        if (Resources.Load<TextAsset>(AddressResource) is not { } address)
            yield break;

        // The random query value makes the address new for each Download, so no cache can answer
        // it; the attempts below share it.
        var url = $"{address.Text.Trim()}?p={Guid.NewGuid()}";
        for (var attempt = 0; attempt < DownloadAttempts; attempt++)
        {
            var request = Utility.CreateUncachedRequest(url);
            yield return request.Send();
            // Only a request error leads to another attempt. After five, the lists stay as the
            // defaults or the local document left them.
            if (request.Error is not null)
                continue;

            Apply(AesHelper.Decrypt(request.Text, out _));
            yield break;
        }
    }

    private static void Apply(string? text)
    {
        if (text is not null && Json.ParseObject(text) is { } document)
            Parsing(document);
    }

    private static void ReadNames<T>(object? names, List<T> list, string error)
        where T : struct, Enum
    {
        // A missing entry, or one that is not a string array, adds nothing.
        foreach (var name in names as string[] ?? [])
        {
            // Caught per name, so one unknown name is logged and the rest are still read.
            // Enum.Parse minds case and also takes digits: "1" gives ACCOUNT_WAREHOUSE.
            try
            {
                list.Add(Enum.Parse<T>(name));
            }
            catch (Exception e) when (e is ArgumentException or OverflowException)
            {
                Logger.error(error, name, e.Message);
            }
        }
    }
}
