namespace ZV;

/// <summary>The switches by which an edition shows or hides whole contents, buttons and portals.</summary>
public sealed class ContentsHideInfo : Singleton<ContentsHideInfo>
{
    private Dictionary<ContentName, bool>? dic_contents;

    public void SetDicContentHideInfo() =>
        dic_contents ??= Design
            .GetAllData_ContentHide()
            .Values.ToDictionary(row => (ContentName)row.ContentName, row => row.ContentOnOff == 1);

    /// <summary>True when the content is switched on; one without a row is off.</summary>
    public bool GetContentHideInfo(ContentName name) => dic_contents?.GetValueOrDefault(name) == true;

    public int GetContentHideInfoCustomValue1(ContentName name) =>
        Design.GetAllData_ContentHide().Values.FirstOrDefault(row => row.ContentName == (int)name)?.CustomValue1 ?? 0;
}
