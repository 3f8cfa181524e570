/** Masks of what was done or claimed. Those of more than 32 bits come as texts, and the highest bit of the others as a minus. */
export const getBit = (mask: number | string, bit: number): boolean =>
  ((BigInt(mask) >> BigInt(bit)) & 1n) === 1n;
