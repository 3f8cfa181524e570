/** What only skills show, beside the things that one can own. */

export * from './beings';
export * from './powers';
