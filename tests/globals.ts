/** What the rendering library looks for as soon as it is imported. */

const globals = globalThis as Record<string, unknown>;
globals.navigator ??= { userAgent: 'node' };
globals.requestAnimationFrame ??= () => 0;
globals.cancelAnimationFrame ??= () => undefined;
