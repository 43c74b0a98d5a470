/*
 * Publishes the desktop project for the named system into a temporary folder and packs the result
 * into a zip under bin, whose path it prints. The path chosen for the program also sets the folder
 * in the archive and tells Add which entry to mark as runnable. The exit code is 1 for a wrong
 * argument and that of dotnet when the build fails.
 */
#:package SharpZipLib

using System.Diagnostics;
using System.Runtime.CompilerServices;
using ICSharpCode.SharpZipLib.Zip;

var (runtime, program) = args switch
{
    ["linux"] => ("linux-x64", "Pelliwick/pelliwick"),
    ["windows"] => ("win-x64", "Pelliwick/pelliwick.exe"),
    ["macos"] => ("osx-arm64", "Pelliwick.app/Contents/MacOS/pelliwick"),
    _ => ("", ""),
};
if (runtime.Length == 0)
{
    Console.Error.WriteLine("tools/pack.sh linux|windows|macos");
    return 1;
}

// Found from where this source lies, so the working directory does not matter.
var home = Path.GetFullPath("..", Path.GetDirectoryName(ThisFile())!);
var game = Directory.CreateTempSubdirectory("pelliwick").FullName;
try
{
    string[] publish = ["publish", $"{home}/src/Desktop", "-c", "Release", "-r", runtime, "-o", game, "-v", "quiet", "-nologo"];
    using var build = Process.Start("dotnet", publish);
    build.WaitForExit();
    if (build.ExitCode != 0)
        return build.ExitCode;

    Directory.CreateDirectory($"{home}/bin");
    var packed = Path.GetFullPath($"bin/Pelliwick-{args[0]}.zip", home);
    // Not every system's own program unpacks the form for files of more than 4 GB.
    using (var zip = new ZipOutputStream(File.Create(packed)) { UseZip64 = UseZip64.Off })
    {
        // GetDirectoryName returns backslashes on Windows, while names in a zip take forward
        // slashes.
        var folder = Path.GetDirectoryName(program)!.Replace('\\', '/');
        foreach (var file in Directory.EnumerateFiles(game, "*", SearchOption.AllDirectories).Order())
            Add(zip, file, $"{folder}/{Path.GetRelativePath(game, file).Replace('\\', '/')}");
        if (args[0] == "macos")
        {
            Add(zip, $"{home}/tools/Info.plist", "Pelliwick.app/Contents/Info.plist");
            Add(zip, $"{home}/tools/Pictures/obj/app-icon.icns", "Pelliwick.app/Contents/Resources/app-icon.icns");
        }
    }
    Console.WriteLine(packed);
    return 0;
}
finally
{
    // Runs after a failed build as well, since the return above lies within the try.
    Directory.Delete(game, recursive: true);
}

void Add(ZipOutputStream zip, string file, string name)
{
    // Whatever system packs, the others have to be told what can be run.
    var mode = Convert.ToInt32(name == program ? "100755" : "100644", 8);
    zip.PutNextEntry(
        new ZipEntry(name)
        {
            DateTime = File.GetLastWriteTime(file),
            HostSystem = (int)HostSystemID.Unix,
            ExternalFileAttributes = mode << 16,
        }
    );
    using var content = File.OpenRead(file);
    content.CopyTo(zip);
}

static string ThisFile([CallerFilePath] string file = "") => file;
