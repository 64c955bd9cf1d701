/*
 * Ties EventSettingsData to the generic asset, with IEventSettingsData as its interface.
 */
namespace Veltrane;

public class EventSettingsDataAsset : StaticDataAsset<EventSettingsData, IEventSettingsData>;
