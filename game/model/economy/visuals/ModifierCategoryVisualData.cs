namespace Veltrane;

/// <summary>Name and icons with which the modifiers of a category are shown.</summary>
public class ModifierCategoryVisualData : IVisualData
{
    private readonly string _id = "";

    public string id => _id;
}
