using Shared;

namespace ZV.Logic;

public static partial class HeadBattle
{
    /// <summary>What one unit has scored.</summary>
    public sealed class PointInfo(GreatBattle_Board_Point boardPoint)
    {
        private const float PointsPerDamage = 0.0001f;

        public GreatBattle_Board_Point CountInfo => boardPoint;

        /// <summary>Comes in notices of its own; the board's figure is not used.</summary>
        public long TotalBossDamage { get; set; }
        public int UnitIdx => boardPoint.UnitIDX;
        public int CountPlayerKill => boardPoint.PlayerKill;
        public int CountPlayerAssist => boardPoint.PlayerAssist;
        public int CountGuardKill => boardPoint.NpcKill;
        public int CountGuardAssist => boardPoint.NpcAssist;
        public int PointPlayerKill => CountPlayerKill * SharedConstants.RVR_GREATBATTLE_VESKAR_KILL_POINT;
        public int PointPlayerAssist => CountPlayerAssist * SharedConstants.RVR_GREATBATTLE_VESKAR_ASSIST_POINT;
        public int PointGuardKill => CountGuardKill * SharedConstants.RVR_GREATBATTLE_ELITE_KILL_POINT;
        public int PointGuardAssist => CountGuardAssist * SharedConstants.RVR_GREATBATTLE_ELITE_ASSIST_POINT;
        public float PointBossDamage => MathF.Floor(TotalBossDamage * PointsPerDamage);

        public int GetTotalPoint() =>
            PointPlayerKill + PointPlayerAssist + PointGuardKill + PointGuardAssist + (int)PointBossDamage;
    }
}
