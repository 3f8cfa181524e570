/** Who holds the ladder's places for which nobody plays. */

import { five, placesOf, powerAgainst } from '#balance';
import { levelAt, PLACES } from '#logic/entity/ladder';

const FROM = '云梯 摘星 追风 听雨 望月 踏雪 半山 檐上 晚舟 松下'.split(' ');
const WHO = '老秦 阿九 小楼 书生 木姑娘 铁匠 十三 酒客 白鹿 守夜人 瓦匠'.split(' ');
/** The opponents look like heroes, of whom there are so many. */
const FIRST_LOOK = 1001;
const LOOKS = 49;
/** So that the best one doesn't look like the best in the arena. */
const BEST_LOOK = 41;

export default Array.from({ length: PLACES }, (_, at) => {
  const level = levelAt(at + 1);
  const foes = five(level);
  const look = FIRST_LOOK + ((BEST_LOOK + at * 13) % LOOKS);
  return {
    id: at + 1,
    name: FROM[at % FROM.length]! + WHO[at % WHO.length]!,
    head: `head1_${look}`,
    body: look,
    sex: at % 2,
    lev: Math.round(level),
    cp: powerAgainst(foes),
    card: placesOf(foes)
      .map((one) => one.join('_'))
      .join('|'),
    zhenfatype: 1,
  };
});
