namespace Vantor.Engine;

/// <summary>What makes letters stand out from what is behind them.</summary>
public enum TextEffect : byte { None, Shadow, Outline }
