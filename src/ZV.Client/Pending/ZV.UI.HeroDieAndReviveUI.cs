namespace ZV.UI;

public class HeroDieAndReviveUI : Behaviour;
