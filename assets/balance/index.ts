/** Shared functions for the recipes of tables. */

export * from './championships';
export * from './fights';
export * from './foes';
export * from './money';
export * from './prices';
export * from './strength';
