namespace ZV;

public class RenderTicket;
