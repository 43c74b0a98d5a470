namespace Quorvel.Pelliwick.Server.Content;

using System.IO;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What a player may want to read: <c>content/LANG/*.html</c>.</summary>
static class Pages
{
    public static void AddTo(Routes routes)
    {
        routes.Get("generate_204", _ => Reply.Empty);
        routes.Get("Terms/TermsOfService", call => Page(call, "terms"));
        routes.Get("Terms/PrivacyPolicy", call => Page(call, "privacy"));
        routes.Get("faq", call => Page(call, "help"));
    }

    static Reply Page(Call call, string name) =>
        new(File.ReadAllBytes(Path.Combine(LanguageContent.Folder, call.Reading.Locale, name + ".html")), "text/html; charset=utf-8");
}
