/*
 * Fills the guild war's part of the result. ShowGuildPoints writes the points and the practice
 * sign, while ShowGuildOutcome sets emblems, winner marks and reward from a lead whose sign tells
 * who won. Both depend on Me.GuildWarContainer, for the practice flag or for the two guilds. The
 * widgets are optional, so a layout without them is passed over.
 */
namespace ZV.UI;

// What only a guild war shows: emblems, war points and its own reward.
public sealed partial class WigRVROccupyResult_Left
{
    private Label? _guildWarAddpointLabel = null;
    private Label? _guildWarTotalPointLabel = null;
    private Label? _guildwarPracticeLabel = null;
    private Picture? _myGuildBackTex = null;
    private Picture? _myGuildFrontTex = null;
    private Picture? _enemyGuildBackTex = null;
    private Picture? _enemyGuildFrontTex = null;
    private Sprite? _myGuildResult = null;
    private Sprite? _enemyGuildResult = null;
    private ItemSlot? _rewardSlot = null;

    private static bool IsPractice => Me.GuildWarContainer.IsPracticeGame;

    /// <summary>
    /// Mind the order: the IDs come front then back, the pictures back then front. Types would not
    /// reveal a swap.
    /// </summary>
    private static void _setGuildEmblem(int front, int back, Picture? backTexture, Picture? frontTexture)
    {
        ShowEmblem(frontTexture, front, "길드전에 참가한 길드아이콘(앞) 로드실패 - path : {0}");
        ShowEmblem(backTexture, back, "길드전에 참가한 길드아이콘(뒤) 로드실패 - path : {0}");
    }

    private static void ShowEmblem(Picture? picture, int emblemID, string complaint)
    {
        // An unknown emblem and an empty path both become "", for which no icon is requested.
        // Without an icon the picture is disabled, so no earlier emblem remains, and the error is
        // logged.
        var path = Design.GetData_GuildEmblemInfo(emblemID)?.EmblemImage ?? "";
        var icon = path == "" ? null : ResourceManager.Instance.GetIcon(path);
        picture?.Texture = icon;
        picture?.Enabled = icon != null;
        if (icon == null)
            Logger.error(complaint, path);
    }

    /// <summary>
    /// A lead of 20 gives our side icon_winner and, passed as -20, theirs icon_loser. At 0 both
    /// marks are disabled, whatever their sprite.
    /// </summary>
    private static void ShowMark(Sprite? mark, int lead)
    {
        mark?.Enabled = lead != 0;
        mark?.SpriteName = lead > 0 ? "icon_winner" : "icon_loser";
    }

    private void ShowGuildPoints(bool isGuildWar, int total, int gained)
    {
        _guildwarPracticeLabel?.SetShown(isGuildWar && IsPractice);
        Show(_guildWarTotalPointLabel, total);
        Show(_guildWarAddpointLabel, gained);

        void Show(Label? label, int points)
        {
            label?.Enabled = isGuildWar;
            // A practice game shows the placeholder instead of numbers, for the total as well as
            // the gain.
            label?.Text = IsPractice ? Formats.None : Formats.Grouped(points);
        }
    }

    private void ShowGuildOutcome(int lead)
    {
        // Fails if the war data or either guild's data is null; emblems, marks and reward are then
        // all left as they were.
        if (
            Me.GuildWarContainer.GuildWarOccupyData
            is not { OurGuildData.GuildSimpleData: var ours, EnemyGuildData.GuildSimpleData: var theirs }
        )
        {
            Logger.error("A guild war has ended without its two guilds being known.");
            return;
        }
        _setGuildEmblem(ours.EmblemSymbol, ours.EmblemBackground, _myGuildBackTex, _myGuildFrontTex);
        _setGuildEmblem(theirs.EmblemSymbol, theirs.EmblemBackground, _enemyGuildBackTex, _enemyGuildFrontTex);
        ShowMark(_myGuildResult, lead);
        ShowMark(_enemyGuildResult, -lead);
        ShowGuildReward(lead > 0);
    }

    private void ShowGuildReward(bool isWin)
    {
        var id = IsPractice ? _ID_RVRReward.RVR_Reward_Guild_Occupy_Practice : _ID_RVRReward.RVR_Reward_Guild_Occupy;
        if (Design.GetData_RVRReward(id) is not { } rewards)
        {
            Logger.error("ID : {0}, RVRReward 테이블에 해당 ID가 없다.", id);
            return;
        }
        var group = isWin ? rewards.Reward_Win : rewards.Reward_Join;
        var reward = Design.GetData_RewardGroupInfo(group);
        // Only a win takes Reward_Win; a draw counts as joining. A group without a row hides the
        // slot, and this is an error only if the group is not 0.
        _rewardSlot?.SetShown(reward is not null);
        if (reward is not null)
            _rewardSlot?.ShowReward(reward);
        else if (group != 0)
            Logger.error(
                isWin
                    ? "길드전 결과창에 보여줄 승리보상 리워드그룹ID 가 테이블에 없다. ID : {0}"
                    : "길드전 결과창에 보여줄 참가보상 리워드그룹ID 가 테이블에 없다. ID : {0}",
                group
            );
    }
}
