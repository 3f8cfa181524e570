/**
 * Painted objects, 100 x 100 around the point 0, 0. Each takes the materials of its main part and
 * its trim, and some a rank from 0 to 5, which changes their form too.
 */

export * from './arms';
export * from './boxes';
export * from './drinks';
export * from './jewels';
export * from './money';
export * from './papers';
export * from './plants';
export * from './stuff';
export * from './tools';
export * from './wear';
