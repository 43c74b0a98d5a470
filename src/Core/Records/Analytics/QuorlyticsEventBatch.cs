namespace Quorvel.Pelliwick.Service.Model;

/// <summary>Events that travel to the server together.</summary>
public sealed class QuorlyticsEventBatch
{
    public QuorlyticsEventBatch() { }

    public QuorlyticsEventBatch(List<QuorlyticsEvent> events) => Events = events;

    /// <summary>Given by the database when the batch is first saved.</summary>
    public Guid Id { get; set; }

    public DateTime DateCreated { get; set; } = DateTimeProvider.Now;
    public List<QuorlyticsEvent> Events { get; set; } = [];

    public List<object?> EventsToJsonArray() => [.. Events.ConvertAll(happened => happened.ToJson())];
}
