/** Lists of numbers in the device's storage. Malformed ones count as empty. */

import { storage } from '#engine';

export function keptNumbers(key: string): readonly number[] {
  try {
    const numbers: unknown = JSON.parse(storage.getItem(key) || '[]');
    return Array.isArray(numbers) ? numbers : [];
  } catch {
    return [];
  }
}

export const keepNumbers = (key: string, numbers: readonly number[]) =>
  storage.setItem(key, JSON.stringify(numbers));
