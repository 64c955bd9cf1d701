/*
 * Keeps the ISharedContentData given at construction and hands out that same object.
 */
namespace Veltrane;

public class SharedContent(ISharedContentData sharedContentData) : ISharedContent
{
    public ISharedContentData SharedContentData => sharedContentData;
}
