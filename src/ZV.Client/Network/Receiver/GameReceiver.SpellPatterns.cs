using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_GetSpellPatterns(List<SpellPatternData>? pages)
    {
        var done = Answered(Common.Res_GetSpellPatterns, ref ResGetSpellPatternsCallback);
        if (pages is null)
            _LOG_ERROR("수신된 spellPatternData 리스트가 Null이다!");

        Me.CurrentHeroSpellPatternData = [];
        done();
        Logic.SpellPattern.SetSpellPatternDatas(pages ?? []);
    }

    public void Res_TurnSpellPatterns(SpellPatternData page, List<ItemData> items, List<CostData> costs)
    {
        var done = Answered(Common.Res_TurnSpellPatterns, ref ResTurnSpellPatternsCallback);
        ReplaceSpellPattern(page);
        done(items, costs);
    }

    public void Send_SpellPatternData(SpellPatternData page)
    {
        ResponseLock.Unlock(Common.Send_SpellPatternData);
        ReplaceSpellPattern(page);
        Logic.SpellPattern.RefreshWindow(false);
    }

    private static void ReplaceSpellPattern(SpellPatternData page)
    {
        Logic.SpellPattern.DecreaseStat();
        Logic.SpellPattern.ReplacePatternData(page);
        Logic.SpellPattern.IncreaseStat();
    }
}
