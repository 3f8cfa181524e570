/** Growth systems besides levels: fates, talents, cubes, realms, beasts and more. */

import { AttrPair } from '../AttrPair';
import { CmnTable, GetLB } from '../CmnTable';
import { attrMap, attrPairs, attrs, idCounts, int, ints, items, made, text } from '../fields';
import { gapTable, type RecordOf, table } from '../table';
import type { TplAttrtype } from './basics';
import type { TplSkill } from './battle';

/** Fate stones, by level. */
export const TblFate = table('fate_base_cp', ['fateID', 'level'], {
  id: int('索引'),
  fateID: int('运势id'),
  level: int('等级'),
  eff: int('运势特效'),
  type: int('运势类型'),
  upExp: int('升级经验'),
  exp: int('基础经验'),
  skill: int('特殊技能'),
  isExpProp: int('是否经验道具'),
  showAttr: int('总属性面板是否显示特效描述'),
  exCP: int('额外战力'),
  isFairy: int('是否为仙术运势'),
  isRonghe: int('是否为双属性运势'),
  isLibra: int('图鉴是否展示'),
  inbagtype: int('获取后进入背包类型'),
  name: text('运势名称'),
  attr: attrPairs('属性'),
  attr2: attrPairs('属性'),
  attrObj: attrPairs('属性'),
  attr3: attrPairs('基础属性'),
  attr4: attrPairs('激活属性'),
  exRes: text('出售获取资源'),
  desc: text('运势特效描述'),
  desc2: text('运势吞噬描述'),
  costItm: text('升阶消耗道具'),
  costRes: text('升阶消耗资源'),
  ctys: text('冲突运势'),
});

/** Fusions of fate stones. */
export const TplDivineFuse = table('fateronghe_cp', 'id', {
  id: int(),
  fateID_1: int(),
  fateID_2: int(),
  fuseID: int(),
  fuseStuff: attrs(),
});

/** Diviners. */
export const TplDivination = table('zhanbu_cp', 'id', {
  id: int('索引'),
  name: text('名称'),
  res: text('头像资源'),
  costDiv: text('占卜花费'),
  costFate: text('开运花费'),
  type: int('对应抽卡类型'),
  quality: int('品质'),
  eff: text('特效资源'),
});

/** Unique skills, by strengthening level. */
export const TplCardSkill = table('juexue_cp', ['id', 'qhLev'], {
  id: int('技能ID'),
  quality: int('技能品质'),
  lev: int('技能等级'),
  qhLev: int('强化等级'),
  qhText: text('强化显示'),
  attr: attrs('强化属性'),
  itemCost: attrs('升级消耗道具'),
  type: int('绝技类型'),
  isRare: int('是否稀有'),
  needLeaderLv: int('主角等级'),
});

/** Bonuses for the total level of unique skills. */
export class TplJueXueJiaCheng extends table('juexuedengjijiacheng_cp', 'lev', {
  lev: int('绝技总等级'),
  desc: text('描述'),
  attr: attrs('加成属性'),
}) {
  /** Returns the first step that covers this total level. */
  static getJueXueJiaCheng(levels: number) {
    // `find` stops at the first match in list order, so the steps must be sorted by ascending
    // `lev`; otherwise a larger step could hide the right one. With steps at 10, 20 and 30, a
    // total of 15 gives the step at 20, a total of exactly 20 gives the same step, and a total of
    // 0 gives the step at 10. A total of 31 lies beyond the last step and gives undefined, so
    // callers must handle a missing result.
    return CmnTable.GetLBList('juexuedengjijiacheng_cp').find((step) => step.lev >= levels);
  }
}

/** Talents. */
export const TplTianFu = table('tianfuzhu_cp', 'id', {
  id: int('天赋id'),
  lev: int('天赋等级'),
  idx: int('索引'),
  job: int('职业'),
  star: int('需要伙伴星级'),
  skill: text('技能'),
  attr: text('获得属性'),
  cost: text('解锁消耗道具'),
  order: int('序号'),
});

/** Recommended talents. */
export const TplTianFuRecom = table('tianfutuijian_cp', 'id', {
  id: int('Id'),
  job: int('职业'),
  plan: text('天赋方案'),
  desc: text('描述'),
});

/** The leader's remoulding, by level. */
export const TplZhujuegaizao = table('zhujuegaizao_cp', ['index', 'lev'], {
  lev: int('等级'),
  index: int('顺序'),
  desc: text('前端显示'),
  pic: text('改造图标'),
  attr: attrs('改造属性'),
  attrDic: attrMap('改造属性'),
  costres: text('消耗资源'),
  costitem: text('消耗道具'),
});

/** Cubes, by grade. */
export const TplYinZhangBase = table('mofangbase_cp', ['id', 'order'], {
  id: int('魔方id'),
  name: text('名称'),
  title: text('名称前缀'),
  order: text('等阶'),
  pinzhi: int('品质'),
  attr: attrs('属性'),
  skill: text('技能'),
  costItm: text('升阶消耗'),
  costRes: text('升阶资源'),
  maxLev: int('最大强化等级'),
  resetItem: attrs('重置返还材料'),
  meltItem: attrs('分解返还材料'),
  desc: text('描述'),
});

/** Enhancement of cubes, by level. */
export const TplYinZhangQiangHua = table('mofangqianghua_cp', ['id', 'qhlev'], {
  id: int('魔方id'),
  qhlev: int('强化等级'),
  attr: attrs('武将属性'),
  qhdec: text('强化消耗'),
  qhbackdec: attrs('返还材料'),
});

/** Levels of implants. */
export const TplYiTi = gapTable('yiti_cp', 'index', {
  index: int('索引'),
  type: int('类型'),
  lev: int('等级要求'),
  attr: text('属性'),
  title: text('标题'),
  desc: text('描述'),
  showlev: int('等级'),
  rwd: text('道具奖励'),
});

/** Kinds of implants. */
export const TplYiTiZhu = gapTable('yitizhu_cp', 'type', {
  type: int('类型'),
  name: text('名称'),
  imgpic: text('展示图'),
  id: int('挂接功能'),
  actid: int('行为id'),
  pic: text('页签资源'),
});

/** Parses attributes and adds the record of each kind. */
function withKinds(cell: string): (AttrPair & { sx?: RecordOf<typeof TplAttrtype> })[] {
  // The first number of a pair is the attribute's enum value, which is the key of
  // shuxingleixing_cp, so one lookup leads straight to the record. The table is fetched by name
  // when a cell is parsed. The import of TplAttrtype is type-only and vanishes at runtime, so this
  // module does not load basics.ts through it. A kind without a row is the reason why `sx` is
  // optional in the return type; check it before reading a name or a percent flag.
  const kind = (pair: AttrPair) => GetLB('shuxingleixing_cp').getDetail(pair.first);
  // Object.assign writes `sx` onto the parsed pair and returns that same pair, so it remains an
  // AttrPair with its methods, which spreading it into a new object would lose. The result keeps
  // the order and number of the parsed pairs: a pair of 3 and 100 stays 3 and 100 and gains the
  // record of attribute 3. A pair whose kind is not found is kept as well, not filtered out.
  // TplJingJieLV and TplJingJieTF both parse their `attrP` column this way.
  return AttrPair.parseToArray(cell).map((pair) => Object.assign(pair, { sx: kind(pair) }));
}

/** Parses skills and levels, and adds the record of each skill. */
function withSkills(cell: string): (AttrPair & { skill?: RecordOf<typeof TplSkill> })[] {
  // Here the second number of a pair is a skill level, not an amount. Since jineng_cp is keyed by
  // id and level, getDetail with the id gives the levels of that skill, and the index picks one: a
  // pair of 501 and 3 reads level 3 of skill 501. The `?.` covers an unknown id, where indexing
  // would otherwise throw; an unknown level of a known skill simply gives undefined. Going by its
  // type, the record found includes the appearance fields that TplSkill merges in.
  const skill = (pair: AttrPair) => GetLB('jineng_cp').getDetail(pair.first)?.[pair.second];
  // As in withKinds, the pair itself is extended and kept even if no skill was found, so `skill`
  // may be undefined and the list still matches the cell pair by pair. Object.assign stores a
  // reference to the record that the lookup returned, not a copy. Code that shows a realm's skills
  // should therefore only read from `skill`, because a change made there would reach whoever else
  // holds that same record.
  return AttrPair.parseToArray(cell).map((pair) => Object.assign(pair, { skill: skill(pair) }));
}

/** Realms. */
export const TplJingJieLV = table('jingjielv_cp', 'lv', {
  lv: int('等级'),
  jnd: int('可用境界点'),
  fan: int('返还境界点'),
  attrP: made('属性', withKinds),
});

/** Skill slots of the realm. */
export const TplJingJieSkill = table('jingjieskill_cp', 'id', {
  id: int('技能栏id'),
  nLv: int('需要境界等级'),
  jnP: made('展示技能', withSkills),
  attrP: made('可选属性', (choices) => choices.split('&').map((one) => AttrPair.parseToArray(one))),
});

/** Talents of the realm. */
export const TplJingJieTF = table('jingjietianfu_cp', 'index', {
  index: int('索引'),
  id: int('天赋id'),
  lv: int('等级'),
  icon: text('天赋图标'),
  floor: int('层数'),
  pos: text('位置'),
  xh: int('消耗境界点'),
  nxh: int('需要已消耗境界点'),
  attrP: made('属性', withKinds),
});

/** Seats in the hall of glory. */
export const TplGloryHall = gapTable('gloryhall_cp', 'id', {
  id: int('格子id'),
  limit: int('解锁条件'),
});

/** Bonuses for a deputy's stars. */
export const TplCardFukushoStar = table('fujiangxingji_cp', 'index', {
  index: int(),
  id: int(),
  star: int(),
  fujiang1: text(),
  fujiang2: text(),
  fujiang3: text(),
  fujiang4: text(),
});

/** Bonuses for a deputy's power. */
export const TplCardFukushoCP = table('fujiangzhanli_cp', 'index', {
  index: int(),
  id: int(),
  cp: int(),
  fujiang1: text(),
  fujiang2: text(),
  fujiang3: text(),
  fujiang4: text(),
});

/** Display of the power bands of deputies. */
export const TplCardFukushoCPXS = table('fujiangzhanlishow_cp', 'index', {
  index: int(),
  id: int(),
  cp: int(),
  fujiang1: attrs(),
  fujiang2: attrs(),
  fujiang3: attrs(),
  fujiang4: attrs(),
});

/** Beasts, by grade. */
export const BeastBaseTpl = table('shenshoubase_cp', 'index', {
  index: int(),
  id: int(),
  model: int(),
  order: int(),
  skill: text(),
  showskill: text(),
  attr: attrs(),
  upOrder: text(),
  maxlev: int(),
});

/** Beasts, by level. */
export const BeastLevTpl = table('shenshoulv_cp', 'index', {
  index: int(),
  id: int(),
  lev: int(),
  attr: attrs(),
  uplev: text(),
});

/** Maps of the beast challenge. */
export const TplBeastFight = table('douwu_cp', 'index', {
  index: int(),
  mapid: int(),
  name: text(),
  cost: idCounts(),
  count: int(),
  items: items(),
});

/** Bonuses of the crystal hall. */
export const TplLCBuff = table('shuijingheroup_cp', 'id', {
  id: int(),
  attr: text(),
  reqItem: ints(),
  reqRes: ints(),
  stuffT: int(),
  stuffNum: int(),
});

/** Star bonuses of the crystal hall. */
export const TplLCBuffStar = table('starbuffup_cp', 'id', {
  id: int(),
  rate: int(),
});

/** Achievements. */
export const TblAch = gapTable('chengjiu_cp', 'index', {
  index: int('索引'),
  showType: int('显示类型'),
  order: int('顺序'),
  type: int('目标类型'),
  cnt4Cpl: int('完成次数'),
  name: text('目标名称'),
  rwd: text('奖励'),
  gameactionID: int('面板行为'),
  panelType: int('任务类型'),
  achname: text('成就名称'),
  tasktype: int('任务类型'),
  achclass: int('成就分类'),
  achsubclass: int('成就子类'),
  ispush: int('是否推送'),
  achpoint: int('成就点'),
  achtype: int('成就类型'),
  pointlock: int('解锁条件'),
  moreval: int('额外参数1'),
  desc: text('目标名称2'),
});

/** Rewards for achievement points. */
export const TplAchRwds = table('chengjiujiangli_cp', 'index', {
  index: int(),
  rwd: text(),
});

/** Insights. */
export const TplAchSkill = table('xinde_cp', 'index', {
  index: int(),
  mission: text(),
  type: int(),
  cost: text(),
  res: text(),
});
