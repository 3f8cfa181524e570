/** The frame around the three towers. */

import { Frame } from '#pieces';

/**
 * Hands the shared frame three tabs as data, each with its text, sign and the name of its dot.
 */
export default (
  <Frame
    pages={{
      var: 'tabNav',
      items: [
        { text: '试炼塔', sign: 'trialTower', dot: 'imgTipShiLian' },
        { text: '炼狱塔', sign: 'fireTower', dot: 'imgTipLianYu' },
        { text: '通天塔', sign: 'skyTower', dot: 'imgTipTongTian' },
      ],
    }}
  />
);
