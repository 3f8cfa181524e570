/** Type checkers ask for this module by name. */

export * from './jsx-dev-runtime';
