/*
 * Keeps letters together with their expiry and hands out their MailData records. The constructor
 * fills the box through Post, List drops what has expired and refreshes the remaining times, and
 * Take builds on List, so an expired letter can't be taken. Expiry is checked on those calls
 * alone. Callers receive the stored records themselves, not copies.
 */
using Shared;

namespace ZV.Network;

/// <summary>The letters that wait for one hero in offline play, or for whichever of the account's opens them.</summary>
internal sealed class Mailbox
{
    private const int ReadyHeroLetters = 10;
    /// <summary>
    /// Static, so hero and account boxes draw from one sequence and no two letters share an index.
    /// </summary>
    private static long _lastIndex;

    private readonly bool _toAccount;
    private readonly List<Letter> _letters = [];

    /// <param name="grown">Has let its mail pile up.</param>
    public Mailbox(bool toAccount, bool grown)
    {
        // Has to be set before the letters below are made, because Post copies it into
        // BelongsToAccount.
        _toAccount = toAccount;
        // A grown box gets ten letters worth 1, 3, 5 and so on up to 19 Dia, alternately lasting
        // and expiring, in place of a welcome letter.
        if (grown)
            for (var i = 0; i < ReadyHeroLetters; i++)
                Post(lasting: i % 2 == 0, CostSets.Of(CurrencyType.Dia, 2 * i + 1));
        else if (toAccount)
            WelcomePlayer();
        else
            WelcomeHero();
    }

    /// <summary>Adds a letter. A lasting one is a gift, any other one runs out after its days.</summary>
    public Shared.MailData Post(bool lasting, params List<CostSet> rewards)
    {
        // Compares two booleans: a lasting letter takes the first row with Retention below 1, any
        // other the first row with 1 or more.
        var post = Design.GetAllData_PostInfo().Values.FirstOrDefault(row => row.Retention < 1 == lasting) ?? new();
        Letter letter = new(
            new Shared.MailData
            {
                MailIdx = ++_lastIndex,
                BelongsToAccount = _toAccount,
                PostInfoZParamID = post.ID,
                RemainTime = lasting ? 0 : (int)TimeSpan.FromDays(post.Retention).TotalSeconds,
                Rewards = rewards,
                Title = "",
                Message = "",
            },
            lasting ? DateTime.MaxValue : Time.UtcNow.AddDays(post.Retention)
        );
        _letters.Add(letter);
        return letter.Data;
    }

    public List<Shared.MailData> List()
    {
        _letters.RemoveAll(letter => letter.Expires <= Time.UtcNow);
        foreach (var letter in _letters.Where(letter => letter.Expires != DateTime.MaxValue))
            letter.Data.RemainTime = Clock.SecondsUntil(letter.Expires);
        return _letters.ConvertAll(letter => letter.Data);
    }

    /// <summary>Takes letters out, and returns those that were there.</summary>
    public List<Shared.MailData> Take(params List<long> indexes)
    {
        var taken = List().FindAll(letter => indexes.Contains(letter.MailIdx));
        _letters.RemoveAll(letter => taken.Contains(letter.Data));
        return taken;
    }

    private void WelcomeHero()
    {
        const int Potions = 10,
            Gold = 300;
        var potion = Design.GetData_Hero(Me.CurrentHeroID)?.InitPotionID ?? 0;
        Post(lasting: false, CostSets.Of((int)CostType.CT_Item, potion, Potions), CostSets.Of(CurrencyType.Gold, Gold));
    }

    private void WelcomePlayer()
    {
        const int Diamonds = 10;
        var gift = Post(lasting: true, CostSets.Of(CurrencyType.Dia, Diamonds));
        // Post returned the stored record, so a message set afterwards still shows up in List.
        gift.Message = T_OFFLINE_COUPON_HINT.Text(T_OFFLINE_COUPON.Text());
    }

    private sealed record Letter(Shared.MailData Data, DateTime Expires);
}
