/**
 * The islands for which guilds fight. Each is named by its column and row on the sea, as its
 * picture in the scene is. While nobody has the city, the guilds' colours follow the numbers of
 * their harbours: red, green, violet, gold.
 */

const [HARBOUR, VILLAGE, MINE, CITY, CRYSTAL] = [0, 1, 2, 3, 4];

/**
 * Personal points for each victory there, guards, and points a minute for the guild that holds it.
 */
const kinds = {
  [HARBOUR]: { points: 10, guards: 12, yields: 5 },
  [VILLAGE]: { points: 5, guards: 8, yields: 3 },
  [MINE]: { points: 6, guards: 8, yields: 4 },
  [CRYSTAL]: { points: 8, guards: 10, yields: 6 },
  [CITY]: { points: 15, guards: 24, yields: 12 },
};

const islands: [id: number, kind: number, place: string, name: string][] = [
  [1, HARBOUR, '1-1', '落霞湾'],
  [2, HARBOUR, '1-7', '松涛港'],
  [3, HARBOUR, '5-1', '紫云矶'],
  [4, HARBOUR, '5-7', '金风渡'],
  [5, CRYSTAL, '3-1', '雪关'],
  [6, VILLAGE, '2-2', '云渡'],
  [7, MINE, '4-2', '晶洞'],
  [8, VILLAGE, '1-3', '夜市口'],
  [9, MINE, '3-3', '地火炉'],
  [10, VILLAGE, '5-3', '御花洲'],
  [11, CRYSTAL, '2-4', '灯塔'],
  [12, CRYSTAL, '4-4', '鼓台'],
  [13, VILLAGE, '1-5', '旧海港'],
  [14, MINE, '3-5', '盐滩'],
  [15, VILLAGE, '5-5', '鱼市'],
  [16, MINE, '2-6', '无名渡'],
  [17, VILLAGE, '4-6', '芦苇荡'],
  [18, CRYSTAL, '3-7', '书阁'],
  [50, CITY, '3-4', '皇城'],
];

/** Ships go both ways. */
const ways = [
  ...['1-1 2-2', '1-1 1-3', '5-1 4-2', '5-1 5-3', '1-7 2-6', '1-7 1-5', '5-7 4-6', '5-7 5-5'],
  ...['3-1 2-2', '3-1 4-2', '2-2 1-3', '2-2 3-3', '4-2 3-3', '4-2 5-3'],
  ...['3-7 2-6', '3-7 4-6', '2-6 1-5', '2-6 3-5', '4-6 3-5', '4-6 5-5'],
  ...['1-3 2-4', '1-5 2-4', '5-3 4-4', '5-5 4-4', '3-4 2-4', '3-4 4-4', '3-4 3-3', '3-4 3-5'],
].map((way) => way.split(' '));

const idAt = new Map(islands.map(([id, , place]) => [place, id]));

export default islands.map(([id, kind, place, name]) => {
  const { points, guards, yields } = kinds[kind]!;
  const neighbours = ways
    .filter((ends) => ends.includes(place))
    .map(([one, other]) => idAt.get(one === place ? other! : one!));
  return {
    地块ID: id,
    地块类型: kind,
    地块坐标: place,
    据点名称: name,
    相邻地块: neighbours.join('|'),
    个人积分: points,
    据点占领击败守卫次数: guards,
    据点积分获取速率: `${yields}积分/`,
  };
});
