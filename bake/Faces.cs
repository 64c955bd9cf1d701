using System.Text.RegularExpressions;

namespace Bake;

/// <summary>Round portraits, for where a whole figure would be too small to know.</summary>
public static partial class Faces
{
    /// <summary>The drawing, and after one with data-face="x y" what lies around that point, as name_face.</summary>
    public static IEnumerable<(string Name, string Svg)> With(string name, string svg)
    {
        yield return (name, svg);
        if (Figure().Match(svg) is not { Success: true, Groups: var found }) yield break;
        yield return (name + "_face", $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 132 132">
              <clipPath id="medallion"><circle cx="66" cy="66" r="62"/></clipPath>
              <circle cx="66" cy="66" r="62" fill="var(--lake-light)"/>
              <g clip-path="url(#medallion)"><g transform="translate(66 66) translate(-{found["x"]} -{found["y"]})">{found["shapes"]}</g></g>
              <circle cx="66" cy="66" r="62" fill="none" stroke="var(--ink)" stroke-width="var(--outline)"/>
            </svg>
            """);
    }

    [GeneratedRegex("""data-face="(?<x>\d+) (?<y>\d+)"[^>]*>(?<shapes>.*)</svg>""", RegexOptions.Singleline)]
    private static partial Regex Figure();
}
