/*
 * Marks service interfaces such as IAnalyticsService and asks for no members.
 */
namespace Quorvel.Service.Interface;

public interface IService;
