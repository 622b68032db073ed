/*
 * Shows one speaker's name and, where there is a picture, either the studio shot of the player's
 * hero or an icon loaded by name. Show can be called anew for each line, and Unload releases the
 * icon.
 */
namespace ZV.UI;

/// <summary>The name plate of one side of a dialogue, and its portrait where the box has pictures.</summary>
public sealed class TalkSide : Component
{
    private const string ActiveColor = "7888fd";

    private Sprite sprite_talkerNameBg = null!;
    private Label label_talkerName = null!;
    private Picture? _portraitTexture = null;
    /// <summary>
    /// Empty while a studio shot or nothing is shown, so Unload releases only textures that came
    /// from Icon.
    /// </summary>
    private string _iconName = "";

    public void Show(TalkSpeaker speaker)
    {
        this.SetShown(true);
        sprite_talkerNameBg.SetShown(speaker.TalkerName != "");
        sprite_talkerNameBg.SpriteName = speaker.SpeakerActive ? "talk_name_1" : "talk_name_2";
        label_talkerName.Text = speaker.ShownName;
        label_talkerName.Tint = speaker.SpeakerActive ? ActiveColor : Formats.Inactive;
        if (_portraitTexture is not { } portrait)
            return;

        portrait.Enabled = speaker.SpeakerName != "";
        portrait.Color = speaker.SpeakerActive ? Color.White : Color.Gray;
        // A side without a speaker keeps its hidden icon, so the same speaker can return without
        // loading it again.
        if (speaker.SpeakerName == "" || speaker.SpeakerName == _iconName)
            return;

        Unload();
        portrait.Texture = TalkPortraits.StudioShot(speaker.SpeakerName);
        if (portrait.Texture is not null)
            return;

        _iconName = speaker.SpeakerName;
        portrait.Texture = TalkPortraits.Icon(_iconName);
    }

    public void Unload()
    {
        if (_iconName != "")
            ResourceManager.Instance.unloadTexture(_portraitTexture?.Texture);
        _portraitTexture?.Texture = null;
        _iconName = "";
    }
}
