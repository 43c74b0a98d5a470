namespace Quorvel.Pelliwick.DataMapper;

/// <summary>The identity of records of which there is one: a new one takes the place of the stored one.</summary>
static class OnlyRecord
{
    public static readonly Guid Id = new("00000000-0000-0000-0000-000000000001");
}
