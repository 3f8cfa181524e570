/** Prices of the packs for seven days of coming. */

import { forMoney } from '#balance';
import { DAYS, paidPack, ROUNDS } from '../sevendayprize_cp';
import { UNITS } from '../xiangoushop_cp/loginGifts';

export default ROUNDS.flatMap((round) =>
  DAYS.map((day) =>
    forMoney({ id: paidPack(round, day), units: UNITS[day - 1]!, note: '累计登录礼包' }),
  ),
);
