/**
 * Heroes at large size, built from parts that they share: a frame, clothes, a head, a gesture and a
 * light of their own.
 */

export * from './beasts';
export * from './clothes';
export * from './head';
export * from './portrait';
