namespace ZV.UI;

/// <summary>One side of a dialogue.</summary>
/// <param name="TalkerName">The name on the plate.</param>
/// <param name="SpeakerName">The portrait or the model.</param>
/// <param name="SpeakerActive">This side is the one talking.</param>
public sealed record TalkSpeaker(string TalkerName, string SpeakerName, bool SpeakerActive, string ModelAniName)
{
    public static readonly TalkSpeaker Nobody = new("", "", false, "");

    public float ModelPivotY { get; init; }
    public float ModelFOV { get; init; }
    public float ModelRotX { get; init; }
    public float ModelRotY { get; init; }

    public string ShownName => TalkerName == TalkInfo.MyHero ? MyHeroData.HeroName : TalkerName;
}
