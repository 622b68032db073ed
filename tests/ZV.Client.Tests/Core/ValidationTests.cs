/*
 * Checks which rule CheckString reports for a name and how forbidden words with asterisks become
 * patterns. The constructor sets up the language and Thai character ranges before each test. Where
 * a name breaks several rules, the result is the one that is checked first.
 */
using static ZV.CheckValidString;

namespace ZV.Tests;

public sealed class ValidationTests : ClientTest
{
    /// <summary>
    /// Leaves out the bad-word check, so no name here is judged by a list of forbidden words.
    /// </summary>
    private const CheckValidString HeroName = (CheckValidString)32159 & ~CHECK_NAME_BAD_WORD;

    public ValidationTests()
    {
        SupportLanguageRangeChecker.InitSupportLanguageRange();
        ThaiLanguageCompletionChecker.InitThaiCharacterRange();
    }

    /// <summary>
    /// Length is not the bare number of characters: the long Thai name passes, while 13 Latin
    /// letters are too many. U+D7A3 is a valid Hangul syllable but fails the completion check; next
    /// to the lone consonant U+3131, the language check reports first. In Thai, a leading vowel
    /// mark and a doubled tone mark both count as incomplete.
    /// </summary>
    [Theory]
    [InlineData("Aria7", CLEAR)]
    [InlineData("Zoë", CLEAR)]
    [InlineData("\uAC00\uD79D", CLEAR)]
    [InlineData("กิ่กิ่กิ่กิ่กิ่กิ่กิ่กิ่กิ่กิ่กิ่ก่", CLEAR)]
    [InlineData(null, CHECK_EMPTY)]
    [InlineData("Abcdefghijklm", CHECK_MAXIMUM_NICKNAME_LENGTH)]
    [InlineData("A", CHECK_GUILDNAME_MINIMUM_LENGTH)]
    [InlineData("7 up", CHECK_NUMBER_ON_FIRST)]
    [InlineData("\u3131\uD7A3", CHECK_VALID_LANGUAGE)]
    [InlineData("\uAC00\uD7A3", CHECK_COMPLETION_TYPE)]
    [InlineData("\u0E34\u0E48\u0E01", CHECK_COMPLETION_TYPE)]
    [InlineData("\u0E01\u0E48\u0E48", CHECK_COMPLETION_TYPE)]
    [InlineData("A b", CHECK_SPACE)]
    [InlineData("\uFF21b", CHECK_EM_SIZE_CHARACTER)]
    [InlineData("A_b", CHECK_SPECIAL_CHARACTER)]
    [InlineData("A\u180Bb", CHECK_HAS_WHITE_SPACE_CHARACTER)]
    [InlineData("αβ", CHECK_VALID_RANGE)]
    public void AHeroNameReportsTheFirstCheckItFails(string? name, CheckValidString result) =>
        Assert.Equal(result, Utility.CheckString(name, HeroName));

    [Fact]
    public void OddInputIsJudgedAndNeverThrows()
    {
        // Half of a surrogate pair is reported like a full-width character.
        Assert.Equal(CHECK_EM_SIZE_CHARACTER, Utility.CheckString("Ab\uD83D", HeroName));
        // An empty text has no first character to be a digit, so it passes.
        Assert.Equal(CLEAR, Utility.CheckString("", CHECK_NUMBER_ON_FIRST));
        Assert.Equal(CLEAR, Utility.CheckString("delete me", CHECK_SPECIAL_CHARACTER, true));
        Assert.Equal(2350, Utility.COMPLETE_KOREAN_LIST.Distinct().Count());
    }

    /// <summary>
    /// Asterisks at both ends become \D* and other signs are escaped; with one only in front, each
    /// asterisk becomes a dot; a single inner one is left alone.
    /// </summary>
    [Theory]
    [InlineData("*a!b*", @"\D*a\!b\D*")]
    [InlineData("a*b", "a*b")]
    [InlineData("*a**!", ".a..!")]
    public void AsterisksInAForbiddenWordBecomeAPattern(string word, string pattern) =>
        Assert.Equal(pattern, word.GetRegexPatternIncludeNotWord());
}
