/*
 * Thrown by Translator for contradictory decimal limits, unreadable digits or an invalid suffix;
 * its TryParse turns it into false.
 */
namespace Localization;

public class NumberFormatterException(string message) : Exception(message);
