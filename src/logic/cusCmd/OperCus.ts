/** How a request ended ("2.6"). */

import type { stNoticeCode } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';

export class OperCus implements ICmdCustomizer {
  CusCopy(body: stNoticeCode) {
    return {
      /** The code of the request. */
      szCmdID: `${body.maincmd}.${body.subcmd}`,
      /** 0 when it was carried out; each request has its own other numbers. */
      dwRet: body.code,
      nParam1: body.parm1,
      nParam2: body.parm2,
      nParam3: body.parm3,
      szParam4: body.thestr,
      nParam4: body.parm4,
      nParam5: body.parm5,
      nParam6: body.parm6,
      /** What was touched, mostly object ids; `errItems` has something to say on each. */
      operItems: body.deleteitems,
      errItems: body.erritems,
      /** What was gained. */
      items: body.items,
      towho: body.towho,
    };
  }
}
