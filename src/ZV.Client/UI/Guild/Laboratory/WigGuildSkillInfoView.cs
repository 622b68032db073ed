/*
 * Describes the chosen guild skill and shows either the time left of its buff or its price. The
 * page's static callback drives _SelectSkill, and a click on the button goes straight to the
 * action given to Init, without a question first.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The chosen guild skill.</summary>
public sealed class WigGuildSkillInfoView : GuildTreeDetails
{
    private Action? _onClickActiveCallback;

    public void Init(Action? onClickActiveCallback) => _onClickActiveCallback = onClickActiveCallback;

    protected override void Activate() => _onClickActiveCallback?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        WigGuildLab.SelectSkillCallback = _SelectSkill;
    }

    private void _SelectSkill(WigGuildLab.GuildSkillInfo info)
    {
        var skill = info.guildSkillInfo;
        var cost = ServicePrices.PowerFor(skill);
        var lasts = TimeSpan.FromMinutes(skill.KeepTimeMinute);
        // The hours put into the description are cut to whole ones, so 90 minutes reads as 1.
        Describe(
            skill.SkillIconName,
            TextInfo.GuildSkillInfo.SkillName.Of(skill.ID),
            TextInfo.GuildSkillInfo.SkillEffectDesc.Of(skill.ID),
            string.Format(TextInfo.GuildSkillInfo.SkillDesc.Of(skill.ID), (int)lasts.TotalHours)
        );
        // Elapsed time is in seconds: a skill of 120 minutes with 1800 elapsed has 7200 - 1800 =
        // 5400 seconds left.
        if (info.Buff is { } buff)
            ShowActivated(Utility.GetRemainTime(lasts.TotalSeconds - buff.ElapsedTime), takesClicks: false);
        else
            ShowPrice(
                Formats.Price(cost, cost <= MyGuild.GuildPower),
                info.isEnable && !info.isActivatedGroup && Me.GuildContainer.IsAdministrator,
                !Me.GuildContainer.IsAdministrator ? T_REFUSED_OFFICERS_ONLY
                    : info.isEnable ? T_REFUSED_ONE_AT_A_TIME
                    : T_REFUSED_GUILD_LEVEL
            );
        _lockState.SetActive(!info.isEnable);
        _lblLevel.Text = info.isEnable ? "" : LevelNeeded(skill.PreGuildLevel);
    }
}
