// The clock, the player's language and the random generator are shared by everyone.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
