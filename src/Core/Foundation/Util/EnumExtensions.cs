namespace Quorvel.Pelliwick.Util;

using System.ComponentModel;
using System.Reflection;

public static class EnumExtensions
{
    /// <summary>The text of the member's <see cref="DescriptionAttribute"/>, or an empty one.</summary>
    public static string ToDescriptionString(this Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? "";
}
