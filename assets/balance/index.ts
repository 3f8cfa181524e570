/** What the recipes of tables are made with. */

export * from './prices';
export * from './strength';
