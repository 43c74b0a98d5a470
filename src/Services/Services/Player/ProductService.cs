/*
 * Keeps the shop's products in the local store and answers from there. UpdateProducts fetches the
 * list in the player's name and replaces the stored one, while the lists, the bundle lookup and
 * CheckLocal read through List without asking the server. Token packs and bundles are told apart
 * only by how their identifier begins.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;

/// <summary>What the shop has.</summary>
public abstract class ProductService : BaseService
{
    const string CONTROLLER = "product";
    const string ACTION_LIST = CONTROLLER + "/list";
    const string TokenPacks = "pelliwick.tokens.pack",
        Bundles = "pelliwick.bundle";

    public static void UpdateProducts(Action<bool, Response?>? callback)
    {
        // Without a player nothing is sent and the stored products stay; the callback hears false
        // with no response.
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        Fetch(
            ACTION_LIST,
            PlayerService.FormOf(player),
            static response =>
            {
                using var session = new Session();
                session.ReplaceAll(ParseRecords(response).ConvertAll(static product => new Product(product!)));
            },
            callback
        );
    }

    public static List<Product> List()
    {
        using var session = new Session();
        return new ProductRepository(session).FindAll();
    }

    public static List<Product> ListTokens() => List(TokenPacks);

    public static List<Product> GetBundleProducts() => List(Bundles);

    /// <summary>
    /// An identifier that is not in the store gives an empty list, not null. The comparison is
    /// exact, upper and lower case included.
    /// </summary>
    public static List<ConsumableReward> GetOfferRewardBundle(string identifier) =>
        List().Find(product => product.Identificador == identifier)?.RewardBundle ?? [];

    /// <summary>Whether the player can use everything in it by now.</summary>
    public static bool UserCanSeeOffer(Product product) =>
        product.RewardBundle.TrueForAll(static reward =>
            reward.Item == RewardType.COIN
            || PlayerService.CompletedJogadaGuiada(RewardToPowerupType(reward.Item))
                && (reward.Item == RewardType.POWERUP_REVEAL_LETTER || PowerupService.CanSeeMultiPowerup())
        );

    /// <summary>
    /// COIN has no power-up and would come out as UNKNOWN, so UserCanSeeOffer accepts it before it
    /// calls this.
    /// </summary>
    public static PowerupType RewardToPowerupType(RewardType rewardType) =>
        rewardType switch
        {
            RewardType.POWERUP_REVEAL_LETTER => PowerupType.REVEAL_LETTER,
            RewardType.POWERUP_REVEAL_WORD => PowerupType.REVEAL_WORD,
            RewardType.POWERUP_LETTERS_RAIN => PowerupType.LETTERS_RAIN,
            RewardType.POWERUP_ANAGRAM => PowerupType.ANAGRAM,
            _ => PowerupType.UNKNOWN,
        };

    public static void DeleteAllProducts() => DeleteAll<Product>();

    public static bool CheckLocal() => List().Count > 0;

    /// <summary>
    /// Ordinal compares the characters themselves, so the device's language cannot change which
    /// products match.
    /// </summary>
    static List<Product> List(string prefix) =>
        [.. List().Where(product => product.Identificador.StartsWith(prefix, StringComparison.Ordinal))];
}
