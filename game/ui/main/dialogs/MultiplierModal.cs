namespace UI.Modals;

/// <summary>Offers a film that brings sunny weather. The cinema isn't open yet, and the dialog says so.</summary>
[Unfinished("no boost can be had")]
public class MultiplierModal : Modal;
