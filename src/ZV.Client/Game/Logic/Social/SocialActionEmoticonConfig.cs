namespace ZV;

/// <summary>How high above a hero an emoticon appears. Members of the player's guild carry a taller label.</summary>
public sealed class SocialActionEmoticonConfig
{
    private const float AspectTolerance = 0.01f;

    public float DefaultEmoticonOffset { get; init; } = 0.5f;
    public float DefaultEmoticonOffset_Guild { get; init; } = 0.8f;
    public List<EmotionOffsetInfo> EmotionOffsetInfos { get; init; } = [];

    public float OffsetFor(float aspect, bool inMyGuild)
    {
        if (EmotionOffsetInfos.Find(shape => Math.Abs(shape.GetAspect() - aspect) <= AspectTolerance) is not { } match)
            return inMyGuild ? DefaultEmoticonOffset_Guild : DefaultEmoticonOffset;

        Logger.debug("{0}:{1} 해상도 이모티콘 오프셋 사용!!!!!", match.width, match.height);
        return inMyGuild ? match.emoticonOffset_Guild : match.emoticonOffset;
    }

    /// <summary>The heights for one shape of screen.</summary>
    public sealed class EmotionOffsetInfo
    {
        public int width = 16;
        public int height = 9;
        public float emoticonOffset = 0.5f;
        public float emoticonOffset_Guild = 0.8f;

        public float GetAspect() => (float)width / height;
    }
}
