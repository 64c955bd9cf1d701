/*
 * Unlike InvalidGeneratorSpeedException, this is caught by handlers of GeneratorException.
 */
namespace Veltrane;

public class InvalidGeneratorUnitException(string message) : GeneratorException(message);
