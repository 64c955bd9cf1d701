/*
 * Adds no members to IService; ZuvivirUpdater implements it and acts on NewSessionEvent.
 */
using Veltrane;

namespace Server;

public interface IZuvivirUpdater : IService;
