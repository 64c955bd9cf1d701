/*
 * Adds only a type, so handlers of GeneratorException catch it too.
 */
namespace Veltrane;

public class GeneratorNotFoundException(string message) : GeneratorException(message);
