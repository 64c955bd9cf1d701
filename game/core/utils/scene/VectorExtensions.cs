using System.Numerics;

namespace Extensions;

public static class VectorExtensions
{
    /// <summary>Reads "x, y"; zero when the text is something else.</summary>
    public static bool TryParse(string text, out Vector2 vector)
    {
        bool isRead = TryParse(text + ", 0", out Vector3 read);
        vector = new Vector2(read.X, read.Y);
        return isRead;
    }

    /// <summary>Reads "x, y, z"; zero when the text is something else.</summary>
    public static bool TryParse(string text, out Vector3 vector)
    {
        vector = Vector3.Zero;
        string[] parts = text.Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length < 3 || !float.TryParse(parts[0], out float x) || !float.TryParse(parts[1], out float y) || !float.TryParse(parts[2], out float z))
            return false;
        vector = new Vector3(x, y, z);
        return true;
    }
}
