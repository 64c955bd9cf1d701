/*
 * Registers tags through the base class alone, as they carry no visuals to attach.
 */
namespace Veltrane;

public class TagDataAsset : StaticDataAsset<TagData, ITagData>;
