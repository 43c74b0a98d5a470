/*
 * Flattens lists and maps into single fields of a WebForm, one AddField call per element. A list
 * may hold maps, which go to the map overload under their indexed name; other values become text
 * that doesn't depend on the culture, and a null value throws ArgumentNullException.
 */
namespace Quorvel.Pelliwick.Service.Util;

using System.Collections;
using System.Globalization;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Lists and maps in forms: <c>name[0]</c>, <c>name[0][key]</c> and <c>name[key]</c>.</summary>
public static class FormExtension
{
    public static void AddField(this WebForm form, string fieldName, Guid value) => form.AddField(fieldName, value.ToString());

    public static void AddField(this WebForm form, string fieldName, IEnumerable values)
    {
        var index = 0;
        foreach (var value in values)
        {
            // The index counts maps and plain values alike: "ids" with 7 and 9 gives ids[0]=7 and
            // ids[1]=9.
            var name = $"{fieldName}[{index++}]";
            if (value is IDictionary map)
                form.AddField(name, map);
            else
                form.AddField(name, Text(value));
        }
    }

    public static void AddField(this WebForm form, string fieldName, IDictionary map)
    {
        foreach (DictionaryEntry entry in map)
            form.AddField($"{fieldName}[{entry.Key}]", Text(entry.Value));
    }

    static string Text(object? value) =>
        Convert.ToString(value ?? throw new ArgumentNullException(nameof(value)), CultureInfo.InvariantCulture)!;
}
