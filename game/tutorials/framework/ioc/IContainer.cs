/*
 * Joins binding and resolving for code that needs both, such as installers.
 */
namespace Quarn.IoC;

public interface IContainer : IBinder, IResolver;
