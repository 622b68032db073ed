namespace ZV;

public class CameraFOVZoomContainer : HideSingletonMB<CameraFOVZoomContainer>;
