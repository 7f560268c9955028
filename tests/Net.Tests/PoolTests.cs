using Networking;
using Networking.Messages;

namespace Net.Tests;

public class PoolTests
{
    [Fact]
    public void A_pool_makes_an_object_only_when_none_has_come_back()
    {
        var made = 0;
        var pool = new Pool<NetworkMessage>(() => new() { Id = ++made });

        var first = pool.Pop();
        pool.Push(first);

        Assert.Same(first, pool.Pop());
        Assert.Equal((0, 2), (first.Id, pool.Pop().Id));
    }
}
