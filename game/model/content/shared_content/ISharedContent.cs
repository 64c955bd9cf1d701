namespace Veltrane;

/// <summary>What the main game and the events share.</summary>
public interface ISharedContent
{
    ISharedContentData SharedContentData { get; }
}
