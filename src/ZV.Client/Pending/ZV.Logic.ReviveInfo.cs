/*
 * Declares an empty class, so instances differ only by identity.
 */
namespace ZV.Logic;

public class ReviveInfo { }
