/** Gives records their types in debug mode. */

import { TBDic } from './TBDic';

export class TBBoost {
  /** A typed copy of a record; the record itself when it is a list or its class, here by name, has no type. */
  static parse(record: object, name: string): object {
    const type = TBDic.m_dic[name];
    return type && !Array.isArray(record) ? Object.assign(new type(), record) : record;
  }
}
