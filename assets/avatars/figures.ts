/**
 * All figures by id. A four-digit id is a family with two models: the small one for fights and maps
 * has this id, and the large one for panels adds 50 to the end. The drawings are in `heroes/`.
 */

import type { Cast } from './motions';
import type { weapons } from './weapons';

/**
 * Only `name` is required, and the other fields are left out where a figure has nothing special.
 * `weapon` and `cast` are tied to types from their own modules, so a misspelt one fails to
 * compile, while `voice` is a plain string that the compiler can't check. Both imports are
 * type-only and vanish at run time, so this table loads neither module. A missing `weapon` and the
 * weapon 'none' are different values, and both occur: 1012 has no field, 2007 says 'none'. Code
 * that reads the table has to expect either.
 */
export interface Figure {
  /**
   * Text to show, not a key: entries are told apart by their number alone, so a name can change
   * without touching another entry. A figure may consist of little more than this, as 1050 does
   * with a name and a weapon.
   */
  name: string;
  /** Voice, see `sound/voices.ts`. */
  voice?: string;
  /**
   * Shape of the body, independent of `size`: 1009 is a giant at 1.08, 2002 a giant without a size
   * of its own, and 1041 is broad at 0.94. Change `size` to scale a figure and this to give it
   * another stature. No entry writes 'normal'; figures such as 1002 leave the field out, so a
   * reader has to handle undefined too. A new value must be added to this union before an entry
   * can use it.
   */
  build?: 'normal' | 'slim' | 'broad' | 'small' | 'giant';
  /** Determines the attack. */
  weapon?: keyof typeof weapons;
  /** Motion for great skills, if it isn't the usual one. */
  cast?: Cast;
  /** 1 for an adult. */
  size?: number;
  /** Scale of the head compared with the card; 1.25 by default. */
  head?: number;
  /** Mirrors fighters that hold their weapon at the left of the card. */
  isTurned?: boolean;
}

/**
 * An id that isn't listed gives undefined at run time. The large model 100150 has no entry of its
 * own and must be reduced to its family first: without the last two digits it is 1001. The keys
 * from 50001 on are already complete, and the same cut would turn 50001 into 500, which isn't
 * here. Entries inherit nothing: 1803 repeats the voice, build, weapon and size of 1001, so a
 * change to one doesn't reach the other. Integer keys are enumerated in ascending order, wherever
 * they are written.
 */
export const figures: Record<number, Figure> = {
  1001: { name: '青龙', voice: 'dragon', build: 'broad', weapon: 'halberd', size: 1.08 },
  1002: { name: '玄机', voice: 'elder', weapon: 'staff' },
  1003: { name: '铁山', voice: 'veteran', build: 'broad', weapon: 'spear' },
  1004: { name: '追风', voice: 'maiden', build: 'slim', weapon: 'bow' },
  1005: { name: '炎姬', voice: 'maiden', build: 'slim', weapon: 'fan' },
  1006: { name: '王者', voice: 'veteran', build: 'broad', weapon: 'greatsword', cast: 'judgement', size: 1.06 },
  1007: { name: '银狼', voice: 'wolf', weapon: 'claws', isTurned: true },
  1008: { name: '云瑶', voice: 'maiden', build: 'slim', weapon: 'broom' },
  1009: { name: '牛烈', voice: 'bull', build: 'giant', weapon: 'axe', size: 1.08 },
  1010: { name: '夜行', voice: 'sly', build: 'slim', weapon: 'dagger' },
  1011: { name: '羽灵', voice: 'maiden', build: 'slim', weapon: 'lute' },
  1012: { name: '石魁', voice: 'stone', build: 'giant', size: 1.08 },
  1013: { name: '白泽', voice: 'fox', weapon: 'orb', cast: 'floating' },
  1014: { name: '墨客', weapon: 'brush' },
  1015: { name: '红缨', voice: 'maiden', build: 'slim', weapon: 'spear' },
  1016: { name: '悟空', voice: 'monkey', weapon: 'club', cast: 'somersault' },
  1017: { name: '莲华', voice: 'child', build: 'small', weapon: 'umbrella' },
  1018: { name: '孤剑', voice: 'sly', weapon: 'sword' },
  1019: { name: '虎贲', voice: 'tiger', build: 'broad', weapon: 'sabre' },
  1020: { name: '判官', voice: 'veteran', build: 'broad', weapon: 'brush' },
  1021: { name: '雪女', voice: 'maiden', build: 'slim', weapon: 'whisk' },
  1022: { name: '雷震', voice: 'fury', build: 'broad', weapon: 'hammer' },
  1023: { name: '竹隐', voice: 'panda', build: 'broad', weapon: 'staff' },
  1024: { name: '妙手', voice: 'granny', build: 'small', weapon: 'gourd' },
  1025: { name: '铁骑', voice: 'veteran', weapon: 'trident' },
  1026: { name: '幽冥', voice: 'skull', weapon: 'scythe', cast: 'floating' },
  1027: { name: '月兔', voice: 'child', build: 'small', weapon: 'hammer', isTurned: true },
  1028: { name: '鹤仙', voice: 'crane', weapon: 'featherFan' },
  1029: { name: '鬼面', voice: 'fury', build: 'giant', weapon: 'club' },
  1030: { name: '诸葛', weapon: 'featherFan' },
  1031: { name: '琴心', voice: 'maiden', build: 'slim', weapon: 'lute' },
  1032: { name: '金甲', voice: 'veteran', build: 'giant', weapon: 'greatsword' },
  1033: { name: '鹿鸣', voice: 'child', build: 'small', weapon: 'bow', isTurned: true },
  1034: { name: '海客', voice: 'sly', weapon: 'sabre' },
  1035: { name: '猪刚', voice: 'boar', build: 'giant', weapon: 'trident', isTurned: true },
  1036: { name: '灯童', voice: 'child', build: 'small', weapon: 'lantern', size: 0.92 },
  1037: { name: '龟相', voice: 'turtle', build: 'small', weapon: 'staff' },
  1038: { name: '魅影', voice: 'maiden', build: 'slim', weapon: 'ring' },
  1039: { name: '烈阳', voice: 'fury', build: 'broad', weapon: 'ring' },
  1040: { name: '机弩', voice: 'sly', weapon: 'crossbow', isTurned: true },
  1041: { name: '蛙将', voice: 'frog', build: 'broad', weapon: 'spear', size: 0.94 },
  1042: { name: '酒仙', voice: 'elder', weapon: 'gourd' },
  1043: { name: '菇娘', voice: 'mushroom', build: 'small', weapon: 'umbrella' },
  1044: { name: '剑侍', voice: 'maiden', build: 'slim', weapon: 'sword' },
  1045: { name: '寒魄', voice: 'ghost', weapon: 'lantern' },
  1046: { name: '赤狐', voice: 'fox', build: 'slim', weapon: 'fan' },
  1047: { name: '天机', voice: 'sly', weapon: 'book', cast: 'floating' },
  1048: { name: '黑旋', voice: 'fury', build: 'giant', weapon: 'axe' },
  1049: { name: '笛仙', build: 'slim', weapon: 'flute' },
  1050: { name: '小卒', weapon: 'spear' },
  1051: { name: '山贼', voice: 'veteran', build: 'broad', weapon: 'sabre' },
  1052: { name: '野狼', voice: 'wolf', weapon: 'claws' },
  1053: { name: '山猪', voice: 'boar', build: 'broad', weapon: 'club' },
  1054: { name: '骷髅', voice: 'skull', weapon: 'sword' },
  1055: { name: '水灵', voice: 'ghost', size: 0.88 },
  1056: { name: '毒菇', voice: 'mushroom', build: 'small', size: 0.9 },
  1057: { name: '熊力', voice: 'panda', build: 'giant', weapon: 'hammer' },
  1058: { name: '巨岩', voice: 'stone', build: 'giant', weapon: 'club' },
  1059: { name: '火魔', voice: 'bull', build: 'giant', weapon: 'halberd' },
  1060: { name: '蛟王', head: 1.12, voice: 'dragon', build: 'giant', weapon: 'trident' },
  1061: { name: '留客翁', voice: 'elder', build: 'broad', weapon: 'gourd', size: 1.12 },
  1071: { name: '斗魁', voice: 'fury', build: 'giant', weapon: 'halberd' },
  // Skins of heroes
  1801: { name: '月下白衣', voice: 'maiden', build: 'slim', weapon: 'fan' },
  1802: { name: '茶楼掌柜', voice: 'maiden', build: 'slim', weapon: 'fan' },
  1803: { name: '灯会红裳', voice: 'dragon', build: 'broad', weapon: 'halberd', size: 1.08 },
  1804: { name: '雪夜披风', voice: 'sly', weapon: 'sword' },
  1805: { name: '海上来客', voice: 'sly', weapon: 'sabre' },
  1901: { name: '旅人', weapon: 'sword', isTurned: true },
  1902: { name: '绘里', voice: 'maiden', build: 'slim', weapon: 'brush' },
  1903: { name: '云川', voice: 'child', build: 'small' },
  1904: { name: '灯使', weapon: 'lantern', isTurned: true },
  1905: { name: '霜华', voice: 'maiden', build: 'slim', weapon: 'sword', isTurned: true },
  1906: { name: '龙吟', weapon: 'halberd' },
  1907: { name: '朝阳', voice: 'maiden', build: 'slim', weapon: 'fan', isTurned: true },
  2000: { name: '无名', voice: 'ghost', weapon: 'club' },
  2002: { name: '假山君', voice: 'stone', build: 'giant', weapon: 'hammer' },
  2003: { name: '蠹翁', voice: 'elder', weapon: 'spear' },
  2004: { name: '镜君', voice: 'ghost', weapon: 'club', head: 1.08 },
  2005: { name: '骨帅', voice: 'skull', build: 'broad', weapon: 'hammer' },
  2006: { name: '霜牙', voice: 'wolf', build: 'giant', weapon: 'hammer', head: 1.08 },
  2007: { name: '空斗篷', voice: 'ghost', weapon: 'none' },
  2008: { name: '菌婆', voice: 'granny', weapon: 'club' },
  2011: { name: '山魈', voice: 'monkey', build: 'giant', weapon: 'hammer', head: 1.15 },
  2012: { name: '旱魃', voice: 'maiden', build: 'slim', weapon: 'gourd' },
  2013: { name: '穷奇', voice: 'tiger', build: 'giant', weapon: 'none', size: 1.1, head: 1.1 },
  2014: { name: '肥遗', voice: 'frog', build: 'broad', weapon: 'none', head: 1.1 },
  2021: { name: '吞灯饕餮', voice: 'stone', build: 'giant', weapon: 'none', head: 1 },
  2022: { name: '覆海相柳', voice: 'dragon', build: 'giant', weapon: 'none', head: 1 },
  2023: { name: '夜啼九婴', voice: 'child', weapon: 'ring', head: 1 },
  2024: { name: '搬山力士', voice: 'fury', build: 'giant', weapon: 'none' },
  2025: { name: '偷月贼王', voice: 'sly', weapon: 'none' },
  2026: { name: '假财神', voice: 'sly', weapon: 'orb' },
  2027: { name: '百面客', voice: 'ghost', weapon: 'orb' },
  2028: { name: '催眠先生', voice: 'elder', weapon: 'orb' },
  2029: { name: '铜锣大王', voice: 'fury', build: 'giant', weapon: 'hammer', head: 1 },
  2030: { name: '金蟾老爷', voice: 'frog', build: 'giant', weapon: 'none', head: 1.1 },
  2031: { name: '敲钟人', voice: 'child', weapon: 'hammer' },
  2032: { name: '扫塔僧', voice: 'elder', weapon: 'broom' },
  2033: { name: '纸将军', voice: 'sly', weapon: 'umbrella' },
  2034: { name: '独眼门神', voice: 'stone', build: 'giant', weapon: 'hammer', head: 1.06 },
  2035: { name: '油锅师傅', voice: 'veteran', build: 'broad', weapon: 'club' },
  2036: { name: '汤婆', voice: 'granny', weapon: 'club', head: 1 },
  2037: { name: '铁勺判官', voice: 'veteran', weapon: 'staff' },
  2038: { name: '火候先生', voice: 'fury', weapon: 'fan' },
  2039: { name: '墙先生', voice: 'stone', build: 'giant', weapon: 'club' },

  // Large models only
  50001: { name: '春兰', voice: 'maiden', build: 'slim', weapon: 'fan' },
  50002: { name: '夏荷', voice: 'maiden', build: 'slim', weapon: 'flute' },
  50003: { name: '秋菊', voice: 'maiden', build: 'slim', weapon: 'lantern' },
};
