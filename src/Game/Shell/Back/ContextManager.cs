namespace Quorvel.Pelliwick.Controller;

/// <summary>Hands the back key to what the player sees in front.</summary>
public static class ContextManager
{
    static readonly Kept<LinkedList<BackableBehaviour>[]> contexts = new(static () => [new(), new(), new()]);

    /// <summary>What is shown, by priority; the newest comes last.</summary>
    static LinkedList<BackableBehaviour>[] Contexts => contexts.Value;

    public static void AddContext(BackableBehaviour context)
    {
        if (context.Priority == ContextPriority.SCENE)
            return;
        var contexts = Contexts[(int)context.Priority];
        // What went with its screen need not wait there for the next press of the key.
        while (contexts.Last is { Value.Exists: false })
            contexts.RemoveLast();
        contexts.AddLast(context);
    }

    public static void RemoveContext(BackableBehaviour context)
    {
        if (context.Priority != ContextPriority.SCENE)
            Contexts[(int)context.Priority].Remove(context);
    }

    /// <summary>No menu, dialog or cover lies over the screen.</summary>
    public static bool IsSceneInFront =>
        !Contexts.SelectMany(static contexts => contexts).Any(static one => one is { Exists: true, Element.Active: true });

    public static void Back()
    {
        foreach (var contexts in Contexts)
            while (contexts.Last is { Value: var newest })
            {
                if (newest.Exists && newest.Element.Active)
                {
                    newest.OnBack();
                    return;
                }
                contexts.RemoveLast();
            }
        SceneController.Current?.OnBack();
    }
}
