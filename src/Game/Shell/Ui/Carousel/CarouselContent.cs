namespace Quorvel.Pelliwick.Controller.Carousel;

/// <summary>The pages of a tutorial.</summary>
public sealed record CarouselContent(params IReadOnlyList<CarouselItem> Items);

/// <summary>One page: the key of its text, and what makes its picture.</summary>
public sealed record CarouselItem(string LocalizableKey, Func<Element> Image);
