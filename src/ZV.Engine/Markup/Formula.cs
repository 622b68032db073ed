/*
 * Works out a formula by recursive descent: Evaluate starts at Sum, which gets its terms from
 * Product, which gets its factors from Operand, and a bracket leads back to Sum. They share the
 * position _at, which only moves forward, so an instance serves for one evaluation.
 */
namespace ZV.Engine;

/// <summary>
/// The arithmetic inside <c>${...}</c>: + - * / %, \ for whole division, brackets, numbers and parameters.
/// </summary>
public sealed class Formula(string text, Func<string, string> valueOf)
{
    private int _at;

    private char Next
    {
        get
        {
            while (_at < text.Length && text[_at] == ' ')
                _at++;
            return _at < text.Length ? text[_at] : '\0';
        }
    }

    public static double Evaluate(string text, Func<string, string> valueOf)
    {
        var formula = new Formula(text, valueOf);
        var value = formula.Sum();
        // Text left over is an error, as is an infinite or NaN result such as that of 1/0. Adding
        // 0.0 turns -0 into 0.
        return formula.Next == '\0' && double.IsFinite(value) ? value + 0.0 : throw formula.Malformed();
    }

    private double Sum()
    {
        var value = Product();
        while (Next is '+' or '-')
            value += text[_at++] == '+' ? Product() : -Product();
        return value;
    }

    private double Product()
    {
        var value = Operand();
        while (Next is '*' or '/' or '%' or '\\')
        {
            // Whole division rounds down, so -7 \ 2 gives -4, while -7 % 2 gives -1.
            value = text[_at++] switch
            {
                '*' => value * Operand(),
                '/' => value / Operand(),
                '%' => value % Operand(),
                _ => Math.Floor(value / Operand()),
            };
        }
        return value;
    }

    private double Operand()
    {
        if (Next is '-' or '(')
        {
            if (text[_at++] == '-')
                return -Operand();

            var inner = Sum();
            // The opening bracket is already consumed, so _at++ > 0 holds and merely steps past
            // the closing one.
            return Next == ')' && _at++ > 0 ? inner : throw Malformed();
        }

        var start = _at;
        while (_at < text.Length && (char.IsAsciiLetterOrDigit(text[_at]) || text[_at] is '.' or '_'))
            _at++;
        var word = _at > start ? text[start.._at] : throw Malformed();
        // A parameter's text must itself be a number; it is not worked out as a formula.
        return MarkupValues.Parse<double>(char.IsAsciiDigit(word[0]) || word[0] == '.' ? word : valueOf(word));
    }

    private FormatException Malformed() => new($"'{text}' cannot be worked out");
}
