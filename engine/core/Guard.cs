namespace Lantern;

internal static class Guard
{
    /// <summary>Runs it; a failure is logged and goes no further.</summary>
    public static void Run(Action action, string context)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Log.Exception(e, context);
        }
    }
}
