/** Puts every class of the program into the registry, by where its file lies. */

import { addClasses } from './classes';

addClasses(
  import.meta.glob(
    ['./{frame,logic,utils,customUI,tbMod,render}/**/*.ts', '!./**/*.test.ts', '!./**/declared/**'],
    { eager: true },
  ),
);
