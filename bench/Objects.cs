namespace Bench;

/// <summary>Nodes, callbacks and routines.</summary>
sealed class Objects : ITopic
{
    sealed class Idle : Component
    {
        public int Ticks;
        protected override void Enabled() => Ticks = 0;
    }

    static IEnumerator<Wait> Sleep()
    {
        while (true) yield return Wait.Seconds(1000);
    }

    public void Run(Table table)
    {
        using var host = Host.Headless();
        var owner = new Node("owner");
        host.Frames(100);
        for (int i = 0; i < 1000; i++) Routines.Start(owner, Sleep());
        host.Frames(100);
        table.Milli("1,000 waiting routines, one frame", 0.05, () => host.Frame(), mayAllocate: false);

        var region = new Node("region");
        for (int i = 0; i < 400; i++)
        {
            var prop = new Node("prop", region);
            prop.Add<MeshRenderer>();
            prop.Add<Idle>();
        }
        table.Milli("400 plain props switched off and on", 4, () =>
        {
            region.SetActive(false);
            region.SetActive(true);
        });

        var material = new Material("QEL/Model");
        table.Micro("material copied", 1, 1000, () =>
        {
            for (int i = 0; i < 1000; i++) _ = new Material(material);
        }, mayAllocate: true);

        var parent = new Node("parent");
        for (int i = 0; i < 12; i++) new Node("child number " + i, parent);
        table.Micro("missing child looked up", 0.1, 1000, () =>
        {
            for (int i = 0; i < 1000; i++) _ = parent.Find("child number x");
        });
    }
}
