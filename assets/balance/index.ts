/** What the recipes of tables are made with. */

export * from './championships';
export * from './fights';
export * from './foes';
export * from './money';
export * from './prices';
export * from './strength';
