namespace Quorvel.Pelliwick.Service.Util;

using Quorvel.Service;
using Quorvel.Service.Interface;

public static class ServiceResponseHelper
{
    public static IServiceResponse<T> ToServiceResponse<T>(this IServiceSupportCode supportCode, T value) =>
        new ServiceResponse<T>(value, supportCode);
}
