/*
 * Runs a deathmatch in which the opponent is spawned and driven on this client. CreateEnemyHero
 * builds the hero's record, spawns it and starts its AI; update then advances the AI while the
 * fight is on and not paused, and endGame stops it. The opponent is placed on the board when it
 * has loaded, the player's own hero when it appears.
 */
using Shared;

namespace ZV.GameMode;

/// <summary>A deathmatch against a copy of a hero that this client runs.</summary>
public sealed class PVP_Single() : PVP(Type.PVP_Single)
{
    private const string UnnamedOpponent = "이름주세요";
    private const string OpponentStart = "StartPoint2";

    private AI.Hero? _enemyHeroAI;

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        // IsStartGame becomes true after the countdown, so the opponent does not act during it.
        if (IsStartGame && !IsPaused)
            _enemyHeroAI?.update(elapsed_time);
    }

    public override void prepare()
    {
        base.prepare();
        World.Instance.CurrentMapInfo?.NetworkMode = Network.Mode.Single;
    }

    public override void mapLoadCompleted()
    {
        base.mapLoadCompleted();
        MyHero?.resetHP();
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        base.heroLoadComplete(unit);
        if (unit.InWorld() is Hero hero && !IsMyHero(hero))
            _setPlayer(unit);
    }

    public override void unitAppear(UnitRef unit)
    {
        // Only the player's own hero, since heroLoadComplete already handles the opponent;
        // otherwise the opponent would be met twice.
        if (IsMyHero(unit))
            _setPlayer(unit);
    }

    public override void endGame(int remainSec)
    {
        base.endGame(remainSec);
        _enemyHeroAI?.StopAI(force: true);
        // Dropped so that update no longer advances it, as IsStartGame is not reset here.
        _enemyHeroAI = null;
        GetEnemyHero().InWorld()?.finishAllBuff();
        MyHero?.finishAllBuff();
    }

    public void CreateEnemyHero(AI_HeroData aiHeroData)
    {
        // The opponent's index has to be registered as one of the two players before it loads, or
        // _setPlayer turns it away.
        var record = new HeroData
        {
            HIDX = Constants.AI_HERO_IDX,
            ZParamID = aiHeroData.HeroZParmID,
            HeroName = string.IsNullOrEmpty(aiHeroData.HeroName) ? UnnamedOpponent : aiHeroData.HeroName,
            AllianceType = aiHeroData.AllianceType,
            Level = (short)aiHeroData.Level,
            HeroShapeData = aiHeroData.HeroShapeData,
            EquippedItemList = aiHeroData.EquippedItemList,
            SkillDataList = aiHeroData.SkillDataList,
            SkillQuickSlotZParamIDs = aiHeroData.SkillQuickSlotZParamIDs,
        };
        // Without the start area the opponent stands at the origin, facing forward.
        var start = AreaManager.Instance.getArea(OpponentStart)?.Transform;
        var opponent = World.Instance.SpawnLocalOpponent(
            record,
            start?.Position ?? Vector3.Zero,
            start?.Forward ?? Vector3.Forward,
            aiHeroData.EquippedWingData,
            aiHeroData.EquippedCostumList
        );
        if (opponent is null)
            return;

        _enemyHeroAI = AI.Factory.create(_ID_AIData.AI_Hero, opponent, remote_ai: false) as AI.Hero;
        // The skills are handed over before StartAI, so the AI has them from its first update.
        _enemyHeroAI?.SetSkillPropertyContainer(
            (_ID_Hero)record.ZParamID,
            record.SkillDataList,
            record.SkillQuickSlotZParamIDs
        );
        _enemyHeroAI?.StartAI();
    }
}
