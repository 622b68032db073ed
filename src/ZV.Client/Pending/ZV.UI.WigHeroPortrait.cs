/*
 * Portrait of the player's hero with health, level, battle power and buffs, refreshed by separate
 * calls.
 */
namespace ZV.UI;

public class WigHeroPortrait : Widget
{
    public void ModifyHpBar(long hp, long maxHp) => NotBuilt.Call();

    public void InitHeroInfo(HeroRef hero) => NotBuilt.Call();

    public void HeroDieTextureHeroFaceColorChange(bool isAlive) => NotBuilt.Call();

    public void refreshLevel(HeroRef hero) => NotBuilt.Call();

    public void RefreshBuff(List<Buff.Base> buffs) => NotBuilt.Call();

    /// <summary>
    /// Unlike RefreshBuff, this also takes ranker buffs, so use it when those must appear alongside
    /// ordinary ones.
    /// </summary>
    public void RefreshAllBuff(
        List<Buff.Base> buffs,
        List<Shared.BPRankHeroBuffData> rankerBuffs,
        List<Shared.BPRankMyHeroBuffData> myRankerBuffs
    ) => NotBuilt.Call();

    public void SetBattlePower(long power) => NotBuilt.Call();

    public void UpdateHotTimeState() => NotBuilt.Call();
}
