/** The frame around the king of gongs, his eggs, and the ranking of those who smash most. */

import { Frame } from '#pieces';

export default (
  <Frame
    strip={false}
    pages={{
      var: 'tabBoss',
      items: [
        { text: '首领挑战', sign: 'challenge', dot: 'imgTip0' },
        { text: '砸彩蛋', sign: 'egg', dot: 'imgTip1' },
        { text: '彩蛋榜', sign: 'rank' },
      ],
    }}
  />
);
