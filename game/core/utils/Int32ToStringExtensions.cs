namespace Extensions;

public static class Int32ToStringExtensions
{
    /// <summary>Shows an index that counts from 0 as players count, from 1.</summary>
    public static string ToStringFromZeroIndexed(this int index) => (index + 1).ToString();
}
