/** Who else holds a lantern in the ranked season: somebody for every ten points. */

import { five, placesOf, powerAgainst } from '#balance';

const PEOPLE = 190;
const STEP = 10;
/** Of the first, and how many more with each grade of 100 points. */
const LEVELS = { first: 43, grade: 8 };

const PLACES = '南桥 北巷 东坊 西市 柳湾 石滩 竹坡 钟楼 渡口 茶山 梅坞 云栈 鼓街'.split(' ');
const NAMES =
  '阿岚 小满 老顾 青禾 拾柒 半夏 阿衡 听澜 小戈 望舒 大川 知秋 六爷 阿拾 初九 晚灯 子墨'.split(' ');
const FIRST_LOOK = 1001;
const LOOKS = 49;

export default Array.from({ length: PEOPLE }, (_, at) => {
  const points = at * STEP;
  const level = LEVELS.first + (LEVELS.grade * points) / 100;
  const foes = five(level);
  const look = FIRST_LOOK + ((at * 17) % LOOKS);
  return {
    id: at + 1,
    name: PLACES[at % PLACES.length]! + NAMES[at % NAMES.length]!,
    lev: Math.round(level),
    portID: look,
    modelID: look,
    points,
    cards: placesOf(foes)
      .map((one) => one.join('_'))
      .join('|'),
    cp: powerAgainst(foes),
  };
});
