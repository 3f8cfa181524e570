/** Adds types to records in debug mode. */

import { TBDic } from './TBDic';

export class TBBoost {
  /**
   * Returns a typed copy of a record, or the record itself if it is a list or has no type. `name`
   * is that of its class.
   */
  static parse(record: object, name: string): object {
    const type = TBDic.m_dic[name];
    return type && !Array.isArray(record) ? Object.assign(new type(), record) : record;
  }
}
