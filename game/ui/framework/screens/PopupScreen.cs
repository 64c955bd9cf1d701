namespace UI.Screens;

/// <summary>Marks an object as a pop-up.</summary>
public class PopupScreen : Component;
