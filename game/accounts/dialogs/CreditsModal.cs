/*
 * Adds nothing to Modal but a type to open it by.
 */
namespace UI.Modals;

public class CreditsModal : Modal;
