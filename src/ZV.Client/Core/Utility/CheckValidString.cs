namespace ZV;

/// <summary>
/// The checks that a typed text can be put through; as a result, the one that failed or <see cref="CLEAR"/>.
/// </summary>
[Flags]
public enum CheckValidString
{
    EXCEPTION = 0,
    CHECK_EMPTY = 1,
    CHECK_SPACE = 2,
    CHECK_NUMBER_ON_FIRST = 4,
    CHECK_GUILDNAME_MINIMUM_LENGTH = 8,
    CHECK_MAXIMUM_NICKNAME_LENGTH = 16,
    CHECK_MAXIMUM_GUILDNAME_LENGTH = 32,
    CHECK_BAD_WORD = 64,
    CHECK_NAME_BAD_WORD = 128,

    /// <summary>A lone Korean consonant or vowel.</summary>
    CHECK_VALID_LANGUAGE = 256,
    CHECK_SPECIAL_CHARACTER = 1024,
    CHECK_HAS_WHITE_SPACE_CHARACTER = 2048,

    /// <summary>An unusual Korean syllable or incomplete Thai.</summary>
    CHECK_COMPLETION_TYPE = 4096,

    /// <summary>Full-width and other compatibility characters.</summary>
    CHECK_EM_SIZE_CHARACTER = 8192,
    CHECK_VALID_RANGE = 16384,
    CLEAR = 32768,
}
