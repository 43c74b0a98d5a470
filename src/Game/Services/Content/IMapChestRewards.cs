namespace Quorvel.Pelliwick.Service.Interface;

using System;
using System.Collections.Generic;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;

/// <summary>Has the server open a chest. Without rewards the chest stays closed.</summary>
public interface IMapChestRewards
{
    void ClaimMapChest(int mundoNumero, int grupoIndice, MapChest mapChestLocal, Action<List<ConsumableReward>?, Response?> callback);
}
