/*
 * Bundles several data assets into one, each wrapped in Named.
 */
using Veltrane;

namespace Server;

public class Data : IDataAsset
{
    public Named<IDataAsset>[] data = [];
}
