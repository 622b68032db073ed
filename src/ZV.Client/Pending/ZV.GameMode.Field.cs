/*
 * Adds nothing to Base, so it differs only in its runtime type.
 */
namespace ZV.GameMode;

public class Field : Base;
