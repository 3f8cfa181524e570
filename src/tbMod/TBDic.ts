/** The types that records get in debug mode, so that a console names them and shows every field. */

import { typedRecords } from './typedRecords';

type TypedRecord = new () => object;

export class TBDic {
  /** The record's type by the name of the class that reads its table. */
  static readonly m_dic: Record<string, TypedRecord> = {};

  /** `blanks` gives a table's blank record by the name of its class. */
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
