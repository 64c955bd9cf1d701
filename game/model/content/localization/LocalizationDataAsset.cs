/*
 * Binds the localization record and its interface to the generic static data asset.
 */
namespace Veltrane;

public class LocalizationDataAsset : StaticDataAsset<LocalizationData, ILocalizationData>;
