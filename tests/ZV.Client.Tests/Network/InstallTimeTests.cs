using System.Globalization;
using ZV.Network;

namespace ZV.Tests;

public sealed class InstallTimeTests : ClientTest
{
    [Theory]
    [InlineData("""{"BuildNumber":110,"Time":"03/04/2020 10:00:00"}""", 2020)]
    [InlineData("""{"BuildNumber":109,"Time":"03/04/2020 10:00:00"}""", 2026)]
    [InlineData("damaged", 2026)]
    public void OnlyThisBuildsInstallTimeIsKept(string record, int year)
    {
        Directory.CreateDirectory(Application.DataFolder);
        File.WriteAllText(Path.Combine(Application.DataFolder, "install_time"), record);
        InstallTime.Load();

        Assert.Equal(year, InstallTime.Time.Year);
    }

    [Fact]
    public void TheInstallTimeOutlivesAChangeOfLanguage()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        InstallTime.Load();
        var (installed, day) = (InstallTime.Time, TimeSpan.FromDays(1));
        Host.StartDate += day;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("th-TH");
        InstallTime.Load();

        Assert.Equal(installed, InstallTime.Time);
    }
}
