/*
 * Checks how worlds and their puzzles are loaded, renewed and swept away without losing a player's
 * letters. Offer puts an encrypted world with its puzzles into Answers; Load or a PuzzleService
 * call fetches it, and the tests compare what the store then holds. Make builds a puzzle with
 * letters already typed, and Letters reads them back, which shows whether a puzzle was kept or
 * replaced. Versions decide most cases, so the helpers take them as an argument.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;

public sealed class WorldTests : ServiceTests
{
    readonly Guid world = Guid.NewGuid();
    /// <summary>
    /// WorldJson cuts these into threes: 0 to 2 belong to the first group, 3 to 5 to the second.
    /// </summary>
    readonly Guid[] puzzles = [.. Enumerable.Range(0, 6).Select(static _ => Guid.NewGuid())];

    static string PuzzleJson(Guid id, int version = 1) => Samples.Puzzle(id, Language, rows: 2, version: version);

    /// <summary>Two groups of three places.</summary>
    string WorldJson(int version) =>
        $$"""
        {"Id":"{{world}}","Language":"{{Language}}","Numero":1,"Nome":"Um","Versao":{{version}},"ShareUrl":"","ShareThumbUrl":"","ShareMessage":"","GruposDeFases":[{{string.Join(',', puzzles.Chunk(3).Select(static (group, index) =>
            $$"""{"Numero":{{index + 1}},"Indice":{{index}},"Fases":[{{string.Join(',', group.Select(static (id, place) => $$"""{"Puzzle":"{{id}}","Indice":{{place}}}"""))}}]}"""))}}]}
        """;

    /// <summary>
    /// Each record is encrypted by itself, and the results are written as a JSON list of strings.
    /// </summary>
    static string Closed(params string[] records) =>
        JsonText.Write(records.Select(static record => (object?)Crypto.Encrypt(record)).ToList());

    /// <summary>
    /// World and puzzles are two records of one answer, and the puzzles get the version of the
    /// world.
    /// </summary>
    void Offer(int version) =>
        Answers["Puzzle/GetMundo"] = Closed(
            WorldJson(version),
            $"[{string.Join(',', puzzles.Select(id => PuzzleJson(id, version)))}]"
        );

    Puzzle Make(Guid id, string letters, int version = 1)
    {
        var puzzle = new Puzzle(JsonText.Read(PuzzleJson(id, version)).AsObject(), "pt");
        // Letters go into the cells clue by clue. Zip stops at the shorter side, so "Q" fills just
        // the first cell and leaves the rest as they were.
        foreach (var (cell, letter) in puzzle.Cifras.SelectMany(static clue => clue.Slots).Zip(letters))
            cell.LetraPreenchida = letter == ' ' ? "" : $"{letter}";
        return puzzle;
    }

    /// <summary>
    /// Empty cells add nothing, so an untouched puzzle reads as no letters.
    /// </summary>
    static string Letters(Puzzle puzzle) =>
        string.Concat(puzzle.Cifras.SelectMany(static clue => clue.Slots).Select(static cell => cell.LetraPreenchida));

    (Mundo? World, Response? Answer, List<float> Progress) Load()
    {
        (Mundo?, Response?)? result = null;
        var progress = new List<float>();
        PuzzleService.CarregarMundo(1, (found, answer) => result = (found, answer), progress.Add);
        // The pair itself is nullable, which tells "not called back yet" from a call that brings
        // no world.
        Game.Player.PlayUntil(() => result is not null);
        return (result!.Value.Item1, result.Value.Item2, progress);
    }

    [Fact]
    public void A_world_is_loaded_once_and_again_when_there_is_a_newer_one()
    {
        Assert.Null(Load().World);
        Offer(2);
        var (loaded, answer, progress) = Load();
        Assert.Equal((2, true, 6), (loaded!.Versao, answer!.Ok, Stored<Puzzle>().Count));
        Assert.Equal([0, 0.5f, 1], progress);
        (loaded, answer, progress) = Load();
        // No answer and no progress: this world came from the store without a request.
        Assert.Equal((2, null, 0), (loaded!.Versao, answer, progress.Count));

        // The summary announces version 3 while version 2 is stored, which makes the next loads
        // ask the server again.
        Save(
            new MundoResumo
            {
                Id = world,
                Language = Language,
                Numero = 1,
                Versao = 3,
            }
        );
        // An older world than the stored one must not replace it.
        Offer(1);
        Assert.Equal(2, Load().World!.Versao);
        // Version 3 at last, but with an unusable puzzle: the stored world stays whole, and
        // progress still runs to 1 so that a loading bar can end.
        Answers["Puzzle/GetMundo"] = Closed(WorldJson(3), "[{}]");
        Assert.Equal((2, 1f), (Load().World!.Versao, Load().Progress[^1]));
        Offer(3);
        // Still six puzzles, as the new ones take the place of the old.
        Assert.Equal((3, 6), (Load().World!.Versao, Stored<Puzzle>().Count));
    }

    [Fact]
    public void Begun_puzzles_of_the_group_being_played_outlive_a_new_world_and_a_new_difficulty()
    {
        // No sweep takes a puzzle away before its world is here.
        UserDefaultsService.SetTimeForDeletePuzzlesWithoutFase();
        // Groups count from 0 here, so the second one is being played.
        Save(new Progresso(Language) { GrupoDeFases = 1 });
        Save(Make(puzzles[0], "Q"));
        Save(Make(puzzles[3], "Q"));
        Save(Make(puzzles[4], "AXYB"));
        Offer(2);
        Load();
        // Only puzzle 3 keeps its letter. Puzzle 0 is begun too but lies in the other group, and
        // puzzle 4, filled with AXYB, is renewed although it is in the right one.
        Assert.Equal(["", "", "", "Q", "", ""], puzzles.Select(static id => Letters(PuzzleService.GetPuzzle(id)!)));

        // Without an answer the change of difficulty must fail and leave both world and letters in
        // place.
        Answers.Remove("Puzzle/GetMundo");
        bool? changed = null;
        PuzzleService.UserChangedPuzzleDifficulty(ok => changed = ok);
        Game.Player.PlayUntil(() => changed is not null);
        Assert.Equal((false, "Q"), (changed, Letters(PuzzleService.GetPuzzle(puzzles[3])!)));
        Assert.True(PuzzleService.CheckPrimeiroMundo());

        // Version 1 is older than the stored 2 and would be refused by a plain load; after a
        // change of difficulty it is taken all the same.
        Offer(1);
        changed = null;
        PuzzleService.UserChangedPuzzleDifficulty(ok => changed = ok);
        Game.Player.PlayUntil(() => changed is not null);
        Assert.Equal(
            (true, "Q", 1),
            (changed, Letters(PuzzleService.GetPuzzle(puzzles[3])!), PuzzleService.GetMundoLocal(1)!.Versao)
        );
    }

    /// <summary>A puzzle is known with these letters; the server has the same one or another one, of some version.</summary>
    [Theory]
    [InlineData("Q", true, 1, "Q", 0)]
    [InlineData("Q", true, 2, "", 2)]
    [InlineData("", true, 1, "", 1)]
    [InlineData("AXYB", true, 1, "AXYB", 1)]
    [InlineData("Q", false, 1, "", 1)]
    public void The_server_renews_a_puzzle_before_it_is_played(string letters, bool same, int version, string played, int saved)
    {
        var place = new Mundo
        {
            Id = world,
            Numero = 1,
            Language = Language,
            GruposDeFases = [new() { Fases = [new() { Puzzle = puzzles[0], Indice = 0 }] }],
        };
        // A different id stands for a server that has put another puzzle in this place.
        var offered = same ? puzzles[0] : puzzles[1];
        Answers["Puzzle/Get"] = Closed(PuzzleJson(offered, version));
        Puzzle? result = null;
        PuzzleService.UpdatePuzzle(Make(puzzles[0], letters), place, 0, 0, puzzle => result = puzzle);
        Game.Player.PlayUntil(() => result is not null);
        Assert.Equal((offered, played), (result!.Id, Letters(result)));
        // Saved is the stored version, 0 for none. A begun puzzle of the same version is played on
        // and nothing is stored, while version 2 replaces it and its letter is lost.
        Assert.Equal(saved, PuzzleService.GetPuzzle(offered)?.Versao ?? 0);
        // The world is stored with the new id only if the place now holds another puzzle.
        Assert.Equal(same ? 0 : 1, Stored<Mundo>().Count(stored => stored.GruposDeFases[0].Fases[0].Puzzle == offered));
        Assert.Equal($"lang={Language}&mundo=1&grupo=0&fase=0&country=BR&dificuldadeDoPuzzle=0", Sent("Puzzle/Get"));
    }

    [Fact]
    public void Only_puzzles_that_nobody_needs_are_swept_away()
    {
        Offer(1);
        Load();
        Save(new Pack { Id = Guid.NewGuid(), Fases = [new() { Puzzle = Guid.NewGuid() }] });
        var packed = Stored<Pack>()[0].Fases[0].Puzzle;
        Save(Make(packed, ""));
        foreach (var _ in Enumerable.Range(0, 50))
            Save(Make(Guid.NewGuid(), ""));
        // One sweep need not find everything, so it is repeated until 7 are left: six of the world
        // and one of the pack. The limit makes a sweep that never gets there fail below instead of
        // running forever.
        for (var sweeps = 0; sweeps < 5000 && Stored<Puzzle>().Count > 7; sweeps++)
            PuzzleService.ApagarPuzzlesSemFase();
        Assert.Equal(puzzles.Append(packed).Order(), Stored<Puzzle>().Select(static puzzle => puzzle.Id).Order());
    }
}
