/** Binds every declared table to its class. */

import { TBDic } from '#tbMod/TBDic';
import * as declared from './declared';
import { TableBase } from './TableBase';

const blanks: Record<string, object> = {};
for (const [name, type] of Object.entries(declared)) {
  // The shipped program has shorter names for its classes.
  Object.defineProperty(type, 'name', { value: name });
  for (const table of type.tables) TableBase.RegLB(table, type);
  blanks[name] = type.blank();
}
TBDic.fill(blanks);
