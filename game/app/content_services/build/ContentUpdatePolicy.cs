namespace Core;

/// <summary>When a new build of the content comes into force.</summary>
public enum ContentUpdatePolicy
{
    LoadOnNextAppLaunch = 0,
    LoadOnNextTransition = 1,
    LoadImmediately = 2,
}
