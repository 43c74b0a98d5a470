/*
 * Answer shapes that share Ok, Status and Msg and differ in their Records: typed ones, or strings.
 * Fail works on both through the base class.
 */
namespace Quorvel.Pelliwick.Service.Model;

using System.Diagnostics.CodeAnalysis;

public class ApiResponse2
{
    public bool Ok { get; set; }
    public ResponseStatus2 Status { get; set; }
    public string? Msg { get; set; }
}

public sealed class ApiResponse2<T> : ApiResponse2
{
    public List<T>? Records { get; set; }
}

/// <summary>Its records are enciphered.</summary>
public sealed class ApiResponseEncrypted : ApiResponse2
{
    public List<string>? Records { get; set; }
}

public static class ResponseExtension
{
    /// <summary>
    /// A missing answer counts as failed. The attribute tells the compiler that the answer is not
    /// null once this returns false.
    /// </summary>
    public static bool Fail([NotNullWhen(false)] this ApiResponse2? answer) => answer is not { Ok: true };
}
