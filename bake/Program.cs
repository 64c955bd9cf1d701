using Bake;

// pack CONTENT OUTPUT CACHE, icon SVG ICO: run by the build.   preview SVG PNG [SCALE]: for whoever draws.   sound RECIPE WAV: for whoever composes.
try
{
    switch (args)
    {
        case ["pack", var content, var output, var cache]:
            ContentPack.Write(content, output, cache);
            return 0;
        case ["icon", var svg, var ico]:
            ProgramIcon.Save(svg, ico);
            return 0;
        case ["preview", var svg, var png, .. var scale]:
            Preview.Save(svg, png, scale is [var factor] ? float.Parse(factor, System.Globalization.CultureInfo.InvariantCulture) : 1);
            return 0;
        case ["sound", var recipe, var wav]:
            File.WriteAllBytes(wav, new SoundRecipe(recipe, File.ReadAllText(recipe)).Bake());
            return 0;
        default:
            Console.Error.WriteLine("usage: bake pack CONTENT OUTPUT CACHE | bake icon SVG ICO | bake preview SVG PNG [SCALE] | bake sound RECIPE WAV");
            return 2;
    }
}
catch (BakeException problem)
{
    // This form is what the build shows as an error with file and line.
    foreach (string line in problem.Lines)
        Console.Error.WriteLine(line);
    return 1;
}
