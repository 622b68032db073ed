namespace ZV;

public class AdManager : SingletonMB<AdManager>;
