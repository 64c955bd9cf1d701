namespace ScrollExtension.Modules;

/// <summary>A scroll view inside another one. Every scroll view hands a drag across its axis to what is around it, so there is nothing to add.</summary>
public class NestableScrollRect : ScrollView;
