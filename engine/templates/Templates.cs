namespace Lantern;

/// <summary>The authored templates, by the names of their files.</summary>
public static class Templates
{
    public static bool Has(string id) => TemplateLibrary.Current.Has(id);

    public static Template Get(string id) =>
        new(TemplateLibrary.Current.Template(id) ?? throw new KeyNotFoundException($"There is no template \"{id}\"."));

    /// <summary>
    /// Reads every template, scene and animation, and names with file and line what their authors have to mend:
    /// unknown elements and members, references that lead nowhere, required members left unset.
    /// </summary>
    public static IReadOnlyList<string> Check() => TemplateLibrary.Current.Check();
}
