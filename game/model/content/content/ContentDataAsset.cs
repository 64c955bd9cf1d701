/*
 * Ties ContentData to its interface IContentData for the StaticDataAsset base.
 */
namespace Veltrane;

public class ContentDataAsset : StaticDataAsset<ContentData, IContentData>;
