/*
 * Carries a language as the server sends it; the checks come with Language.
 */
namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class LanguageModel : IModel
{
    public Guid Id { get; set; }
    public string? Nome { get; set; }
    public string? Locale { get; set; }
    public bool Default { get; set; }
}
