namespace UI;

/// <summary>As <see cref="ScrollingImage"/>: a picture needs no preparation to be scrolled.</summary>
public class ScrollingRawImage : ScrollingImage;
