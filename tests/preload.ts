/**
 * Loads the whole game at once. Imports alone load one file after the other, and each is asked of another process: half of
 * the time of such a test went by in waiting.
 */

const all = import.meta.glob([
  '../src/{engine,enmu,frame,logic,utils,customUI,tbMod,render}/**/*.ts',
  '../server/{core,features,fight,player}/**/*.ts',
  '!../**/*.test.ts',
  '!../**/declared/**',
]);
await Promise.all(Object.values(all).map((load) => load()));

export {};
