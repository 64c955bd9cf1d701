/*
 * Declares an empty class with no members or behaviour of its own.
 */
namespace Veltrane;

public class BuyMissingResourcesAction;
