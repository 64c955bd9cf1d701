/*
 * Marks a static data record as a localization record and adds no members to IStaticData.
 */
namespace Veltrane;

public interface ILocalizationData : IStaticData;
