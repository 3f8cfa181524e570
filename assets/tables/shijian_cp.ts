/** Who comes to the counter of the neon market, what he says, and which three prices he hears. */

import things from './huodongwupin_cp';

interface Customer {
  name: string;
  model: number;
  patience: number;
  /** Two ways to greet, to refuse, to agree; behind "|" what he says when he has had enough. */
  lines: [greets: string, refuses: string, agrees: string][];
}

const [SELLING, BUYING, STONES] = [1, 2, 3];

/** Of the estimate; then the chance in percent, and what it costs in patience. */
const ASKED = [
  [1, 85, 10],
  [1.25, 55, 25],
  [1.6, 25, 45],
] as const;
const OFFERED = [
  [0.95, 85, 10],
  [0.75, 55, 25],
  [0.5, 25, 45],
] as const;

const buyers: Customer[] = [
  {
    name: '菇娘',
    model: 104350,
    patience: 70,
    lines: [
      ['这个能种吗？我全要。', '太贵了，我长得慢。|我回土里想想。', '谢谢！我这就种下去。'],
      ['这个淋雨会长大吗？', '再少一点，我还在长个子。|我回土里想想。', '太好了，睡它旁边！'],
    ],
  },
  {
    name: '黑旋',
    model: 104850,
    patience: 60,
    lines: [
      ['有没有摔不坏的？', '哼，我自己造一个。|走了！……门在哪边？', '好！先摔一下试试。'],
      ['先说结尾：多少钱？', '太长，听不懂！|走了！……门在哪边？', '成了！这回我听完了。'],
    ],
  },
];
const sellers: Customer[] = [
  {
    name: '海客',
    model: 103450,
    patience: 80,
    lines: [
      ['海上捡的，还带着潮声。', '这价，我得再捡三天。|潮水来了，我先走。', '痛快！下回送你条鱼。'],
      ['鱼送的，真的。', '鱼听了都摇头。|潮水来了，我先走。', '好！故事也归你。'],
    ],
  },
  {
    name: '机弩',
    model: 104050,
    patience: 70,
    lines: [
      ['自己造的，只炸过一次。', '再低，螺丝都不够买。|它生气了，我去哄哄。', '成交！千万别拆。'],
      ['它今天心情好，快看。', '嘘，它听见价钱了。|它生气了，我去哄哄。', '它同意了，我也是。'],
    ],
  },
];
/** Leaves a bowl with who has neither coins nor things, so that he can begin anew. */
const giver: Customer = {
  name: '海客',
  model: 103450,
  patience: 80,
  lines: [['这碗送你，鱼说不要钱。', '那我带回海里。', '别谢我，谢鱼。']],
};
const BOWL = things[1]!;

/** Dull ones and shining ones: the price, and what may lie in them, with its chances. */
const stones = [
  { price: 80, holds: '2001_40|2002_28|2003_17|2004_15' },
  { price: 200, holds: '2003_40|2004_30|2006_17|2005_9|2007_3|2008_1' },
];
const carver: Customer = {
  name: '石魁',
  model: 101250,
  patience: 0,
  lines: [
    ['两块石头，一块会说话。', '不切也好，省得它唠叨。|不切？我们散步去。', '看，肚子里真有货！'],
    ['山里带的，没告诉山。', '那我再抱五百年。|不切？我们散步去。', '轻点切，它还没醒。'],
  ],
};

const rowOf = (id: number, type: number, who: Customer, line: number) => ({
  事件ID: id,
  事件类型: type,
  耐心值上限: who.patience,
  事件刷新文本: who.lines[line]![0],
  出价失败文本: who.lines[line]![1],
  出价成功文本: who.lines[line]![2],
  NPC名称: who.name,
  NPC立绘: who.model,
});

const deals = (type: number, all: Customer[], terms: typeof ASKED | typeof OFFERED) =>
  all.flatMap((who, at) =>
    things.flatMap((thing) =>
      who.lines.map((_, line) => ({
        ...rowOf(type * 1000 + at * 100 + (thing.物品ID % 100) * 10 + line, type, who, line),
        事件名称: `${who.name}与${thing.名称}`,
        事件价值: thing.估价,
        价格: terms
          .map(([share, chance, cost]) => `${Math.round(thing.估价 * share)}_${chance}_${cost}`)
          .join('|'),
        物品ID: thing.物品ID,
      })),
    ),
  );

export default [
  ...deals(SELLING, buyers, ASKED),
  ...deals(BUYING, sellers, OFFERED),
  {
    ...rowOf(BUYING * 1000 + 900, BUYING, giver, 0),
    事件名称: `${giver.name}送${BOWL.名称}`,
    事件价值: BOWL.估价,
    价格: '0_100_0',
    物品ID: BOWL.物品ID,
  },
  ...stones.flatMap(({ price, holds }, at) =>
    carver.lines.map((_, line) => ({
      ...rowOf(STONES * 1000 + at * 10 + line, STONES, carver, line),
      事件名称: '原石',
      事件价值: at,
      价格: `${price}_100_0`,
      原石产出: holds,
    })),
  ),
];
