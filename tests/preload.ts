/**
 * Loads all modules of the game concurrently. Otherwise imports run one after another, each with a
 * request to another process, which doubles the duration of a test.
 */

const all = import.meta.glob([
  '../src/{engine,enmu,frame,logic,utils,customUI,tbMod,render}/**/*.ts',
  '../server/{core,features,fight,player}/**/*.ts',
  '!../**/*.test.ts',
  '!../**/declared/**',
]);
await Promise.all(Object.values(all).map((load) => load()));

export {};
