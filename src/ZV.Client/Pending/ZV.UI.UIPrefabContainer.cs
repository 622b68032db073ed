/*
 * Singleton that adds no members to what SingletonMB provides.
 */
namespace ZV.UI;

public class UIPrefabContainer : SingletonMB<UIPrefabContainer>;
