/*
 * Holds acquired and unacquired titles in one list, and the worn title as an ID with a flag.
 * AddTitleInfo sets both when a title arrives selected and acquired, and GetCurrentTitle resolves
 * them back to the title.
 */
namespace ZV;

/// <summary>The hero's honorific titles and the one being worn.</summary>
public sealed class TitleContainer
{
    private readonly List<TitleInfo> _titleList = [];

    public int CurrentTitleZParamID { get; set; }
    public bool SelectedTitle { get; set; }

    /// <summary>The title window's choice, until the window closes and sends it.</summary>
    public int TempTitleZParamID { get; set; }

    public void AddTitleInfo(TitleInfo title)
    {
        _titleList.Add(title);
        // A title marked as selected but not acquired is listed without being worn. If several
        // qualify, the last one added wins.
        if (!title.Select || !title.IsAcquired)
            return;

        SelectedTitle = true;
        CurrentTitleZParamID = title.ID;
    }

    public List<TitleInfo> GetTitleList() => _titleList;

    /// <summary>
    /// With acquire false, unacquired titles are included too.
    /// </summary>
    public List<TitleInfo> GetTitleListByCategory(int category, bool acquire) =>
        _titleList.FindAll(title =>
            title.Category == category
            && (title.IsAcquired || !acquire)
            && Logic.Title.HasSameOrNoneAllianceType(title.AllianceType)
        );

    /// <summary>
    /// Also null when the worn ID is not in the list.
    /// </summary>
    public TitleInfo? GetCurrentTitle() => SelectedTitle ? GetTitleByID(CurrentTitleZParamID) : null;

    public TitleInfo? GetTitleByID(int id) => _titleList.Find(title => title.ID == id);

    public List<TitleInfo> SortTitleList(List<TitleInfo> titles)
    {
        // False sorts before true, so acquired titles come first, each group by ID. The given list
        // itself is reordered.
        titles.SortBy(title => (!title.IsAcquired, title.ID));
        return titles;
    }

    public void Clear()
    {
        _titleList.Clear();
        CurrentTitleZParamID = 0;
        SelectedTitle = false;
        TempTitleZParamID = 0;
    }
}
