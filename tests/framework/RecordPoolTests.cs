namespace Pip.Tests;

public sealed class RecordPoolTests : EngineTest
{
    [Fact]
    public void A_returned_record_is_cleared_and_taken_first_and_cannot_be_returned_twice()
    {
        var pool = new SimpleObjectPool<EventData>();
        pool.Init(3);
        var record = pool.Get();
        record.Param1 = "used";
        pool.Put(record);
        pool.Put(record);

        Assert.StartsWith("Pool back already in pool object: ", Assert.Single(Log).Message);
        Assert.Same(record, pool.Get());
        Assert.Null(record.Param1);
        Assert.Equal("Pool EventData Left=2, TC=3, Using=1, Get=2, Back=1", pool.ToString());
        Assert.Throws<ArgumentNullException>(() => pool.Put(null!));
    }

    [Fact]
    public void A_record_goes_back_to_the_pool_of_its_own_class()
    {
        var record = DataObjectPool.Factory<Token>();
        DataObjectPool.Back<AbstractSimpleObjectPoolItem>(record);
        Assert.Same(record, DataObjectPool.Factory<Token>());
    }

    [Fact]
    public void Threads_never_hold_the_same_record()
    {
        Parallel.For(0, 100_000, turn =>
        {
            var record = DataObjectPool.Factory<Token>();
            Assert.Equal(1, System.Threading.Interlocked.Increment(ref record.Holders));
            record.Holders = 0;
            DataObjectPool.Back(record);
        });
    }

    sealed class Token : AbstractSimpleObjectPoolItem
    {
        public int Holders;
    }
}
