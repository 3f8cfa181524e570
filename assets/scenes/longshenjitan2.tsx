/** The altar of wishes, where a hero becomes another one. */

import { ExchangePage, Purses } from '#pieces';

/**
 * ExchangePage gets the five tabs as plain data under the name tabType, so adding, removing or
 * moving an entry here shifts the index of those behind it.
 */
const CAMPS = [
  { skin: 'ui/baseImg/zhenying.png', text: '朋克' },
  { skin: 'ui/baseImg/zhenying1.png', text: '传奇' },
  { skin: 'ui/baseImg/zhenying2.png', text: '街头' },
  { skin: 'ui/baseImg/zhenying3.png', text: '阴' },
  { skin: 'ui/baseImg/zhenying4.png', text: '阳' },
];

export default (
  <ExchangePage
    pages={{ var: 'tabType', items: CAMPS }}
    skin="ui/bgs/wishPond.jpg"
    nobody="这个阵营还没有五星伙伴，先去许愿吧"
  >
    <Purses y={0} />
  </ExchangePage>
);
