/** Types of records in debug mode, so that consoles show their names and all fields. */

import { typedRecords } from './typedRecords';

type TypedRecord = new () => object;

export class TBDic {
  /** Record types by the name of the class that reads the table. */
  static readonly m_dic: Record<string, TypedRecord> = {};

  /** `blanks` contains an empty record of each table, by the name of its class. */
  static fill(blanks: Record<string, object>) {
    for (const [name, more] of Object.entries(typedRecords)) {
      TBDic.m_dic[name] = typeOf(`Tbl${name.replace(/^Tpl|Tpl$/, '')}`, {
        ...blanks[name],
        ...more,
      });
    }
  }
}

function typeOf(name: string, blank: object): TypedRecord {
  const type = class {
    constructor() {
      Object.assign(this, blank);
    }
  };
  Object.defineProperty(type, 'name', { value: name });
  return type;
}
