/**
 * Types of features that the oldest supported browsers have in addition to `lib`, so that the
 * compiler rejects newer ones. Newer syntax is transpiled by the build (`build.target`).
 */

interface Array<T> {
  findLast<Found extends T>(isIt: (one: T, at: number) => one is Found): Found | undefined;
  findLast(isIt: (one: T, at: number) => unknown): T | undefined;
  findLastIndex(isIt: (one: T, at: number) => unknown): number;
}
interface ReadonlyArray<T> {
  findLast<Found extends T>(isIt: (one: T, at: number) => one is Found): Found | undefined;
  findLast(isIt: (one: T, at: number) => unknown): T | undefined;
  findLastIndex(isIt: (one: T, at: number) => unknown): number;
}
interface Float32Array {
  findLastIndex(isIt: (value: number, at: number) => unknown): number;
}
