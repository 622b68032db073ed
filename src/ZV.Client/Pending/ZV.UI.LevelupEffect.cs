namespace ZV.UI;

public class LevelupEffect : Behaviour;
