/*
 * Asks for the guild's enchant records, makes an item of each design row and shows them in a list
 * beside a details view. Init does its work in the reply: it readies both views, fills the list
 * and sets the refresh callback. A choice in the list comes back through the list's static
 * callback to _SelectEnchant, which stores it and passes the item on to the details view through
 * this page's own static callback. The details view in turn sends its purchase through
 * _ActiveGuildEnchant. Leave drops the refresh callback and empties the items.
 */
using Shared;
using GuildActiveEnchantType = ZParam3.ZParamData_Ziv.GuildActiveEnchantType;

namespace ZV.UI;

/// <summary>The guild's lasting bonuses, which its master raises level by level with activity points.</summary>
public sealed class WigGuildActiveEnchant : GuildPage
{
    private readonly List<GuildActiveEnchantItemInfo> _listEnchantItemInfo = [];
    private WigGuildActiveEnchantListView _enchantListView = null!;
    private WigGuildActiveEnchantInfoView _enchantInfoView = null!;
    /// <summary>
    /// Stays -1 until a first choice is made. Leave keeps the value, so a reopened page returns to
    /// the same position, and _SetData turns -1 into 0.
    /// </summary>
    private int _selectItemIdx = -1;

    public static Action<GuildActiveEnchantItemInfo>? SelectEnchantCallback { get; set; }

    public override void Init() =>
        Logic.Guild.Req_GetGuildActiveEnchantDatas(() =>
        {
            this.SetShown(true);
            // The window may have been closed meanwhile, and asks again when it opens.
            if (!SceneObject.ActiveInHierarchy)
                return;

            // The details view gets its purchase callback before _SetData makes a selection, since
            // Activate does nothing while that callback is null.
            _enchantInfoView.Init(_ActiveGuildEnchant);
            _enchantInfoView.SetShown(true);
            _enchantListView.SetShown(true);
            _SetData();
            Logic.Guild.GuildActiveEnchantTreeRefreshCallback = _GuildActiveEnchantTreeRefresh;
        });

    public override void Leave()
    {
        _enchantInfoView.SetShown(false);
        _enchantInfoView.Leave();
        _enchantListView.SetShown(false);
        _enchantListView.Leave();
        Logic.Guild.GuildActiveEnchantTreeRefreshCallback = null;
        _listEnchantItemInfo.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WigGuildActiveEnchantListView.SelectEnchantCallback = _SelectEnchant;
    }

    private static void _ActiveGuildEnchant(int enchantType) => Logic.Guild.Req_GuildActiveEnchant((byte)enchantType);

    private void _SetData()
    {
        _listEnchantItemInfo.Clear();
        // Sorting by group and then by id keeps the levels of a type together, and the list view
        // relies on that when it matches items to positions in its rows.
        _listEnchantItemInfo.AddRange(
            Design
                .GetAllData_GuildActiveEnchant()
                .Values.OrderBy(row => (row.GroupType, row.Id))
                .Select(row => new GuildActiveEnchantItemInfo(row))
        );
        _enchantListView.SetData(_listEnchantItemInfo);
        _enchantListView.SelectItem(Math.Max(0, _selectItemIdx));
    }

    private void _GuildActiveEnchantTreeRefresh(List<GuildActiveEnchantData> records)
    {
        if (!SceneObject.ActiveInHierarchy)
            return;

        // The same items serve again, because each looks up its held record whenever it is read
        // and so follows the changed data without a rebuild.
        _enchantListView.RefreshItemData(_listEnchantItemInfo);
        _enchantListView.SelectItem(_selectItemIdx);
        // Records with a current id of 0 are passed over, as there is no enchant to name in the
        // message.
        foreach (var record in records.Where(record => record.CurGAEnchantZParamID != 0))
            Prompts.Tell(
                T_SYSTEM_MESSAGE_GUILD_ACTIVE_ENCHANT_SHOP_COMPLETE,
                TextInfo.GuildActiveEnchant.Name.Of(record.CurGAEnchantZParamID)
            );
    }

    private void _SelectEnchant(int idx)
    {
        _selectItemIdx = idx;
        Me.GuildContainer.SelectGuildActiveEnchant = _listEnchantItemInfo[idx].data_guildActiveEnchant;
        SelectEnchantCallback?.Invoke(_listEnchantItemInfo[idx]);
    }

    /// <summary>One level of an enchant, and how far the guild has come with its type.</summary>
    public sealed record GuildActiveEnchantItemInfo(Data_GuildActiveEnchant data_guildActiveEnchant)
    {
        public GuildActiveEnchantType type => (GuildActiveEnchantType)data_guildActiveEnchant.GroupType;
        public int Level => data_guildActiveEnchant.EnchantLevel;
        /// <summary>
        /// Null when the guild has no record for this type, in which case both flags below are
        /// false, whatever the level.
        /// </summary>
        public GuildActiveEnchantData? Held =>
            Me.GuildContainer.GetGuildActiveEnchantDatas().Find(held => held.enchantType == (int)type);
        public int CurrentLevel => LevelOf(Held?.CurGAEnchantZParamID);
        public int HighestLevel => LevelOf(Held?.MaxGAEnchantZParamID);
        /// <summary>
        /// With current level 3 and highest level 5, levels 1 to 3 are both activated and lifted, 4
        /// and 5 are only lifted, and 6 is neither.
        /// </summary>
        public bool isActivated => Held is not null && CurrentLevel >= Level;
        public bool isLifted => Held is not null && HighestLevel >= Level;

        /// <summary>
        /// A missing record, or an id without a design row, counts as level 0.
        /// </summary>
        private static int LevelOf(int? id) => Design.GetData_GuildActiveEnchant(id ?? 0)?.EnchantLevel ?? 0;
    }
}
