namespace ZV.UI;

public class UnionRaidResult : Widget;
