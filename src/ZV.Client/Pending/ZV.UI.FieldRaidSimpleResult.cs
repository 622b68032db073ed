namespace ZV.UI;

public class FieldRaidSimpleResult : Widget;
