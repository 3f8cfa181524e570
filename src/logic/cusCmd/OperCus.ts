/** Adapter for the result of a request ("2.6"). */

import type { stNoticeCode } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';

export class OperCus implements ICmdCustomizer {
  CusCopy(body: stNoticeCode) {
    return {
      /** Code of the request. */
      szCmdID: `${body.maincmd}.${body.subcmd}`,
      /** 0 for success; other values depend on the request. */
      dwRet: body.code,
      nParam1: body.parm1,
      nParam2: body.parm2,
      nParam3: body.parm3,
      szParam4: body.thestr,
      nParam4: body.parm4,
      nParam5: body.parm5,
      nParam6: body.parm6,
      /** Affected objects, mostly as ids, with an error for each in `errItems`. */
      operItems: body.deleteitems,
      errItems: body.erritems,
      /** Items received. */
      items: body.items,
      towho: body.towho,
    };
  }
}
