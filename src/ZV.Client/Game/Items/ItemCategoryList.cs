/*
 * Answers two kinds of question about item categories. The authored tree gives the middle
 * categories under a main one and the sub categories under those, in their authored order. Three
 * tables translate between categories and names, and they stay empty until Init has run, so names
 * cannot be looked up before that. The tree does not depend on Init.
 */
namespace ZV;

/// <summary>An authored tree of item categories for filters, and the categories' working names.</summary>
public sealed class ItemCategoryList : Component
{
    /// <summary>
    /// Searches take the first node that matches, so a second node for the same category would not
    /// be reached by them.
    /// </summary>
    public List<CategoryTreeStep1> categoryTreeList = [];

    private Dictionary<ItemMainCategory, string> mainCate_NameDict = [];
    private Dictionary<ItemMiddleCategory, string> midCate_NameDict = [];
    private Dictionary<ItemSubCategory, string> subCate_NameDict = [];

    public void Init()
    {
        // Init builds whole new tables, so calling it again is harmless. In all three, "ALL"
        // belongs to the None category.
        mainCate_NameDict = new()
        {
            [IC_Main_None] = "ALL",
            [IC_Main_Equipment] = "장비",
            [IC_Main_UseItem] = "전투보조",
            [IC_Main_Consume] = "소모성",
            [IC_Main_Material] = "재료",
        };
        // Not every middle category has a name: IC_Middle_UniqueMaterial, for one, is absent, and
        // its lookup gives null.
        midCate_NameDict = new()
        {
            [IC_Middle_None] = "ALL",
            [IC_Middle_Weapon] = "무기",
            [IC_Middle_Armor] = "방어구",
            [IC_Middle_Accessory] = "악세사리",
            [IC_Middle_Potion] = "포션",
            [IC_Middle_Scroll] = "스크롤",
            [IC_Middle_PowerStone] = "마력수정",
            [IC_Middle_FireCracker] = "폭죽",
            [IC_Middle_Loudspeaker] = "확성기",
            [IC_Middle_TeleportScroll] = "귀환서",
            [IC_Middle_RandomizeBox] = "랜덤박스",
            [IC_Middle_PackageBox] = "패키지박스",
            [IC_Middle_PunitiveTicket] = "토벌권",
            [IC_Middle_EnchantStone_Grade1] = "강화석 I",
            [IC_Middle_EnchantStone_Grade2] = "강화석 II",
            [IC_Middle_EnchantStone_Grade3] = "강화석 III",
            [IC_Middle_EnchantStone_Grade4] = "강화석 IV",
            [IC_Middle_GradeStone] = "승급석",
            [IC_Middle_GradeStone_Grade2] = "초승급석",
            [IC_Middle_SkillMaterial] = "스킬재료",
            [IC_Middle_RideMaterial] = "탈것재료",
            [IC_Middle_WingMaterial] = "날개재료",
            [IC_Middle_FairyMaterial] = "수호요정재료",
            [IC_Middle_CostumeMaterial] = "코스튬재료",
            [IC_Middle_SuccessionStone] = "계승석",
            [IC_Middle_Relic] = "유물",
            [IC_Middle_Customizing] = "커스터마이징",
            [IC_Middle_Event] = "이벤트",
            [IC_Middle_SpellPatternStone] = "마법문양",
            [IC_Middle_jewellery] = "보석",
            [IC_Middle_Perforation_Scroll] = "천공주문서",
            [IC_Middle_OutLawPotion] = "무법지대포션",
        };
        subCate_NameDict = new()
        {
            [IC_Sub_None] = "ALL",
            [IC_Sub_BigSword] = "큰 검",
            [IC_Sub_Sword] = "작은 검",
            [IC_Sub_Staff] = "지팡이",
            [IC_Sub_Head] = "머리방어구",
            [IC_Sub_Chest] = "몸통방어구",
            [IC_Sub_Boots] = "다리방어구",
            [IC_Sub_Gloves] = "팔방어구",
            [IC_Sub_EarRing] = "귀걸이",
            [IC_Sub_Ring] = "반지",
            [IC_Sub_Necklace] = "목걸이",
            [IC_Sub_Bracelet] = "팔찌",
            [IC_Sub_Brooch] = "브로치",
        };
    }

    /// <summary>
    /// Builds a new list, so the caller may change it without touching the tree.
    /// </summary>
    public List<ItemMainCategory> GetMainCategoryList() => categoryTreeList.ConvertAll(node => node.mainCategory);

    public List<ItemMiddleCategory> GetMiddleCategoryList(ItemMainCategory main) =>
        Under(main).ConvertAll(node => node.middleCategory);

    /// <summary>
    /// Copies the authored list, and gives an empty one when either the main or the middle category
    /// is not in the tree.
    /// </summary>
    public List<ItemSubCategory> GetSubCategoryList(ItemMainCategory main, ItemMiddleCategory middle) =>
        [.. Under(main).Find(node => node.middleCategory == middle)?.subCategoryList ?? []];

    /// <summary>
    /// Null for a category without a name, or for any category before Init.
    /// </summary>
    public string? GetCategoryNameByMainCategory(ItemMainCategory category) =>
        mainCate_NameDict.GetValueOrDefault(category);

    public string? GetCategoryNameByMiddleCategory(ItemMiddleCategory category) =>
        midCate_NameDict.GetValueOrDefault(category);

    public string? GetCategoryNameBySubCategory(ItemSubCategory category) =>
        subCate_NameDict.GetValueOrDefault(category);

    /// <summary>
    /// Searches the table by value, so "장비" gives IC_Main_Equipment. An unknown name gives the
    /// enum's zero value, not an error, and so do the two methods below.
    /// </summary>
    public ItemMainCategory GetMainCategoryByNameDictionary(string name) =>
        mainCate_NameDict.LastOrDefault(entry => entry.Value == name).Key;

    public ItemMiddleCategory GetMiddleCategoryByNameDictionary(string name) =>
        midCate_NameDict.LastOrDefault(entry => entry.Value == name).Key;

    public ItemSubCategory GetSubCategoryByNameDictionary(string name) =>
        subCate_NameDict.LastOrDefault(entry => entry.Value == name).Key;

    /// <summary>
    /// May return the authored list itself, so callers here only read it. An unknown main category
    /// gives an empty list, which spares them a null check.
    /// </summary>
    private List<CategoryTreeStep2> Under(ItemMainCategory main) =>
        categoryTreeList.Find(node => node.mainCategory == main)?.categoryTreeList2 ?? [];
}

/// <summary>A main category and what is under it.</summary>
[Authored]
public sealed class CategoryTreeStep1
{
    public ItemMainCategory mainCategory;
    /// <summary>
    /// Left empty, the main category is still listed but offers no middle ones.
    /// </summary>
    public List<CategoryTreeStep2> categoryTreeList2 = [];
}

/// <summary>A middle category and what is under it.</summary>
[Authored]
public sealed class CategoryTreeStep2
{
    public ItemMiddleCategory middleCategory;
    /// <summary>
    /// GetSubCategoryList returns a copy of this, in the same order.
    /// </summary>
    public List<ItemSubCategory> subCategoryList = [];
}
