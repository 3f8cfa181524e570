/** All declared tables. */

export * from './activities';
export * from './adventures';
export * from './arena';
export * from './basics';
export * from './battle';
export * from './cultivation';
export * from './events';
export * from './guild';
export * from './heroes';
export * from './items';
export * from './player';
export * from './shops';
export * from './sidelines';
export * from './summons';
