namespace Quorvel.Pelliwick.Server.Secrets;

using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

/// <summary>
/// By which games know the server again: nobody else vouches for it, but the address that players pass on ends in its
/// fingerprint. So neither its name nor its dates matter, and it is never replaced as long as it can be read.
/// </summary>
static class OwnCertificate
{
    const string FileName = "server.pfx";
    const int FingerprintLength = 16;

    public static X509Certificate2 Load(string folder)
    {
        var file = Path.Combine(folder, FileName);
        if (Read(file) is { } known)
            return known;

        WholeFile.Write(file, Make());
        return X509CertificateLoader.LoadPkcs12FromFile(file, null);
    }

    public static string? FingerprintIn(string folder)
    {
        using var certificate = Read(Path.Combine(folder, FileName));
        return certificate is null ? null : Fingerprint(certificate);
    }

    public static string Fingerprint(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.RawData).AsSpan(0, FingerprintLength));

    static X509Certificate2? Read(string file)
    {
        try
        {
            return File.Exists(file) ? X509CertificateLoader.LoadPkcs12FromFile(file, null) : null;
        }
        catch (CryptographicException)
        {
            // Somebody has damaged it. Who joined the server needs its new address.
            return null;
        }
    }

    static byte[] Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=Pelliwick", key, HashAlgorithmName.SHA256).CreateSelfSigned(
            new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero),
            new(2999, 1, 1, 0, 0, 0, TimeSpan.Zero)
        );
        return certificate.Export(X509ContentType.Pkcs12);
    }
}
