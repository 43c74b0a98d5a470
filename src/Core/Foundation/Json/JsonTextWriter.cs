/*
 * Turns a tree of maps, lists and scalars into compact JSON text made of ASCII characters. Write
 * starts WriteValue, which picks the form by the runtime type; WriteMap and WriteList call it
 * again for what they hold, so nesting is handled by recursion. The methods append to one shared
 * buffer in reading order, which lets WriteFraction still correct the number it has just added.
 */
namespace Quorvel.Qson;

using System.Collections;
using System.Globalization;
using System.Text;

sealed class JsonTextWriter
{
    readonly StringBuilder text = new();

    /// <summary>
    /// The buffer is not emptied between calls, so take a new writer for each text; a second call
    /// would return the first text with the second behind it.
    /// </summary>
    public string Write(object? value)
    {
        WriteValue(value);
        return text.ToString();
    }

    void WriteValue(object? value)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            // Must come before the IEnumerable case, because a string is also a sequence of
            // characters and would come out as a list.
            case string words:
                WriteText(words);
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                text.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case float number when float.IsFinite(number):
                WriteFraction(number.ToString("R", CultureInfo.InvariantCulture));
                break;
            case double number when double.IsFinite(number):
                WriteFraction(number.ToString("R", CultureInfo.InvariantCulture));
                break;
            case IDictionary map:
                WriteMap(map);
                break;
            case IEnumerable items:
                WriteList(items);
                break;
            // What lands here becomes a quoted string: a decimal 1.5 gives "1.5", and double.NaN,
            // which the finite check turns away, gives "NaN", as JSON has no such number.
            default:
                WriteText(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
                break;
        }
    }

    // Some readers take a number without a point for a whole one.
    void WriteFraction(string number)
    {
        text.Append(number);
        if (number.Contains('.'))
            return;
        var exponent = number.IndexOf('E');
        // The point belongs before the exponent, or at the end without one: 5 becomes 5.0, and for
        // 1E+20 the text goes in four characters before the end, giving 1.0E+20.
        text.Insert(text.Length - (exponent < 0 ? 0 : number.Length - exponent), ".0");
    }

    void WriteMap(IDictionary map)
    {
        // Doubles as the mark of an empty map: the opening brace is written with the first member,
        // so if none came the end has to write both braces.
        var separator = '{';
        foreach (DictionaryEntry member in map)
        {
            text.Append(separator);
            separator = ',';
            WriteText(Convert.ToString(member.Key, CultureInfo.InvariantCulture)!);
            text.Append(':');
            WriteValue(member.Value);
        }
        text.Append(separator == '{' ? "{}" : "}");
    }

    void WriteList(IEnumerable items)
    {
        var separator = '[';
        foreach (var item in items)
        {
            text.Append(separator);
            separator = ',';
            WriteValue(item);
        }
        text.Append(separator == '[' ? "[]" : "]");
    }

    void WriteText(string words)
    {
        text.Append('"');
        foreach (var letter in words)
        {
            switch (letter)
            {
                case '"':
                    text.Append("\\\"");
                    break;
                case '\\':
                    text.Append("\\\\");
                    break;
                case '\b':
                    text.Append("\\b");
                    break;
                case '\f':
                    text.Append("\\f");
                    break;
                case '\n':
                    text.Append("\\n");
                    break;
                case '\r':
                    text.Append("\\r");
                    break;
                case '\t':
                    text.Append("\\t");
                    break;
                case < ' ' or > '~':
                    text.Append("\\u").Append(((int)letter).ToString("x4", CultureInfo.InvariantCulture));
                    break;
                default:
                    text.Append(letter);
                    break;
            }
        }
        text.Append('"');
    }
}
