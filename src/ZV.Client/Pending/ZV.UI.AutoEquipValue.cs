namespace ZV.UI;

public class AutoEquipValue : Behaviour;
