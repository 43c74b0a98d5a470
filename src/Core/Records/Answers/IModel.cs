namespace Quorvel.Service.Model.Interface;

/// <summary>A record in the form in which it travels.</summary>
public interface IModel;
