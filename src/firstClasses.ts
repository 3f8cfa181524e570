/**
 * Registers the classes that a new player needs for the first hunt, with everything they import.
 * All others are loaded later, in a second script, without further configuration. A folder belongs
 * here only if city or hunt can't work without it.
 */

import { addClasses } from './classes';

addClasses(
  import.meta.glob(
    [
      './{frame,logic,utils,customUI,tbMod}/**/*.ts',
      './render/*.ts',
      './render/{base,battle,chat,eff,guide,icon,managers,msgBox,platform,quest,role,runtime,sound,tips}/**/*.ts',
      '!./render/role/relic/TipLordActed.ts',
      '!./**/*.test.ts',
      '!./**/declared/**',
    ],
    { eager: true },
  ),
);
