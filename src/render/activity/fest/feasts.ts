/** The feasts of the year. Festivals come every three weeks, under the name of the one that is on. */

export interface Feast {
  /**
   * Its first day in the Chinese calendar: 2.18 is the 18th of the second month. The last month is
   * 0, as everybody prepares for the new year then.
   */
  from: number;
  name: string;
  /** What its goods are paid with. */
  treat: { name: string; icon: string };
  picture: string;
  /** Where somebody else stands in front: behind its pass, and its summons. */
  stages?: 'lanterns' | 'spring';
  /** What its host says on the pages with these names, if not the same as always. */
  texts: Record<string, string>;
}

const feasts: readonly Feast[] = [
  {
    from: 0,
    name: '新春',
    treat: { name: '新春糖葫芦', icon: 'treat_skewer' },
    picture: 'spring.jpg',
    stages: 'spring',
    texts: {
      登录: '我来拜年，门能开大点吗？',
      礼包: '红纸我包的，爪印也是。',
      累充: '这些字，我练了一年。',
      翻牌: '你翻，我捂着耳朵。',
    },
  },
  {
    from: 1.09,
    name: '元宵灯会',
    treat: { name: '元宵汤圆', icon: 'treat_bowl' },
    picture: 'lanterns.jpg',
    texts: {
      登录: '第一条灯谜：谁又来了？是你。',
      礼包: '圆的是汤圆，方的是礼。',
    },
  },
  {
    from: 2.01,
    name: '花朝节',
    treat: { name: '花朝花糕', icon: 'treat_flowerCake' },
    picture: 'feast_flowers.jpg',
    texts: {
      登录: '百花开门，先到先香。',
      礼包: '花瓣包的，风来了快拿。',
    },
  },
  {
    from: 2.18,
    name: '清明',
    treat: { name: '清明青团', icon: 'treat_greenBun' },
    picture: 'feast_kites.jpg',
    texts: {
      登录: '春风寄信，有一封是你的。',
      礼包: '绑在风筝上送来的。',
    },
  },
  {
    from: 3.21,
    name: '挂灯节',
    treat: { name: '挂灯寿桃', icon: 'treat_peach' },
    picture: 'feast_lamps.jpg',
    texts: {
      登录: '仙城生日，人人有灯。',
      礼包: '城过生日，你收礼。',
    },
  },
  {
    from: 4.21,
    name: '端午',
    treat: { name: '端午粽子', icon: 'treat_riceParcel' },
    picture: 'feast_boats.jpg',
    texts: {
      登录: '鼓声一响，满江龙醒。',
      礼包: '粽叶包的，别连绳吃。',
    },
  },
  {
    from: 5.16,
    name: '七夕',
    treat: { name: '七夕巧果', icon: 'treat_starCake' },
    picture: 'bridge.jpg',
    texts: {
      登录: '鹊桥今夜通行，踩轻一点。',
      礼包: '羽毛系的结，有点痒。',
    },
  },
  {
    from: 7.11,
    name: '中秋',
    treat: { name: '中秋月饼', icon: 'treat_mooncake' },
    picture: 'feast_moon.jpg',
    texts: {
      登录: '月圆，人也圆。',
      礼包: '圆的是饼，方的是礼。',
    },
  },
  {
    from: 8.21,
    name: '重阳',
    treat: { name: '重阳菊酒', icon: 'treat_jar' },
    picture: 'feast_heights.jpg',
    texts: {
      登录: '登高一步，望见故人。',
      礼包: '山顶的礼，我叼下来了。',
    },
  },
  {
    from: 9.21,
    name: '冬至',
    treat: { name: '冬至饺子', icon: 'treat_dumplings' },
    picture: 'feast_solstice.jpg',
    texts: {
      登录: '夜最长，汤最热。',
      礼包: '雪里包的，打开是暖的。',
    },
  },
];

const MONTHS = 12;
const calendar = new Intl.DateTimeFormat('en-u-ca-chinese', {
  month: 'numeric',
  day: 'numeric',
  timeZone: 'Asia/Shanghai',
});

/** The feast at a time in seconds since 1970. */
export function feastAt(time: number): Feast {
  const parts = calendar.formatToParts(time * 1000);
  // A leap month is "6bis".
  const [month = 0, day = 0] = ['month', 'day'].map((type) =>
    Number.parseInt(parts.find((part) => part.type === type)!.value, 10),
  );
  return feasts.findLast(({ from }) => from <= (month % MONTHS) + day / 100)!;
}
