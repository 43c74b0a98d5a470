namespace Quorvel.Qson;

using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Text;
using System.Text.Json;

/// <summary>JSON text to a tree of <c>Dictionary&lt;string, object?&gt;</c>, <c>List&lt;object?&gt;</c>, text, long, double, bool and null, and back.</summary>
public static class JsonText
{
    static readonly JsonReaderOptions Options = new() { AllowMultipleValues = true, MaxDepth = 256 };

    /// <summary>The first value of the text; null when it holds none that can be read.</summary>
    public static object? Read(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), Options);
            return reader.Read() ? ReadValue(ref reader) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static object? ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var map = new Dictionary<string, object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    reader.Read();
                    map[name] = ReadValue(ref reader);
                }
                return map;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(ReadValue(ref reader));
                return list;
            case JsonTokenType.String: return reader.GetString();
            case JsonTokenType.True: return true;
            case JsonTokenType.False: return false;
            case JsonTokenType.Number:
                if (reader.ValueSpan.IndexOfAny((byte)'.', (byte)'e', (byte)'E') >= 0) return reader.GetDouble();
                return reader.TryGetInt64(out var whole) ? whole : 0L;
            default: return null;
        }
    }

    /// <summary>The tree as JSON without blanks; everything outside printable ASCII is escaped.</summary>
    public static string Write(object? value)
    {
        var text = new StringBuilder();
        WriteValue(text, value);
        return text.ToString();
    }

    static void WriteValue(StringBuilder to, object? value)
    {
        switch (value)
        {
            case null: to.Append("null"); break;
            case bool flag: to.Append(flag ? "true" : "false"); break;
            case string text: WriteText(to, text); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                to.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case float or double:
                var number = ((IFormattable)value).ToString("R", CultureInfo.InvariantCulture);
                to.Append(number);
                if (number.AsSpan().IndexOfAny('.', 'E', 'N') < 0 && !number.EndsWith('y')) to.Append(".0");
                break;
            case IDictionary map:
                to.Append('{');
                var firstMember = true;
                foreach (DictionaryEntry member in map)
                {
                    if (!firstMember) to.Append(',');
                    firstMember = false;
                    WriteText(to, Convert.ToString(member.Key, CultureInfo.InvariantCulture)!);
                    to.Append(':');
                    WriteValue(to, member.Value);
                }
                to.Append('}');
                break;
            case IEnumerable items:
                to.Append('[');
                var firstItem = true;
                foreach (var item in items)
                {
                    if (!firstItem) to.Append(',');
                    firstItem = false;
                    WriteValue(to, item);
                }
                to.Append(']');
                break;
            default: WriteText(to, value.ToString() ?? ""); break;
        }
    }

    static void WriteText(StringBuilder to, string text)
    {
        to.Append('"');
        foreach (var letter in text)
        {
            switch (letter)
            {
                case '"': to.Append("\\\""); break;
                case '\\': to.Append("\\\\"); break;
                case '\b': to.Append("\\b"); break;
                case '\f': to.Append("\\f"); break;
                case '\n': to.Append("\\n"); break;
                case '\r': to.Append("\\r"); break;
                case '\t': to.Append("\\t"); break;
                case < ' ' or > '~': to.Append("\\u").Append(((int)letter).ToString("x4", CultureInfo.InvariantCulture)); break;
                default: to.Append(letter); break;
            }
        }
        to.Append('"');
    }
}
