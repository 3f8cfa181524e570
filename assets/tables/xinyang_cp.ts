/**
 * The five kinds of belief, two ranks of six stars each. A star takes three quarters of its price
 * in wishes, a flower each, and the last quarter lights it. The wheel of a rank holds six goods.
 */

import { attrs, goods, grow, worth } from '#balance';

const RANKS = 2;
const STARS = 6;
const FLOWER = 207068;
const belief = { open: 30, share: 0.15, parts: 5, levels: RANKS * STARS, all: true };
/** What a lit star brings at once, in minutes of hunting, for players of this level. */
const [COPPER, LEVEL, THANKS] = [1, 45, 10];

/** Where the stars of each figure stand, in the order in which they are lit. */
const kinds = [
  {
    name: '毁灭',
    ranks: ['火种', '野火'],
    stars: '388_592|252_476|306_316|396_190|496_352|528_492',
  },
  {
    name: '守护',
    ranks: ['门环', '石狮'],
    stars: '292_560|232_420|282_264|420_206|560_286|588_448',
  },
  {
    name: '征服',
    ranks: ['长枪', '战旗'],
    stars: '196_596|286_486|372_380|462_270|536_180|622_330',
  },
  {
    name: '自由',
    ranks: ['纸鸢', '云雀'],
    stars: '182_560|322_446|226_246|446_344|574_226|616_500',
  },
  {
    name: '博爱',
    ranks: ['莲子', '并蒂'],
    stars: '396_592|216_452|280_296|398_196|522_296|588_452',
  },
];

/** The goods of the wheels, and how many minutes of hunting each is worth. */
const wheels: readonly (readonly [m: number, id: number])[][] = [
  [
    [10, 430032],
    [300, 430038],
    [20, FLOWER],
    [10, 206189],
    [60, 480001],
    [30, 480022],
  ],
  [
    [10, 206191],
    [300, 206193],
    [20, FLOWER],
    [10, 450001],
    [60, 207011],
    [30, 480011],
  ],
];
const WORDS = ['一阶', '二阶'];

const row = (kind: number, level: number) => {
  const { name, ranks, stars } = kinds[kind]!;
  const rank = Math.min(RANKS - 1, Math.floor(level / STARS));
  const isLast = level === RANKS * STARS;
  const flowers = grow(belief, level + 1).cost / worth(FLOWER);
  const hasWheel = !isLast && level % STARS === STARS - 1;
  const wheel = wheels[rank]!.map(([m, id]) => goods(m, id)).join('|');
  return {
    index: kind * 100 + level + 1,
    Name: `${name}${level}星`,
    Type: kind,
    Lv: level,
    Rank: rank + 1,
    RankName: `${WORDS[rank]} · ${ranks[rank]}`,
    NoticeRank: WORDS[rank]! + ranks[rank],
    TypeName: name,
    TypeBg: `beliefSky${kind}.jpg`,
    TypeLvImg: `belief${kind}.webp`,
    Pos: isLast ? '0' : stars.split('|')[level % STARS],
    TopLimit: isLast ? 0 : Math.max(1, Math.round(0.75 * flowers)),
    WishItem: isLast ? '' : `${FLOWER}_1`,
    LightItem: isLast ? '' : `${FLOWER}_${Math.max(1, Math.round(0.25 * flowers))}`,
    AttrLv: level ? attrs(grow(belief, level).points) : '',
    LightRwd: isLast ? '' : hasWheel ? wheel : goods(THANKS, COPPER, LEVEL),
    LightRwdRound: rank,
  };
};

export default kinds.flatMap((_, kind) =>
  Array.from({ length: RANKS * STARS + 1 }, (_, level) => row(kind, level)),
);
