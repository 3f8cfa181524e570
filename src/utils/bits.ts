/**
 * Tests a bit in a mask of completed or claimed items. Masks of more than 32 bits are strings;
 * others may be negative because of their highest bit.
 */
export const getBit = (mask: number | string, bit: number): boolean =>
  ((BigInt(mask) >> BigInt(bit)) & 1n) === 1n;
