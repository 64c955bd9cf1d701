public static class ColorExtensions
{
    /// <summary>Stands for a colour that nobody set.</summary>
    public static readonly Color Blank = Color.White;
}
