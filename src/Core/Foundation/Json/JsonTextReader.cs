namespace Quorvel.Qson;

using System.Globalization;
using System.Text;

// Reads the characters as they stand: by way of System.Text.Json, whose reader wants bytes, a world takes half as long again.
ref struct JsonTextReader(string? text)
{
    const int DeepestNesting = 256;

    static readonly object True = true;
    static readonly object False = false;

    readonly ReadOnlySpan<char> text = text;

    // Member names repeat from record to record; each is made once.
    readonly string?[] names = new string?[64];

    int at;
    int depth;

    public object? Read()
    {
        try
        {
            return ReadValue();
        }
        catch (FormatException)
        {
            return null;
        }
    }

    object? ReadValue()
    {
        switch (Next())
        {
            case '{':
                return ReadMap();
            case '[':
                return ReadList();
            case '"':
                return ReadText(isName: false);
            case 't':
                return ReadWord("true", True);
            case 'f':
                return ReadWord("false", False);
            case 'n':
                return ReadWord("null", null);
            default:
                return ReadNumber();
        }
    }

    Dictionary<string, object?> ReadMap()
    {
        Enter();
        var map = new Dictionary<string, object?>(7);
        if (Next() != '}')
        {
            do
            {
                if (Next() != '"')
                    throw new FormatException();
                var name = ReadText(isName: true);
                Take(':');
                map[name] = ReadValue();
            } while (TakeComma());
        }
        Leave('}');
        return map;
    }

    List<object?> ReadList()
    {
        Enter();
        var list = new List<object?>();
        if (Next() != ']')
        {
            do list.Add(ReadValue());
            while (TakeComma());
        }
        Leave(']');
        return list;
    }

    void Enter()
    {
        if (++depth > DeepestNesting)
            throw new FormatException();
        at++;
    }

    void Leave(char bracket)
    {
        Take(bracket);
        depth--;
    }

    string ReadText(bool isName)
    {
        at++;
        var length = LengthOfPlainText();
        var plain = text.Slice(at, length);
        at += length + 1;
        if (text[at - 1] == '"')
            return isName ? NameOf(plain) : new string(plain);

        var whole = new StringBuilder().Append(plain);
        for (; ; )
        {
            whole.Append(ReadEscaped());
            length = LengthOfPlainText();
            whole.Append(text.Slice(at, length));
            at += length + 1;
            if (text[at - 1] == '"')
                return whole.ToString();
        }
    }

    readonly int LengthOfPlainText()
    {
        var length = text[at..].IndexOfAny('"', '\\');
        return length >= 0 ? length : throw new FormatException();
    }

    char ReadEscaped()
    {
        if (at == text.Length)
            throw new FormatException();
        switch (text[at++])
        {
            case 'b':
                return '\b';
            case 'f':
                return '\f';
            case 'n':
                return '\n';
            case 'r':
                return '\r';
            case 't':
                return '\t';
            case 'u':
                at += 4;
                if (at > text.Length)
                    throw new FormatException();
                return (char)ushort.Parse(text[(at - 4)..at], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
            case '"' or '\\' or '/':
                return text[at - 1];
            default:
                throw new FormatException();
        }
    }

    readonly string NameOf(ReadOnlySpan<char> plain)
    {
        if (plain.IsEmpty)
            return "";
        ref var known = ref names[(plain.Length * 7 + plain[0] + plain[^1] * 3) % names.Length];
        return known is not null && plain.SequenceEqual(known) ? known : known = new string(plain);
    }

    object? ReadWord(string word, object? value)
    {
        if (!text[at..].StartsWith(word))
            throw new FormatException();
        at += word.Length;
        return value;
    }

    object ReadNumber()
    {
        var start = at;
        if (at < text.Length && text[at] == '-')
            at++;
        SkipDigits();
        if (at == text.Length || text[at] is not ('.' or 'e' or 'E'))
            return long.TryParse(text[start..at], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole)
                ? whole
                : 0L;
        if (text[at] == '.')
        {
            at++;
            SkipDigits();
        }
        if (at < text.Length && text[at] is 'e' or 'E')
        {
            at++;
            if (at < text.Length && text[at] is '+' or '-')
                at++;
            SkipDigits();
        }
        return double.Parse(text[start..at], NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    void SkipDigits()
    {
        var start = at;
        while (at < text.Length && char.IsAsciiDigit(text[at]))
            at++;
        if (at == start)
            throw new FormatException();
    }

    /// <summary>Skips blanks; the letter after them, or a zero at the end.</summary>
    char Next()
    {
        for (; at < text.Length; at++)
            if (text[at] is not (' ' or '\n' or '\r' or '\t'))
                return text[at];
        return '\0';
    }

    void Take(char letter)
    {
        if (Next() != letter)
            throw new FormatException();
        at++;
    }

    bool TakeComma()
    {
        if (Next() != ',')
            return false;
        at++;
        return true;
    }
}
