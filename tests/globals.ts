/** Globals that the rendering library accesses on import. */

const globals = globalThis as Record<string, unknown>;
globals.navigator ??= { userAgent: 'node' };
globals.requestAnimationFrame ??= () => 0;
globals.cancelAnimationFrame ??= () => undefined;
