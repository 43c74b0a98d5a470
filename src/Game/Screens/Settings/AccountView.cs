/*
 * Builds the account part of the settings and keeps hold of the pieces that must be filled later.
 * Build stacks them in a column and returns the component, whose Element is that column. The name,
 * the picture and the buttons are still without content then, so the caller has to set them up.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Util.UI;

/// <summary>Who plays, and where else the player can sign in.</summary>
public sealed class AccountView : Component
{
    public required LazyCacheImage Picture { get; init; }

    public required Box OnlineDot { get; init; }

    public required Label PlayerName { get; init; }

    public required Label SignInText { get; init; }

    public required SignInButton Connect { get; init; }

    public required DefaultButtonTemplate Disconnect { get; init; }

    public required DefaultButtonTemplate ThirdParty { get; init; }

    public static AccountView Build()
    {
        var (picture, dot) = (new LazyCacheImage(), Kit.OnlineDot(true).On("Online", Place.Corner(1, 0, 22, 22, -2, 4)));
        var avatar = Kit.Avatar("Avatar", Place.At(12, 18, 0, 0).About(0, 1), null);
        // The loaded image lies inside the avatar's own "Picture" child, which must exist, or this
        // throws.
        avatar.Find("Picture")!.Add(picture);
        avatar.Add(dot);
        var (name, why) = (
            Kit.Text("", 32, Colour.Ink, heavy: true, align: 0).On("Name", Place.At(150, 34, 390, 42)),
            Kit.Text(Localizable.GetTranslation("settings_sign_in_text"), 21, Colour.InkSoft, align: 0)
                .On("SignIn", Place.At(150, 76, 390, 30))
        );
        name.AutoSize = why.AutoSize = true;
        var view = new AccountView
        {
            Picture = picture,
            OnlineDot = dot,
            PlayerName = name,
            SignInText = why,
            Connect = Kit.SignInButton("Connect", Place.Centre(0, 0)),
            Disconnect = Kit.PushButton("Disconnect", Place.Centre(0, 0)),
            ThirdParty = Kit.PushButton("Games", Place.Centre(0, 0)),
        };
        // The element needs no variable, since adding `view` ties the two together. The order of
        // the children is their order in the column.
        _ = new Element("Account", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                // The column stretches its children, so the buttons can be placed with no size of
                // their own.
                Stretch = true,
                FitHeight = true,
                Spacing = 18,
                Padding = new(0, 0, 0, 10),
            },
            new Element("Me", Place.Centre(0, 146)) { avatar, name, why },
            view.Connect.Template,
            view.Disconnect,
            view.ThirdParty,
            view,
        };
        return view;
    }
}
