namespace ZV.Event;

/// <summary>An NPC that a map's script declares under a tag.</summary>
public sealed record NpcRegisterInfo(string Tag, _ID_Npc NpcID);
