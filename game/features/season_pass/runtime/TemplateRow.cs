namespace Features.GamePass;

/// <summary>Tasks and rewards hold their row of the template without knowing its type.</summary>
internal static class TemplateRow
{
    public static T As<T>(object? data) => data switch
    {
        null => throw new NullReferenceException("Data is null"),
        T row => row,
        _ => throw new InvalidCastException("Invalid cast"),
    };
}
