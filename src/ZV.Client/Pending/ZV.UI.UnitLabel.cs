namespace ZV.UI;

public class UnitLabel : Behaviour;
