/** The brushes with which places, goods and people are painted. */

export * from './far';
export * from './feast';
export * from './ground';
export * from './light';
export * from './lit';
export * from './near';
export * from './outline';
export * from './paints';
export * from './parts';
export * from './stage';
