/** Launch arguments from the surrounding page. */

export const gameArgs = {
  get(name: string): string | undefined {
    return (globalThis as { gameArgs?: Record<string, string> }).gameArgs?.[name];
  },

  get isDebug(): boolean {
    return gameArgs.get('debug') === 'true';
  },
};
