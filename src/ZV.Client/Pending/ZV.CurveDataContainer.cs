namespace ZV;

public class CurveDataContainer : HideSingletonMB<CurveDataContainer>;
