/*
 * Stages a message box for its picture. List offers the kinds that have a template; Stage opens
 * the interface, shows the box with a sample title and question, has Fill add what the box's class
 * takes, and then runs the host. That order matters, because Show and Fill work on the interface
 * and data that InterfaceStage.Open prepares, and the run must come last for the picture to
 * include the samples.
 */
using Shared;
using ZV.Engine;
using ZV.UI;
using static ZV.InPlay;

namespace ZV.Dev;

/// <summary>A message box as the game shows it, by its kind. The common kinds are filled with samples.</summary>
internal sealed class BoxShot : IShotKind
{
    private const string Question = "Do you want to go on? This cannot be undone.";

    public string Name => "box";

    /// <summary>
    /// Kinds without a template are left out, so that picturing everything does not attempt them.
    /// </summary>
    public IEnumerable<string> List() =>
        from kind in Enum.GetValues<eMessageBox>()
        where Resources.Exists($"{Manager.UIPrefabPath}/{MessageBoxManager.TemplateNameOf(kind)}")
        select kind.ToString();

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        // Tested before the costly setup, and before Enum.Parse, which would throw on an unknown
        // name. Letter case counts.
        if (!List().Contains(name))
            return false;

        InterfaceStage.Open();
        Fill(MessageBoxManager.Instance.Show("Notice", Question, Enum.Parse<eMessageBox>(name)));
        // Runs for one second unless --time gives another length.
        host.Run(options.Number("time") ?? 1);
        return true;
    }

    /// <summary>
    /// A null box, or one whose class has no case, stays as Show left it.
    /// </summary>
    private static void Fill(MessageBox? box)
    {
        // One row for each pair of category and grade, so that the samples differ in looks.
        var rows = Design.GetAllData_Item().Values.DistinctBy(row => (row.MiddleCategory, row.Grade)).ToList();
        // Gives fewer than asked when there are not enough rows.
        List<ItemData> Items(int count) =>
            [
                .. rows.Take(count)
                    .Select(row => new ItemData
                    {
                        ZParamID = row.ID,
                        ItemStack = 12,
                        EnchantLevel = 7,
                    }),
            ];
        // The first matching type wins, so the case of a subclass has to stand above that of its
        // base.
        switch (box)
        {
            case MessageBoxText text:
                text.SetWarning("The item will be bound to your hero.");
                break;
            case MessageBoxUseCost cost:
                cost.init(CurrencyType.Gold, 4500, "Spend {0} to make room in your bag?", subText: "for 5 slots");
                cost.SetWarning("The price rises with each purchase.");
                break;
            case MessageBoxItemConfirm confirm:
                // Index 2 needs at least three distinct rows.
                confirm.SetInfo(rows[2], 1, 7, 4, enchantMax: true);
                break;
            case MessageBoxItemListYesNo question:
                question.SetData(Items(3));
                break;
            case MessageBoxItemList list:
                list.SetData(Items(14));
                break;
            case MessageBoxItemListAndCost list:
                list.SetData(Items(7));
                list.SetCostInfo(CurrencyType.Gold, 4500, check_cost: true);
                break;
            case MessageBoxItemSlot slot:
                slot.SetItemSlot(0, 0, 0, rows[^1], 5, 0, 0);
                slot.SetCostInfo(CurrencyType.Dia, 120, check_cost: false);
                break;
            case MessageBoxGameModeTimer timer:
                timer.SetInfo("Arena", "A match has been found.", 5, showButtons: true, autoClose: false, null);
                break;
            case MessageBoxCounter counter:
                counter.Init("How many tickets will you use?", 5, CurrencyType.RaidTicket);
                break;
            case MessageBoxChatChannelSelect channels:
                channels.Init();
                break;
            case MessageBoxErrorLogOK error:
                error.SetErrorLog(MessageBoxErrorLogOK.Sector.Login, 3, 0);
                error.SetVersionLog("1.0.0");
                break;
            case MessageBoxExchangeItemScroll exchange:
                // This box takes names and amounts as text, so the sample items are turned into
                // pairs, with the same 12 as their stacks.
                exchange.Input_Datas([
                    .. Items(8)
                        .Select(item => new MessageBoxExchangeItemScroll.MessageExchangeItemSlotData(
                            Names.Item(item.ZParamID),
                            "12"
                        )),
                ]);
                break;
        }
    }
}
