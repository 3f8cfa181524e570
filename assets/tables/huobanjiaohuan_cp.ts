/**
 * Heroes who wait for somebody, and whom they ask for: the camp and the aptitudes of three who were
 * born with five stars.
 */

const CAMPS = { 2: '传奇', 4: '阴', 5: '阳' } as const;
/** The first are always among those who wait. */
const [FIRST, OTHERS] = [1, 2];

type Asked = readonly [number, number, number];
const waiting: readonly [
  kind: number,
  name: string,
  card: number,
  camp: keyof typeof CAMPS,
  asked: Asked,
][] = [
  [FIRST, '悟空', 101605, 2, [110, 114, 115]],
  [FIRST, '白泽', 101305, 4, [111, 112, 116]],
  [FIRST, '斗魁', 107105, 5, [110, 113, 120]],
  [FIRST, '天机', 104705, 4, [111, 112, 116]],
  [OTHERS, '青龙', 100105, 2, [110, 110, 110]],
  [OTHERS, '王者', 100605, 4, [111, 111, 112]],
  [OTHERS, '诸葛', 103005, 5, [110, 110, 113]],
  [OTHERS, '幽冥', 102605, 2, [110, 110, 114]],
  [OTHERS, '烈阳', 103905, 4, [111, 111, 111]],
  [OTHERS, '羽灵', 101105, 5, [110, 110, 110]],
  [OTHERS, '雪女', 102105, 5, [110, 110, 113]],
  [OTHERS, '玄机', 100205, 4, [111, 112, 112]],
];

export default waiting.map(([kind, name, card, camp, asked], at) => ({
  主键ID: at + 1,
  类型: kind,
  伙伴名称: name,
  伙伴ID: card,
  刷出概率: 1,
  阵营需求: camp,
  交换伙伴1强度: asked[0],
  交换伙伴2强度: asked[1],
  交换伙伴3强度: asked[2],
  交换提示: `用三位{c:8a1f2c ${CAMPS[camp]}}的五星伙伴换一位`,
  刷新是否公告: kind === FIRST ? 1 : 0,
  交换是否公告: kind === FIRST ? 1 : 0,
  deleted: 0,
}));
