namespace ZV;

public class CameraShakeContainer : HideSingletonMB<CameraShakeContainer>;
