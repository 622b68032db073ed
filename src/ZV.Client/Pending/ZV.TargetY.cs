/*
 * Adds no members of its own to Behaviour.
 */
namespace ZV;

public class TargetY : Behaviour { }
