/*
 * Carries changed settings as typed events, which listeners receive by asking the wrapper for a
 * provider's stream of one event type.
 */
namespace Quorvel.Domain.Interface.Events;

using Quorvel.Event.Interface;

public interface IDomainEvent;

public interface IDomainEventStreamProvider;

public interface IOnMusicStateChanged : IDomainEvent
{
    bool MusicOn { get; }
}

public interface IOnSoundStateChanged : IDomainEvent
{
    bool SfxOn { get; }
}

public interface IOnHapticsStateChanged : IDomainEvent
{
    bool HapticsOn { get; }
}

public interface IOnFlipLockStateChanged : IDomainEvent
{
    bool FlipLocked { get; }
}

public interface IDomainEventsWrapper
{
    IEventObservable<T> GetStream<T>(IDomainEventStreamProvider provider)
        where T : IDomainEvent;
    /// <summary>
    /// Names no event type, so it concerns the provider's streams as a whole.
    /// </summary>
    void DisposeAllForProvider(IDomainEventStreamProvider provider);
}
