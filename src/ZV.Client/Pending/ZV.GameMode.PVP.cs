/*
 * Holds ready and start flags, plus an EnemyHero that is HeroRef.Null until assigned.
 */
namespace ZV.GameMode;

public abstract class PVP(Type type) : Base(type)
{
    public bool IsReadyGame { get; set; }

    public bool IsStartGame { get; set; }

    public HeroRef EnemyHero { get; set; } = HeroRef.Null;
}
