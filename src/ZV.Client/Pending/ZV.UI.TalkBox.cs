namespace ZV.UI;

public class TalkBox : Behaviour;
