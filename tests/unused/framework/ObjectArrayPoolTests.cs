namespace Pip.Tests;

public sealed class ObjectArrayPoolTests
{
    [Fact]
    public void An_array_comes_back_without_its_objects_and_strangers_are_refused()
    {
        using var game = HeadlessGame.Empty();
        var array = ObjectArrayPool.GetObjectArray(3);
        (array[0], array[1], array[2]) = ("text", 7, Ease.Linear);
        ObjectArrayPool.BackObjectArray(array);
        Assert.Equal("object[3] pool : [3, Pool Object[] Left=1, TC=1, Using=0, Get=1, Back=1]\n", ObjectArrayPool.DumpObjectArrayPool());
        Assert.Same(array, ObjectArrayPool.GetObjectArray(3));
        Assert.Equal([null, 7, Ease.Linear], array);

        Assert.Throws<ArgumentException>(() => ObjectArrayPool.GetObjectArray(0));
        Assert.Throws<InvalidOperationException>(() => ObjectArrayPool.BackObjectArray(new object[5]));
    }
}
