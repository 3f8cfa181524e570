/** Monsters: looks, camps, traits and their rows in `guaiwu_cp`. */

import { interpolate } from '#utils/interpolate';
import { type Kind, monster } from './strength';

/**
 * Traits: an attribute, as a multiple of the level's rate, or a passive skill. Each makes some
 * attribute of heroes useful: accuracy, block piercing, control and resistance to it, or armour.
 */
const TRAITS = {
  dodges: { attr: 19, times: 1 },
  blocks: { attr: 26, times: 2 },
  pierces: { attr: 16, times: 2.5 },
  resists: { attr: 25, times: 2.5 },
  freezes: { skill: 30006 },
  poisons: { skill: 30007 },
} as const;
type Trait = keyof typeof TRAITS;

/** Rate by the monster's level. Monsters of the first chapter have no traits. */
const RATES = [
  [9, 0.05],
  [50, 0.11],
  [110, 0.18],
  [180, 0.22],
  [300, 0.26],
] as const;
const FIRST_LEVEL = RATES[0][0];
/** Levels from which passive skills have their first, second and third level. */
const SKILL_LEVELS = [FIRST_LEVEL, 60, 140];
/** All other attributes are reduced by this share of the rate, to keep the difficulty. */
const PRICE = 0.15;

interface Look {
  /** Id of the figure and of its portrait. */
  figure: number;
  camp: number;
  trait: Trait;
}
const look = (figure: number, camp: number, trait: Trait = 'resists'): Look => ({
  figure,
  camp,
  trait,
});

const [NEON, LEGEND, STREET, NIGHT, DAY] = [1, 2, 3, 4, 5];

/** Common monsters, by the last character of their names. */
const COMMON: Record<string, Look> = {
  卒: look(1050, LEGEND, 'blocks'),
  贼: look(1051, NEON, 'dodges'),
  狼: look(1052, NIGHT, 'pierces'),
  猪: look(1053, STREET),
  骨: look(1054, NIGHT),
  灵: look(1055, DAY, 'freezes'),
  菇: look(1056, DAY, 'poisons'),
  岩: look(1058, LEGEND, 'blocks'),
};

/** All others, by name. */
const KNOWN: Record<string, Look> = {
  // Campaign
  熊力: look(1057, STREET),
  菌婆: look(2008, STREET, 'poisons'),
  假山君: look(2002, LEGEND, 'blocks'),
  蛟王: look(1060, NEON, 'pierces'),
  蠹翁: look(2003, LEGEND),
  火魔: look(1059, DAY, 'pierces'),
  镜君: look(2004, NIGHT, 'dodges'),
  骨帅: look(2005, LEGEND, 'blocks'),
  霜牙: look(2006, NIGHT, 'freezes'),
  无名: look(2000, NIGHT, 'dodges'),
  空斗篷: look(2007, NIGHT, 'dodges'),
  心魔: look(2000, NIGHT, 'dodges'),
  骷髅: look(1054, NIGHT),
  留客翁: look(1061, STREET),
  墙先生: look(2039, LEGEND, 'blocks'),
  // Guilds
  山魈: look(2011, STREET, 'dodges'),
  旱魃: look(2012, DAY, 'pierces'),
  穷奇: look(2013, NIGHT, 'pierces'),
  肥遗: look(2014, LEGEND, 'poisons'),
  // World bosses and bounty bosses
  吞灯饕餮: look(2021, LEGEND, 'pierces'),
  覆海相柳: look(2022, NEON, 'poisons'),
  夜啼九婴: look(2023, NIGHT),
  搬山力士: look(2024, STREET, 'blocks'),
  偷月贼王: look(2025, NIGHT, 'dodges'),
  假财神: look(2026, STREET),
  百面客: look(2027, NEON, 'dodges'),
  催眠先生: look(2028, NIGHT),
  金蟾老爷: look(2030, STREET, 'poisons'),
  斗魁: look(1071, LEGEND, 'pierces'),
  铜锣大王: look(2029, STREET, 'blocks'),
  // Guardians of the towers
  敲钟人: look(2031, DAY),
  扫塔僧: look(2032, DAY),
  纸将军: look(2033, LEGEND, 'dodges'),
  独眼门神: look(2034, LEGEND, 'blocks'),
  油锅师傅: look(2035, STREET, 'pierces'),
  汤婆: look(2036, STREET, 'poisons'),
  铁勺判官: look(2037, NIGHT),
  火候先生: look(2038, DAY),
  鬼面: look(1029, NIGHT, 'dodges'),
  鹤仙: look(1028, DAY, 'dodges'),
  雷震: look(1022, NEON, 'pierces'),
  金甲: look(1032, DAY, 'blocks'),
  天机: look(1047, LEGEND),
  // Citizens at the end of the campaign's later chapters
  蛙将: look(1041, STREET, 'dodges'),
  猪刚: look(1035, STREET),
  雪女: look(1021, NIGHT, 'freezes'),
  酒仙: look(1042, LEGEND, 'dodges'),
  牛烈: look(1009, STREET),
  诸葛: look(1030, LEGEND),
  悟空: look(1016, DAY, 'dodges'),
  墨客: look(1014, LEGEND),
  龟相: look(1037, NEON, 'blocks'),
  幽冥: look(1026, NIGHT, 'pierces'),
  药婆: look(1024, DAY, 'poisons'),
  竹隐: look(1023, DAY),
  石魁: look(1012, NEON, 'blocks'),
  月兔: look(1027, NIGHT),
  黑旋: look(1048, STREET, 'pierces'),
  白泽: look(1013, DAY),
  判官: look(1020, NIGHT),
  烈阳: look(1039, DAY, 'pierces'),
  赤狐: look(1046, STREET, 'dodges'),
  王者: look(1006, LEGEND),
  老汤: look(2000, NIGHT),
};

function lookOf(name: string): Look {
  const found = KNOWN[name] ?? COMMON[name.at(-1)!];
  if (!found) throw new Error(`assets/balance/foes.ts doesn't say how ${name} looks`);
  return found;
}

/**
 * Table columns for each kind: role, job, skill, stars, and the frame's colour if it identifies the
 * kind.
 */
const BOSS = { 定位: '首领', 职业: 1, 怪物技能: '30004_1', 星级: 5 };
const KINDS: Record<Kind, { 怪物技能: string; [column: string]: string | number }> = {
  tank: { 定位: '坦克', 职业: 0, 怪物技能: '30002_1', 星级: 3 },
  fighter: { 定位: '伤害', 职业: 1, 怪物技能: '30001_1', 星级: 3 },
  mage: { 定位: '群攻', 职业: 2, 怪物技能: '30003_1', 星级: 3 },
  support: { 定位: '治疗', 职业: 3, 怪物技能: '30005_1', 星级: 3 },
  boss: { ...BOSS, 头像品质: 4 },
  lone: { ...BOSS, 头像品质: 5 },
  world: { ...BOSS, 头像品质: 5 },
};

export interface Foe {
  name: string;
  /** The monster's level, not that of players who can beat it: see `reach`. */
  level: number;
  kind: Kind;
  /** Strength relative to a monster of that level. */
  force?: number;
  /** Overrides the life of the monster's kind. */
  life?: number | undefined;
}

/** Attributes and skills of the monster's traits. All bosses also resist control. */
function traitsOf({ level, kind }: Foe, own: Trait) {
  const isBoss = !TEAM.some((one) => one === kind);
  const traits =
    level < FIRST_LEVEL ? [] : [...new Set([own, ...(isBoss ? ['resists' as const] : [])])];
  const rate = interpolate(RATES, level);
  const skillLevel = SKILL_LEVELS.filter((from) => level >= from).length;
  const attrs = traits.map((name) => {
    const trait = TRAITS[name];
    return 'attr' in trait ? `|${trait.attr}_${Math.round(10_000 * rate * trait.times)}` : '';
  });
  const skills = traits.map((name) => {
    const trait = TRAITS[name];
    return 'skill' in trait ? `|${trait.skill}_${skillLevel}` : '';
  });
  return {
    attrs: attrs.join(''),
    skills: skills.join(''),
    share: traits.length ? 1 - PRICE * rate : 1,
  };
}

/** Builds a row of `guaiwu_cp`. */
export function foeRow(id: number, foe: Foe) {
  const { name, level, kind, force = 1, life } = foe;
  const { figure, camp, trait } = lookOf(name);
  const { attrs, skills, share } = traitsOf(foe, trait);
  const { cp } = monster(level, force, kind, life);
  const weaker = monster(level, force * share, kind, life && Math.round(life * share));
  const shown = Math.round(level);
  return {
    怪物ID: id,
    等级: shown,
    头像品质: shown < 59 ? 1 : shown < 91 ? 2 : 3,
    假阵营: camp,
    展示战力: cp,
    怪物名称: name,
    怪物头像: figure,
    战斗模型: figure,
    展示模型: `${figure}50`,
    ...KINDS[kind],
    怪物技能: KINDS[kind].怪物技能 + skills,
    怪物属性: weaker.attrs + attrs,
    资质: 0,
  };
}

/**
 * Monsters in the campaign's ten chapters, for each time the road passes them: tank, fighter, mage
 * and support.
 */
export const ROAMING = [
  '山猪 野狼 小卒 山贼',
  '醉酒卒 衔灯狼 毒菇 假币贼',
  '巨岩 扫叶卒 水灵 拱花猪',
  '沉船骨 走私贼 雾灵 码头卒',
  '抄书骨 偷书贼 墨灵 书霉菇',
  '炉渣岩 偷炭贼 火星灵 铁鬃猪',
  '晶簇岩 镜影狼 回声灵 晶菇',
  '擂台猪 失令卒 骷髅 鼓手骨',
  '冻土猪 雪狼 冰灵 守门卒',
  '断碑岩 无主狼 忘忧菇 旧旗骨',

  '月下猪 提灯狼 夜巡卒 蒙面贼',
  '宵夜卒 偷饼狼 辣汤菇 摸包贼',
  '石狮岩 剪枝卒 露珠灵 追蝶猪',
  '水手骨 偷帆贼 潮声灵 系缆卒',
  '批注骨 撕页贼 砚台灵 书签菇',
  '耐火岩 顺铁贼 余烬灵 拉风猪',
  '紫晶岩 反光狼 学舌灵 荧光菇',
  '举鼎猪 迟到卒 旗手骨 号手骨',
  '滚雪猪 踏冰狼 霜花灵 丢钥卒',
  '无字岩 寻名狼 忘事菇 褪色骨',

  '披甲猪 独眼狼 迷路卒 收费贼',
  '赊账卒 馋嘴狼 隔夜菇 砍价贼',
  '太湖岩 浇花卒 荷叶灵 啃菊猪',
  '船长骨 换旗贼 灯塔灵 晕船卒',
  '背书骨 折角贼 错字灵 线装菇',
  '滚烫岩 借锤贼 青焰灵 淬火猪',
  '棱角岩 重影狼 抢话灵 透明菇',
  '摔跤猪 站岗卒 弓手骨 锣手骨',
  '冬眠猪 拉橇狼 雪人灵 烤火卒',
  '沉底岩 认错狼 忘词菇 借名骨',

  '老山猪 白眉狼 退伍卒 金盆贼',
  '打烊卒 守摊狼 十全菇 找零贼',
  '盆景岩 数花卒 落花灵 赏月猪',
  '锚链骨 钓鱼贼 漩涡灵 候船卒',
  '著书骨 剧透贼 残卷灵 古籍菇',
  '磨刀岩 藏剑贼 不灭灵 钢牙猪',
  '万面岩 倒立狼 沉默灵 水晶菇',
  '冠军猪 传令卒 老兵骨 收鼓骨',
  '极北猪 领头狼 冰川灵 换锁卒',
  '渡口岩 等人狼 忘我菇 念名骨',
].map((names) => names.split(' '));
export const TEAM = ['tank', 'fighter', 'mage', 'support'] as const;

/** Rows of one monster of each kind, with consecutive ids. The names are in the same order. */
export const teamRows = (id: number, names: readonly string[], level: number, force = 1) =>
  TEAM.map((kind, n) => foeRow(id + n, { name: names[n]!, kind, level, force }));

/** Bosses at the end of each chapter. */
export const BOSSES = '熊力 菌婆 假山君 蛟王 蠹翁 火魔 镜君 骨帅 霜牙 无名'.split(' ');
