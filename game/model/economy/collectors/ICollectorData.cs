/*
 * Types the definition that CollectorEntity works with, adding no members.
 */
namespace Veltrane;

public interface ICollectorData : IBaseCollectorData;
