namespace ZV.Skill;

/// <summary>One animation of a skill, and the move data that carries the caster along with it.</summary>
public sealed record AniData(string AniName, bool NoBlend, string AniMoveFileName, bool NoAniMoveCollision);
