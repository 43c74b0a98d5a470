namespace Quorvel.Pelliwick.Desktop;

static class Program
{
    static int Main() => 0;
}
