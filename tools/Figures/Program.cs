/*
 * Looks through a folder and those below it for SVG pictures that mention data-pivot and has a
 * Cutter write a figure for each, several at a time. Figures that are newer than both their
 * picture and this tool are left alone. The exit code is 0 when all went well, 1 when a picture
 * failed and 2 when the arguments are wrong.
 */
namespace Quorvel.Tools.Figures;

using System;
using System.IO;
using System.Linq;
using System.Threading.Tasks;

/// <summary>Cuts pictures whose parts carry a pivot into figures: one sheet of parts and a list of where they belong.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments.Length != 2)
        {
            Console.Error.WriteLine("usage: Figures PICTURES OUTPUT");
            return 2;
        }
        var (from, to) = (arguments[0], arguments[1]);
        // The age of the tool itself, so that a new build makes all figures again.
        var made = File.GetLastWriteTimeUtc(typeof(Program).Assembly.Location);
        var failed = 0;
        Parallel.ForEach(Directory.EnumerateFiles(from, "*.svg", SearchOption.AllDirectories).Where(HasPivots), file =>
        {
            // Keeps the folders of the source: a/b.svg becomes a/b under the output, with its list
            // in a/b.json.
            var target = Path.Combine(to, Path.ChangeExtension(Path.GetRelativePath(from, file), null));
            var list = target + ".json";
            if (File.Exists(list) && File.GetLastWriteTimeUtc(list) > File.GetLastWriteTimeUtc(file) && File.GetLastWriteTimeUtc(list) > made) return;
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                new Cutter(file).Write(target);
            }
            catch (Exception fault)
            {
                Console.Error.WriteLine($"{file}: error FIG1: {fault.Message}");
                // One bad picture does not stop the others. The threads only ever write 1 here, so
                // their order does not matter.
                failed = 1;
            }
        });
        return failed;
    }

    static bool HasPivots(string file) => File.ReadAllText(file).Contains("data-pivot", StringComparison.Ordinal);
}
