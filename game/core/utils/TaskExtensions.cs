public static class TaskExtensions
{
    /// <summary>Lets the task run by itself. If it fails or is cancelled, that is reported and goes no further.</summary>
    public static async void DoNotAwait(this Task task)
    {
        try
        {
            await task;
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }
}
