/*
 * Edits the introduction in a small dialog that starts from the guild's current text. Apply writes
 * it to the local record and tells the management view, which marks the settings as changed.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>Rewrites the guild's introduction, which is sent with the next save.</summary>
public sealed class WigGuildIntroduceEdit : GuildTextEditor
{
    private TextInput _tbIntroduce = null!;

    public static Action<string>? OnClickIntroduceApply { get; set; }

    public void Init()
    {
        Open();
        _tbIntroduce.Text = MyGuild.Introduction;
    }

    protected override void Apply()
    {
        // Without a listener, or with refused words, the dialog stays open and the record is left
        // as it was.
        if (OnClickIntroduceApply is not { } applied || RefusesBadWords(_tbIntroduce.Text))
            return;

        MyGuild.Introduction = _tbIntroduce.Text;
        applied(_tbIntroduce.Text);
        Close();
    }
}
