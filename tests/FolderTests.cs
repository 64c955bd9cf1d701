/*
 * Compares each test file's namespace and name with its folder, and lists those that a filter by
 * folder would miss.
 */
using System.Text.RegularExpressions;

namespace Tests;

public partial class FolderTests
{
    [Fact]
    public void A_filter_by_a_folders_name_runs_all_its_tests()
    {
        // A file in features/cards needs ".features.cards" in its full name, whatever the case, so
        // the namespace Tests.Features.Cards passes. Underscores in folder names are dropped
        // first.
        string root = Path.Combine(Sources.Root, "tests");
        IEnumerable<string> strays =
            from file in Directory.EnumerateFiles(root, "*Tests.cs", SearchOption.AllDirectories)
            let folder = Path.GetRelativePath(root, Path.GetDirectoryName(file)!).Replace('\\', '/')
            let filter = folder switch { "." => "Tests", "app" => "Shell", "bake" => "Baking", _ => folder.Replace("_", "").Replace('/', '.') }
            let name = $".{Namespace().Match(File.ReadAllText(file)).Groups[1]}.{Path.GetFileNameWithoutExtension(file)}"
            where !name.Contains($".{filter}", StringComparison.OrdinalIgnoreCase)
            select $"{name} in {folder}";
        Assert.Empty(strays);
    }

    [GeneratedRegex("^namespace (.+);", RegexOptions.Multiline)]
    private static partial Regex Namespace();
}
