/*
 * Derives from Exception directly, so handlers of GeneratorException don't catch it.
 */
namespace Veltrane;

public class InvalidGeneratorSpeedException(string message) : Exception(message);
