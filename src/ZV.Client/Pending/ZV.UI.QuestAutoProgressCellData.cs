/*
 * Carries no state of its own, so instances differ only by reference.
 */
namespace ZV.UI;

public class QuestAutoProgressCellData { }
