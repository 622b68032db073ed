namespace ZV;

public class BalanceManager : Singleton<BalanceManager>;
