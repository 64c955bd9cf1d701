/*
 * Gives the session service a type of its own, adding no members to IService.
 */
using Veltrane;

namespace Server;

public interface ISessionManager : IService;
