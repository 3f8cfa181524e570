/** Top three by damage to a boss, as rows of `BossSpoils`. */

import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';

const NOBODY = 100318;

export const topDamage = (best: readonly { name: string; damage: number }[]) =>
  ['1st', '2nd', '3rd'].map((place, at) => {
    const entry = best[at];
    return {
      medal: `ui/baseImg/${place}.png`,
      name: { text: entry ? playerName(entry.name) : LT(NOBODY), alpha: entry ? 1 : 0.5 },
      damage: entry ? `[${StrUtils.ShowCoinStr(entry.damage)}]` : '',
    };
  });
