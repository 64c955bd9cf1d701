namespace UI.Modals;

/// <summary>Offers a film that brings sunny weather. The cinema isn't open yet, and the dialog says so.</summary>
public class MultiplierModal : Modal;
