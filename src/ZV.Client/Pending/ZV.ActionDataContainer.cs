namespace ZV;

public class ActionDataContainer : Singleton<ActionDataContainer>;
