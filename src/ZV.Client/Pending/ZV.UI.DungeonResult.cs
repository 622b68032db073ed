namespace ZV.UI;

public partial class DungeonResult : Behaviour;
