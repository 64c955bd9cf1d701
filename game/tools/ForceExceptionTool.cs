namespace Ombrix;

public static class ForceExceptionTool
{
    /// <summary>Does nothing: the place for a developer to throw, to try how the start copes.</summary>
    public static void ThrowOnException(ExceptionEnumItem exceptionType, string description)
    {
    }
}
