using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_GetSpellPatterns(List<SpellPatternData>? pages)
    {
        ResponseLock.Unlock(Common.Res_GetSpellPatterns);
        if (pages is null)
            _LOG_ERROR("수신된 spellPatternData 리스트가 Null이다!");

        Me.CurrentHeroSpellPatternData = [];
        Slots.Take(ref ResGetSpellPatternsCallback)();
        Logic.SpellPattern.SetSpellPatternDatas(pages ?? []);
    }

    public void Res_TurnSpellPatterns(SpellPatternData page, List<ItemData> items, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_TurnSpellPatterns);
        ReplaceSpellPattern(page);
        Slots.Take(ref ResTurnSpellPatternsCallback)(items, costs);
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
