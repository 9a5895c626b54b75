using GameData;

namespace Content.Tests;

public class CatalogTests
{
    [Fact]
    public void RecordsAgreeWithEachOther() => Assert.Empty(CatalogCheck.Findings());
}
