/**
 * What the oldest browsers know that the README names, beside what `lib` has: the compiler refuses all that is newer. What
 * they don't know of the language itself, the build puts into other words (`build.target`).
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
