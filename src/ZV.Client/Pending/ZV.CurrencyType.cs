/*
 * Numbers the currency kinds 256 apart, from 2048 to 3072; a default value of 0 matches no member.
 */
namespace ZV;

public enum CurrencyType
{
    Item = 2048,
    Ride = 2304,
    Wing = 2560,
    Costume = 2816,
    Fairy = 3072,
}
