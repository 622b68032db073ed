/*
 * Sorts character ranges from a data file into one list per type, then uses those lists to judge a
 * text one position at a time. InitThaiCharacterRange has to run first, since CheckWeakCompletion
 * logs an error and returns false until the static lists exist. A text passes when IsComplete
 * accepts all of its positions; null or empty text does not pass.
 */
namespace ZV;

/// <summary>Tells whether every combining vowel and tone mark of a Thai text has something to sit on.</summary>
public static class ThaiLanguageCompletionChecker
{
    public const string FILE_NAME = "ThaiWeakCompletionCheckData";

    private const int TYPE_LIMIT = 5;
    private const int CONSONENT_INDEX = 0;
    private const int COMBINE_VOWEL_INDEX = 1;
    private const int COMBINE_SYMBOL_INDEX = 3;

    private static List<SupportLanguageRangeNode>[] _thai_language_character_list = [];

    public static void InitThaiCharacterRange()
    {
        _thai_language_character_list =
        [
            .. Enumerable.Range(0, TYPE_LIMIT).Select(_ => new List<SupportLanguageRangeNode>()),
        ];
        if (SupportLanguageRangeNode.Load(FILE_NAME) is not { } nodes)
        {
            Logger.error("Thai Weak Completion Check Data 데이터 읽어오기 실패!!");
            return;
        }

        foreach (var node in nodes)
        {
            if (node.Type is >= 0 and < TYPE_LIMIT)
                _thai_language_character_list[node.Type].Add(node);
            else
                Logger.error("[Thai Completion Check] 잘못된 Type 값 : {0}", node.Type);
        }
    }

    public static bool CheckWeakCompletion(string? target_text)
    {
        if (_thai_language_character_list.Length != TYPE_LIMIT)
        {
            Logger.error(
                "태국어 자음, 모음, 부호 데이터의 개수가 맞지 않습니다. ThaiWeakCompletionCheckData.txt 파일을 확인해주십시오."
            );
            return false;
        }

        return !string.IsNullOrEmpty(target_text)
            && Enumerable.Range(0, target_text.Length).All(position => IsComplete(target_text, position));
    }

    private static bool IsComplete(string text, int position)
    {
        // The position test comes first, so looking back past the start of the text answers false
        // instead of throwing.
        bool Is(int type, int back) => position >= back && _CheckThaiCharacterWithIndex(type, text[position - back]);

        // Anything may directly follow a consonant, so the tests below see just the characters
        // without one right before them.
        if (Is(CONSONENT_INDEX, 1))
            return true;
        if (Is(COMBINE_VOWEL_INDEX, 0))
            return false;

        // In consonant, vowel, mark, the mark at position 2 passes: the vowel is one back and the
        // consonant two back. A mark at position 0 fails.
        return !Is(COMBINE_SYMBOL_INDEX, 0) || (Is(COMBINE_VOWEL_INDEX, 1) && Is(CONSONENT_INDEX, 2));
    }

    private static bool _CheckThaiCharacterWithIndex(int type, char c) =>
        _thai_language_character_list[type].Exists(node => node.Contains(c));
}
