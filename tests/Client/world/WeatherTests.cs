namespace Client.Tests;

public sealed class WeatherTests
{
    static readonly DateTime Noon = new(2026, 12, 23, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void EverybodyHasTheSameWeatherForFourMinutes()
    {
        var window = DateTimeOffset.FromUnixTimeSeconds(new DateTimeOffset(Noon).ToUnixTimeSeconds() / 240 * 240).UtcDateTime;
        float chance = WeatherRolls.Chance(5, window);
        Assert.Equal(chance, WeatherRolls.Chance(5, window.AddSeconds(239)));
        Assert.NotEqual(chance, WeatherRolls.Chance(5, window.AddSeconds(240)));
        float[] all = [.. Enumerable.Range(0, 2000).Select(i => WeatherRolls.Chance(1, window.AddMinutes(4 * i)))];
        Assert.InRange(all.Average(), 0.45f, 0.55f);
        Assert.All(all, c => Assert.InRange(c, 0, 1));
    }

    [Theory]
    [InlineData(0.17f, QelWeatherKind.Storm)]
    [InlineData(0.18f, QelWeatherKind.Rain)]
    [InlineData(0.5f, QelWeatherKind.Cloudy)]
    [InlineData(0.8f, QelWeatherKind.Clear)]
    public void ChancesInTheirOrder(float chance, QelWeatherKind expected) =>
        Assert.Equal(expected, WeatherRolls.Pick(chance, new() { rainChance = 0.5f, cloudChance = 0.3f }));

    [Fact]
    public void ItRainsOnAfterAnAbsence()
    {
        using var host = Host.Headless();
        var world = BareWorld.Create();
        (world.IsEnabled, world.CurrentCity) = (false, new() { id = 1 });
        var weather = QelWeatherSystem.Instance;
        Enter();
        while (weather.CurrentWeather != QelWeatherKind.Rain) weather.CycleWeatherForTest();
        var rain = weather.Node.FindDeep("TZ4_Rain")!.Need<ParticleEmitter>();
        Assert.True(rain.IsEmitting);
        world.PlayerGo = null;
        host.Frame(0.03);
        Assert.False(rain.IsEmitting);
        Enter();
        Assert.True(rain.IsEmitting);

        void Enter()
        {
            world.PlayerGo = new Node("Hero");
            weather.OnEnterCityOrZone(1, inField: false);
        }
    }

    [Fact]
    public void DaysFollowTheCitysOwnTime()
    {
        Assert.Equal(20 / 24f, WeatherRolls.GetNormalizedRegionDayTime(1, Noon), 0.001f);
        Assert.Equal(14 / 24f, WeatherRolls.GetNormalizedRegionDayTime(40, Noon), 0.001f);
        Assert.Equal(0, DaySky.DaylightAt(3 / 24f));
        Assert.Equal(1, DaySky.DaylightAt(0.5f), 0.001f);
        QelEnvTimeSlot[] day = [new() { t = 0.2f, sun = [0, 0, 0] }, new() { t = 0.4f, sun = [1, 1, 1] }, new() { t = 0.8f, sun = [0, 0] }];
        Assert.Equal(0.5f, DaySky.SampleSlotColor(day, 0.3f, s => s.sun, Vector3.Zero).X, 0.001f);
        Assert.Equal(new Vector3(9), DaySky.SampleSlotColor(day, 0.5f, s => s.sun, new(9)));   // a colour is missing
    }

    [Fact]
    public void ANightHasTwoThirdsOfTheDaysLight()
    {
        var land = new SceneryData
        {
            Day = new() { SunDirection = Vector3.UnitY, SunStrength = 3, AmbientStrength = 1 },
            Dusk = new() { SunDirection = Vector3.UnitY, SunStrength = 2 },
            Night = new() { SunDirection = Vector3.UnitY, SunStrength = 0.4f, Night = 1 },
        };
        var night = DaySky.HourAt(land, daylight: 0);
        Assert.Equal((2.04f, 0.68f, 1f), (night.SunStrength, night.AmbientStrength, night.Night));
        Assert.Equal(3, DaySky.HourAt(land, daylight: 1).SunStrength);
    }

    [Fact]
    public void EachPlaceHasTheTintOfItsProfileAndItsOwnBrightness()
    {
        var painted = new HourLight { SunColor = new(0.8f) };
        var seen = DaySky.Tinted(painted, [new() { sun = [0.9f, 0.6f, 0.3f] }], time: 0.5f).SunColor;
        Assert.True(seen.X > 0.9f && seen.Z < 0.7f, $"{seen}");
        Assert.Equal(2.4f, seen.X + seen.Y + seen.Z, 0.001f);
    }

    [Fact]
    public void NoWeatherMakesANightLookLikeADay()
    {
        var night = new HourLight { SunColor = new(0.7f, 0.8f, 1), Zenith = new(0.04f, 0.08f, 0.2f), Night = 1 };
        foreach (var kind in Enum.GetValues<QelWeatherKind>())
        {
            var under = DaySky.Under(night, kind, 1, flash: 0, daylight: 0);
            Assert.Equal(night.SunColor, under.SunColor);
            Assert.True(under.Zenith.Z > under.Zenith.X * 1.2f, $"{kind}: {under.Zenith}");
        }
    }
}
