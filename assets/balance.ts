/**
 * Exports one constant number and depends on nothing else.
 */
export const a = 1;
