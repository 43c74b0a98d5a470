/*
 * Checks the books in Book.All against the disk and the language list: a book needs an svg cover
 * under its own name, and both of its records must carry a title for the locales of
 * ContentLanguage.All, in that order.
 */
namespace Quorvel.Pelliwick.Tests.Content;

using Quorvel.Pelliwick.Server.Content;

public sealed class BookTests
{
    [Fact]
    public void Every_book_has_a_cover_and_a_title_in_every_language() => Assert.All(Book.All, book =>
        {
            Assert.True(File.Exists($"{LanguageContent.Folder}/covers/{book.Name}.svg"));
            Assert.All(new[] { book.Record(), book.ThemeRecord() }, record =>
                Assert.Equal(
                    ContentLanguage.All.Select(language => language.Locale),
                    record["Name"]!.AsObject().Select(title => title.Key)
                )
            );
        });
}
