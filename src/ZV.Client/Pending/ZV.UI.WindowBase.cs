namespace ZV.UI;

public class WindowBase : Behaviour;
