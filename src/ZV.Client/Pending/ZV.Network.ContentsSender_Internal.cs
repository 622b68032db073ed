/*
 * Derives from ContentsSender without adding or overriding anything.
 */
namespace ZV.Network;

public class ContentsSender_Internal : ContentsSender;
