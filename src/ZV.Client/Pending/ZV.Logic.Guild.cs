/*
 * Requests for guild info, members, applicants, quests, enchants and skills, with badge and widget
 * refreshes. Requests return void, so results cannot be read straight after the call.
 */
namespace ZV.Logic;

public static class Guild
{
    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void InitCallback() => NotBuilt.Call();

    /// <summary>
    /// The callback receives an Error_Guild, whereas the other guild requests take a plain Action
    /// and cannot pass an error through it.
    /// </summary>
    public static void ReqGetMyGuildInfo(Action<Shared.Error_Guild>? callback) => NotBuilt.Call();

    public static void Req_GetGuildActiveEnchantDatas(Action? callback) => NotBuilt.Call();

    public static void Req_GuildQuestList(bool isInit, Action? callback) => NotBuilt.Call();

    public static void ReqGetMyGuildMemberList(Action? callback) => NotBuilt.Call();

    public static void ReqGetMyGuildApplicantList(Action? callback) => NotBuilt.Call();

    public static void ReqGetActivedGuildSkill(Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void RefreshGuildQuestWidget() => NotBuilt.Call();

    public static void RefreshGuildBadge() => NotBuilt.Call();
}
