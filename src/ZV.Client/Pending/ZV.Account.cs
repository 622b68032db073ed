namespace ZV;

public class Account : Singleton<Account>
{
    public long AccountIDX { get; set; }
    public _ID_Hero CurrentHeroID { get; set; }
}
