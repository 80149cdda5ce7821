namespace Vantor.Game;

/// <summary>What listens to an event. The number and the types of its arguments decide which broadcasts it hears.</summary>
public delegate void PCallback();

public delegate void PCallback<T>(T a);
public delegate void PCallback<T, U>(T a, U b);
public delegate void PCallback<T, U, V>(T a, U b, V c);
public delegate void PCallback<T, U, V, W>(T a, U b, V c, W d);
public delegate void PCallback<T, U, V, W, X>(T a, U b, V c, W d, X e);
public delegate void PCallback<T, U, V, W, X, Y>(T a, U b, V c, W d, X e, Y f);
