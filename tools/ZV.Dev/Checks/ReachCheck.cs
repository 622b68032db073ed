using ZV.Content;
using ZV.Content.Reach;

namespace ZV.Dev;

/// <summary>Finds what the content holds but no player ever meets.</summary>
internal sealed class ReachCheck : ICheck
{
    public string Name => "reach";

    public IEnumerable<string> Run() =>
        ReachRule
            .Check(new ContentSurvey(SampleContent.Source, SampleContent.Compiled), ReachRule.All)
            .Select(fault => fault.ToString());
}
