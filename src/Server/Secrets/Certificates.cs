namespace Quorvel.Pelliwick.Server.Secrets;

using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

/// <summary>
/// By which the broker and its games know each other. An authority signs both certificates and forgets its key at once, so
/// that nobody can ever make a third one. Those who check them go by the computer's clock, so these do too.
/// </summary>
sealed class Certificates
{
    const int Years = 10;
    const string ServerAuthentication = "1.3.6.1.5.5.7.3.1";
    const string ClientAuthentication = "1.3.6.1.5.5.7.3.2";

    readonly string folder;

    /// <summary>Reads them from a folder, or makes them there.</summary>
    public Certificates(string folder)
    {
        this.folder = folder;
        if (!File.Exists(At("authority.cer")) || !IsFresh())
            Make();
        Broker = X509CertificateLoader.LoadPkcs12FromFile(At("broker.pfx"), null);
        Game = X509CertificateLoader.LoadPkcs12FromFile(At("game.pfx"), null);
    }

    public X509Certificate2 Broker { get; }

    public X509Certificate2 Game { get; }

    /// <summary>The authority as a game needs it to trust the broker.</summary>
    public byte[] Authority => File.ReadAllBytes(At("authority.cer"));

    /// <summary>The game's certificate with its key, without a password.</summary>
    public byte[] GameWithKey => File.ReadAllBytes(At("game.pfx"));

    string At(string name) => Path.Combine(folder, name);

    bool IsFresh()
    {
        try
        {
            using var authority = X509CertificateLoader.LoadCertificateFromFile(At("authority.cer"));
            return authority.NotAfter > DateTime.Now.AddYears(1);
        }
        catch (CryptographicException)
        {
            // The server was ended while it wrote the file.
            return false;
        }
    }

    void Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Pelliwick on this computer", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(
            new X509BasicConstraintsExtension(certificateAuthority: true, hasPathLengthConstraint: true, 0, critical: true)
        );
        request.CertificateExtensions.Add(new X509KeyUsageExtension(X509KeyUsageFlags.KeyCertSign, critical: true));
        using var authority = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(Years));
        Sign("broker.pfx", "CN=localhost", authority, ServerAuthentication);
        Sign("game.pfx", "CN=Pelliwick", authority, ClientAuthentication);

        // Comes last: where it lies, the others lie too.
        File.WriteAllBytes(At("authority.cer"), authority.Export(X509ContentType.Cert));
    }

    void Sign(string file, string name, X509Certificate2 authority, string purpose)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest(name, key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        names.AddIpAddress(IPAddress.Loopback);
        request.CertificateExtensions.Add(names.Build());
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new Oid(purpose)], critical: false));
        using var signed = request.Create(authority, authority.NotBefore, authority.NotAfter, RandomNumberGenerator.GetBytes(16));
        using var whole = signed.CopyWithPrivateKey(key);
        File.WriteAllBytes(At(file), whole.Export(X509ContentType.Pkcs12));
    }
}
