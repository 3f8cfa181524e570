/** The neon market: strip and bar around the street and the exchange. */

import { Frame } from '#pieces';

export default (
  <Frame
    strip="boxHead"
    pages={{
      var: 'TabNeon',
      items: [
        { text: '市场', sign: 'market', dot: 'imgTipMarket' },
        { text: '兑换', sign: 'trade' },
      ],
    }}
  />
);
