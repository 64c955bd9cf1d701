/*
 * Binds SharedContentData and its interface to StaticDataAsset, adding no behaviour.
 */
namespace Veltrane;

public class SharedContentDataAsset : StaticDataAsset<SharedContentData, ISharedContentData>;
