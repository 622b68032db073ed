namespace ZV;

public class WebSocketMessenger : SingletonMB<WebSocketMessenger>;
