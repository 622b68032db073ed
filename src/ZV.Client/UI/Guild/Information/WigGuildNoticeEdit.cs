/*
 * Edits the guild's notice, starting from the current text. Apply sends it only if a callback is
 * set and the words pass the check; on success it updates MyGuild and then hands the text to the
 * callback, through which WigGuildInfo rewrites its label.
 */
using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>Rewrites the guild's notice.</summary>
public sealed class WigGuildNoticeEdit : GuildTextEditor
{
    private TextInput _tbNotice = null!;

    public static Action<string>? OnClickNoticeApply { get; set; }

    public void Init()
    {
        Open();
        _tbNotice.Text = MyGuild.Notices;
    }

    protected override void Apply()
    {
        var notice = _tbNotice.Text;
        if (OnClickNoticeApply is not { } applied)
        {
            Logger.error("길드공지 변경 요청을 했는데 OnClickNoticeApply 콜백이 설정되 있지 않았다.");
            return;
        }
        if (RefusesBadWords(notice))
            return;

        Logic.Guild.ReqChangeGuildNotice(
            notice,
            result =>
            {
                if (result == Error_Guild.SUCCESS)
                {
                    MyGuild.Notices = notice;
                    applied(notice);
                }
                else
                {
                    Logger.error("길드공지 변경 요청을 했는데 실패했다 - Result : {0}", result);
                }

                // Closes on success and failure alike, whereas a text refused before sending
                // leaves the editor open.
                Close();
            }
        );
    }
}
