namespace Quorvel.Pelliwick.Controller.Launch;

using System;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Util;

public sealed partial class LaunchSceneController
{
    void LogIn(Action<bool, Response?> callback)
    {
        FirstLogin = !UserDefaultsService.DidLoginOnce();
        UserDefaultsService.SetFirstPlayedDate(DateTimeProvider.Now);
        var form = new WebForm();
        form.AddField("deviceId", PlayerService.GetDevice().Id);
        BaseService.Post("Player/login", form, response =>
        {
            if (response.Ok)
            {
                Database.Instance.Save(new Player(BaseService.ParseRecord(response, 0)!));
                UserDefaultsService.SetLoginOnce();
            }
            callback(response.Ok, response);
        });
    }

    void ShowTrouble(string code) => TroubleDialog.Show(Localizable.GetTranslation(
        IsFirstRunAfterUpdate ? "error_no_internet_post_update_text_velmo" : UserDefaultsService.IsFirstRun() ? "error_no_internet_first_run_velmo" : "error_no_internet_velmo"), code, Connect);
}
