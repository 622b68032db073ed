namespace ZV.UI;

public class WigNpcJobController : Widget;
