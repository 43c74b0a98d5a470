namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

/// <summary>How the back of a book looks on its shelf.</summary>
public enum BookSpine
{
    Undefined,
    Type1,
    Type2,
    Type3,
    Type4,
    Type5,
}
