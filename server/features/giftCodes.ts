/** Gift codes: public ones, which every player can use once, and each player's own. */

import { QueryType } from '#enmu/cmn/QueryType';
import { ownCode } from '#logic/entity/ownCode';
import { answeredBy, type Feature, ofPlayer, once, refuse } from '../feature';
import { reward } from '../goods';

const DONE = 0;
const INVALID = 1;
const USED = 2;

/**
 * Keys must be in upper case, because entered codes are converted before the lookup. Gift numbers
 * must differ from each other and from that of OWN, since they share one list of used gifts.
 */
const codes: Record<string, { gift: number; goods: string }> = {
  XIANCHENG: { gift: 1, goods: '701002_100|207012_2' },
  DIANDENG: { gift: 2, goods: '701001_20000|207011_10' },
};
const OWN = { gift: 100, goods: '701002_50|207011_5' };

const used = ofPlayer('giftCodes', { gifts: [] as number[] });

export const feature: Feature = {
  requests: {
    '23.1': answeredBy('23.2', 'm_ucResult', (player, { m_ucCode }) => {
      const code = m_ucCode.toUpperCase();
      // Object.hasOwn limits the lookup to codes listed above and ignores inherited properties.
      const { gift, goods } = (Object.hasOwn(codes, code) && codes[code]) || refuse(INVALID);
      once(used(player).gifts, gift, USED);
      reward(player, goods);
      return { m_ucResult: DONE, m_ucGift: gift };
    }),
  },

  queries: {
    [QueryType.QT_GetSpAcCode](player, { parmstr1 }) {
      // Unlike public codes, a player's own code is compared exactly as sent.
      if (parmstr1 !== ownCode(player.id)) refuse(INVALID);
      // Marked under the gift number, not the code itself.
      once(used(player).gifts, OWN.gift, USED);
      reward(player, OWN.goods);
      return DONE;
    },
  },
};
