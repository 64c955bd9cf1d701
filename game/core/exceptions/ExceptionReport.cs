namespace Veltrane;

public static class ExceptionReport
{
    /// <summary>Reports an error of the model on its error channel. The caller then does without the effect; it doesn't throw.</summary>
    public static void SendException(this IEventManager eventManager, object caller, Exception exception)
    {
        ExceptionEvent report = eventManager.GetEvent<ExceptionEvent>() ?? new ExceptionEvent();
        report.caller = caller;
        report.exception = exception;
        eventManager.DispatchEventImmediate(report);
    }
}
