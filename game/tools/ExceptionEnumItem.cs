namespace Ombrix;

/// <summary>The points at which developers can let something fail.</summary>
public enum ExceptionEnumItem
{
    PexilLoaderLoadContent = 0,
    GooglePlayLoadingStage = 1,
    FirebaseMessagingLoadingStage = 2,
    FirebaseMessagingHandler = 3,
}
