/*
 * Empty class without members, of use as a type alone.
 */
namespace ZV;

public class SimpleQuestInfo;
