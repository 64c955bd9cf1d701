namespace Ombrix;

[Unfinished("it never throws")]
public static class ForceExceptionTool
{
    /// <summary>For a developer's build to throw here; otherwise nothing happens.</summary>
    public static void ThrowOnException(ExceptionEnumItem exceptionType, string description)
    {
    }
}
