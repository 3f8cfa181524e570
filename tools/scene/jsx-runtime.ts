/** Required by type checkers. */

export * from './jsx-dev-runtime';
