/** Registers the class of every declared table. */

import { TBDic } from '#tbMod/TBDic';
import * as declared from './declared';
import { TableBase } from './TableBase';

const blanks: Record<string, object> = {};
for (const [name, type] of Object.entries(declared)) {
  // The minifier shortens class names, so the original ones are restored.
  Object.defineProperty(type, 'name', { value: name });
  for (const table of type.tables) TableBase.RegLB(table, type);
  blanks[name] = type.blank();
}
TBDic.fill(blanks);
