/** Backdrops of whole screens. */

export { byNight, type FieldName, fields } from './fields';
export { grounds } from './grounds';
export * from './landscape';
export { library, smithy } from './rooms';
export { arena, lanternPier, lightSign, neonHouse, neonStreet, nightMarket } from './town';
export { moonStairs, whirlRoad } from './ways';
export { cloudPalace, crystalCave, garden, snowPass } from './wild';
