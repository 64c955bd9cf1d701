namespace Core.Utils;

public static class FileUtils
{
    private static readonly string[] _sizeSuffixes = ["B", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    /// <summary>A size for the player, such as "1.54 KB".</summary>
    public static string BytesToHumanReadable(long size)
    {
        if (size == 0) return "0 B";
        double absolute = Math.Abs((double)size);
        int unit = Math.Min((int)(Math.Log(absolute) / Math.Log(1000)), _sizeSuffixes.Length - 1);
        return string.Format("{0}{1:0.##} {2}", size < 0 ? "-" : "", absolute / Math.Pow(1000, unit), _sizeSuffixes[unit]);
    }
}
