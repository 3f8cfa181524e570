/** Registers all classes of the game by their file paths. */

import { addClasses } from './classes';

addClasses(
  import.meta.glob(
    ['./{frame,logic,utils,customUI,tbMod,render}/**/*.ts', '!./**/*.test.ts', '!./**/declared/**'],
    { eager: true },
  ),
);
