namespace Quarn.Tools;

/// <summary>A receiver that lies over the whole editor.</summary>
public class DialogContextReceiver : ContextReceiver;
