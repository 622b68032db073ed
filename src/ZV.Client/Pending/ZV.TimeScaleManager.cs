namespace ZV;

public class TimeScaleManager : SingletonMB<TimeScaleManager>;
