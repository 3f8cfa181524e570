/**
 * Puts the classes into the registry that a new player needs for his first hunt, with all that they import. All others come
 * later, in a second script: nobody has to do anything for that. A folder belongs here when the city or the hunt can't do
 * without it.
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
