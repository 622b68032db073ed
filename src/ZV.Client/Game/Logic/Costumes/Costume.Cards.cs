/*
 * Builds the lookup tables for the current hero's costumes and, from them, the cards, the filtered
 * list and the stat totals. _SetZParamData has to come first, because cards are made from its
 * dress and weapon lists and levels are looked up in its enchant and stat tables.
 * SetPossessionEffect in turn needs the cards to find a costume's stat group. Results are kept in
 * Me.CostumeContainer, so a change in owned costumes shows up after the cards and totals are built
 * again.
 */
using static ZParam3.ZParamData_Ziv.CostumeType;
using static ZV.CostumeContainer;

namespace ZV.Logic;

// The tables derived from the design rows, and the cards of the costume window.
// An enchant group's row at position p applies at level p; a stat group's entry at position p holds level p + 1.
public static partial class Costume
{
    public static void SetCostumeCardDataList() =>
        Me.CostumeContainer.ListCostumeCardData.Replace(
            Me.CostumeContainer.ListDress.Concat(Me.CostumeContainer.ListWeapon)
                .Select(row => FillCard(new() { zparamData = row }))
        );

    public static void SetFilteredCostumeCardItemDataList()
    {
        var type = Me.CostumeContainer.CurrShowType == ListShowType.Dress ? CT_Body : CT_Weapon;
        var filter = Me.CostumeContainer.CurrFilterType;
        // False sorts before true, so owned costumes come first, and within both halves the design
        // order decides. A filter other than All or Activated leaves the costumes not owned.
        Me.CostumeContainer.ListFilteredCostumeCardData.Replace(
            Me.CostumeContainer.ListCostumeCardData.Where(card =>
                    card.zparamData.Hide != 1
                    && card.Type == type
                    && (filter == ListFilterType.All || card.isActive == (filter == ListFilterType.Activated))
                )
                .OrderBy(card => (!card.isActive, card.zparamData.Order))
        );
    }

    /// <summary>Sums the stats of every owned costume.</summary>
    public static void SetPossessionEffect()
    {
        List<CostumeEffectData> lines = [];
        foreach (var costume in Me.CostumeContainer.GetHaveCostumeList().Values)
        {
            // Cards exist just for the current hero's costumes, so an owned costume without one is
            // logged and adds nothing to the sums.
            if (Me.CostumeContainer.GetCostumeCardItemData(costume.ZParamID) is { } card)
                lines.AddRange(LinesAt(card.zparamData.StatGroupID, costume.EnchantLevel));
            else
                Logger.error("해당 클래스에 costumeCardItemData가 존재하지 않습니다. zparamID = {0}", costume.ZParamID);
        }
        // Lines of the same stat merge into one: 10 from one costume and 15 from another give a
        // single line of 25. The sums go into new objects, so the stat table keeps its values.
        Me.CostumeContainer.ListPossessionEffect.Replace(
            lines
                .GroupBy(line => line.statZParamID, line => line.statValue)
                .Select(stat => new CostumeEffectData { statZParamID = stat.Key, statValue = stat.Sum() })
        );
    }

    /// <summary>The lines of that level, then locked ones for the stats that later levels open.</summary>
    public static List<CostumeEffectData> GetCostumeEffectData(int statGroupID, int enchantLevel)
    {
        List<CostumeEffectData> lines = [.. LinesAt(statGroupID, enchantLevel)];
        // Skipping as many entries as the level leaves the levels above it. Suppose level 1 has
        // stat A and level 3 adds stat B: at level 1, level 2 is passed over for having no more
        // lines than are known, and B comes from level 3 with the value it has there.
        foreach (var later in LevelsOf(statGroupID).Skip(enchantLevel))
        {
            if (later.CostumeEffectDatas.Count > lines.Count)
                lines.AddRange(
                    later.CostumeEffectDatas.FindAll(line =>
                        !lines.Exists(known => known.statZParamID == line.statZParamID)
                    )
                );
        }
        // At level 0 the lines are those of level 1, and they show as locked because 0 is below
        // their opening level. The flag is written to the table's own entries, so it has to be set
        // anew on each call.
        lines.ForEach(line => line.isLock = enchantLevel < line.openLevel);
        return lines;
    }

    private static void _SetZParamData()
    {
        var heroID = (int)Me.CurrentHeroID;
        Me.CostumeContainer.ListDress = Design
            .GetAllData_CostumeInfo()
            .Values.Where(row => row.OwnerHero == heroID && row.Type == (int)CT_Body)
            .ToList();
        Me.CostumeContainer.ListWeapon = Design
            .GetAllData_CostumeInfo()
            .Values.Where(row => row.OwnerHero == heroID && row.Type == (int)CT_Weapon)
            .ToList();
        // Grouping keeps the order in which the rows arrive, and that position is later taken as
        // the level, so the design rows must come in level order.
        Me.CostumeContainer.DicEnchantInfo = Design
            .GetAllData_CoustumeEnchantInfo()
            .Values.GroupBy(row => row.GroupID)
            .ToDictionary(group => group.Key, group => group.ToList());
        Me.CostumeContainer.CostumeStatInfoTable = new();
        foreach (var group in Design.GetAllData_CoustumeStatInfo().Values.GroupBy(row => row.GroupID))
            Me.CostumeContainer.CostumeStatInfoTable.AddGroup(group.Key, StatGroupOf(group));
    }

    private static CostumeStatGroup StatGroupOf(IGrouping<int, Data_CoustumeStatInfo> rows)
    {
        CostumeStatGroup group = new() { groupID = rows.Key };
        Dictionary<int, int> openLevels = [];
        // Going up by level makes TryAdd below record the lowest level at which a column has a
        // stat. If a column is empty at levels 1 and 2 and filled from 3 on, its lines at levels 3
        // and 4 both say they open at 3.
        foreach (var row in rows.OrderBy(row => row.Level))
        {
            StatInfoPerLevel level = new() { level = row.Level };
            foreach (var (slot, (stat, value)) in row.BonusStatIDs.Zip(row.BonusStatValues).Index())
            {
                if (stat == 0)
                    continue;

                openLevels.TryAdd(slot, row.Level);
                level.CostumeEffectDatas.Add(
                    new()
                    {
                        statZParamID = stat,
                        statValue = value,
                        openLevel = openLevels[slot],
                    }
                );
            }
            // A level without stats is added too, because LinesAt finds a level by its position
            // and a gap would shift the later ones.
            group.listStatInfoPerLevel.Add(level);
        }
        return group;
    }

    private static void RebuildCards()
    {
        // The filtered list is picked from the cards, so they must be rebuilt first.
        SetCostumeCardDataList();
        SetFilteredCostumeCardItemDataList();
    }

    private static CostumeCardItemData FillCard(CostumeCardItemData card)
    {
        var group = card.zparamData.EnchantGroupID;
        var owned = Me.CostumeContainer.GetHaveCostumeList().GetValueOrDefault(card.zparamData.ID);
        card.costumeData = owned;
        card.isActive = owned is not null;
        card.isEnchantMax = owned is not null && _IsEnchantMax(group, owned.EnchantLevel);
        // A costume not owned counts as level 0, so this is the number of pieces for making it;
        // otherwise it is the number for the next level.
        card.requirePieceCount = _GetRequirePieceCount(group, owned?.EnchantLevel ?? 0);
        card.currPieceCount = _GetCurrPieceCount(group);
        return card;
    }

    private static int _GetRequirePieceCount(int groupID, int level) => PiecesFor(groupID, level).Count;

    /// <summary>
    /// Looks up the item of the first step whatever the present level, so the count is right as
    /// long as a group uses the same pieces throughout. It also works at the top level, where no
    /// next step is left to name an item.
    /// </summary>
    private static int _GetCurrPieceCount(int groupID) => Holdings.CountOf(PiecesFor(groupID, 0).ItemID);

    /// <summary>
    /// Takes the first material of the step, or item 0 and count 0 if the step has none.
    /// </summary>
    private static (int ItemID, int Count) PiecesFor(int groupID, int level) =>
        CompanionPrices.ForCostume(groupID, level).Materials.FirstOrDefault();

    private static bool _IsEnchantMax(int groupID, int level) =>
        level >= Me.CostumeContainer.GetCostumeEnchantMaxLevel(groupID);

    private static List<StatInfoPerLevel> LevelsOf(int statGroupID) =>
        Me.CostumeContainer.CostumeStatInfoTable.GetGroup(statGroupID)?.listStatInfoPerLevel ?? [];

    /// <summary>
    /// Level 3 is at position 2. Level 0 reads position 0 as well, which gives the preview of level
    /// 1, and a level past the end or an unknown group gives no lines.
    /// </summary>
    private static List<CostumeEffectData> LinesAt(int statGroupID, int enchantLevel) =>
        LevelsOf(statGroupID).ElementAtOrDefault(Math.Max(enchantLevel - 1, 0))?.CostumeEffectDatas ?? [];
}
