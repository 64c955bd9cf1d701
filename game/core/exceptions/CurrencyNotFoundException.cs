/*
 * Adds only a type, so handlers can catch it apart from other CurrencyExceptions.
 */
namespace Veltrane;

public class CurrencyNotFoundException(string message) : CurrencyException(message);
