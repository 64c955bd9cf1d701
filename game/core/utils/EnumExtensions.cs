namespace Utils;

public static class EnumExtensions
{
    /// <summary>Reads the value as a mask whose bits are the positions of the enumeration's members.</summary>
    public static List<T> GetEnumFlags<T>(this T mask) where T : struct, Enum
    {
        int bits = Convert.ToInt32(mask);
        List<T> members = [];
        for (int i = 0; i < Enum.GetValues<T>().Length; i++)
        {
            if ((bits & 1 << i) != 0) members.Add((T)Enum.ToObject(typeof(T), i));
        }
        return members;
    }
}
