/*
 * Ties EventContentData to the generic asset, with the general IContentData as its interface.
 */
namespace Veltrane;

public class EventContentDataAsset : StaticDataAsset<EventContentData, IContentData>;
