/*
 * Makes Npc a distinct kind of Unit without adding members.
 */
namespace ZV;

public class Npc : Unit;
