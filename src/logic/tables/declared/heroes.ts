/** Heroes, their skins and line-ups. */

import type { Cells } from '../bundle';
import { always, attrs, computed, groups, int, items, made, name, text, texts } from '../fields';
import { firstTable, gapTable, type RecordOf, table, tableWith } from '../table';

/** Heroes. */
export const TplCard = table('cards_cp', 'id', {
  id: int('英雄ID'),
  sign: int('英雄标识'),
  rare: int('超稀有'),
  name: name('英雄名称'),
  icon: text('头像'),
  sceneModel: text('战斗模型'),
  uiModel: text('展示模型'),
  sound: always('0'),
  sound2: text('展示音效'),
  quality: int('品质'),
  camp: int('阵营'),
  fakecamp: int('假阵营'),
  job: int('职业'),
  jobName: text('定位'),
  jobNameColor: int('定位变色'),
  star: int('星级'),
  starUp: int('升星次数'),
  actID: text('激活道具ID'),
  upPreID: text('升星前置英雄'),
  upCost1: int('升星消耗英雄池1'),
  upCost2: int('升星消耗英雄池2'),
  upCost3: int('升星消耗英雄池3'),
  upCost4: int('升星消耗英雄池4'),
  lowID: int('低星英雄ID'),
  skills: text('挂接技能'),
  showSkills: text('展示技能'),
  starFixed: text('升星系数'),
  commendLearn: text('推荐绝学'),
  attrs: text('基础属性'),
  CanWearLingBao: int('可佩带异宝'),
  pic: always('0'),
  pic2: text('图片资源'),
  title: text('英雄称号'),
  skillPort: text('技能底图资源'),
  riseIns: int('渡劫关卡'),
  riseRwd: text('渡劫奖励'),
  canBack: int('能否献祭'),
  isFreeRecovery: int('是否免费回退'),
  putOut: int('是否投放'),
  conferAttr: text('封神属性'),
  resolveItem: text('拆分获得道具'),
  starUpDesc: text('升星属性描述'),
  bigIcon: text('头像_英雄列表'),
  inBook: int('图鉴是否展示'),
  huntingSkill: text('挂机技能'),
  zizhi: int('武将资质'),
  suggestMg: text('命格攻略'),
  suggestWx: text('武学攻略'),
  isShow: int('是否显示继承'),
  isFreeBack: int('是否免费继承'),
  AssistSk: text('助战技能推荐'),
  XSshow: text('仙术展示'),
  HonourAttr: text('荣耀属性'),
  UnBind: text('解绑产出'),
});

/** Skins. */
export const TplCardFeature = table('shizhuang_cp', 'id', {
  id: int('索引'),
  sign: int('英雄标识'),
  index: computed((skin: { id: number; sign: number }) => skin.id - 1000 * skin.sign),
  featureSign: int('时装标识'),
  time: int('时间'),
  type: int('皮肤类型'),
  modelScene: text('战斗模型'),
  modelUI: text('展示模型'),
  name: name('皮肤名称'),
  skill: text('技能特效'),
  sound: text('语音资源'),
  res: text('图片资源'),
  icon: text('立绘资源'),
  attrs: text('属性'),
  skillIDOff: int('时装技能偏移'),
  modelOff: int('变身资源偏移'),
  itemID: int('对应道具'),
  isShow: int('展示开关'),
  limit: int('限定'),
});

/** Levels of the skin collection. */
export const TplFeatureCollect = table('fashionlev_cp', 'id', {
  id: int('索引'),
  lev: int('等级显示'),
  attr: text('属性'),
  attr2: text('属性显示'),
  desc: text('描述'),
});

/** Steps of a skin's upgrade. */
export const TplFeatureUp = table('fashionshengji_cp', 'id', {
  id: int('索引'),
  fID: int('时装id'),
  sign: int('英雄标识'),
  lev: int('等级'),
  name: name('名称'),
  cost: text('消耗道具'),
  attr: text('属性'),
});

/** Grades and their costs. */
export const TplCardQua = table('herograde_cp', 'id', {
  id: int('英雄阶数'),
  level: int('进阶所需等级'),
  star: int('进阶所需星数'),
  costWealth: text('升级消耗阅历'),
  costItem: text('升级消耗进阶丹'),
  totalCostWealth: text('消耗阅历总计'),
  totalCostItem: text('消耗进阶丹总计'),
  desc: text('描述'),
  prop: text('进阶系数'),
  updesc: text('升阶属性说明'),
  attr: text('进阶属性'),
});

/** Costs of gaining a star. */
export const TplCardStar = table('heroshengxing_cp', 'id', {
  id: int('英雄ID'),
  way: int('升星方式'),
  newID: int('升星英雄'),
  cost1: text('升星消耗英雄池1'),
  cost2: text('升星消耗英雄池2'),
  srcCost: text('消耗材料'),
  resCost: text('消耗资源'),
  task: text('挂接升星任务'),
  lev: text('英雄星级要求'),
  limitlev: int('主角等级要求'),
  isfood: int('是否狗粮'),
  FakeCamp: int('假阵营'),
});

/** Tasks required for a star. */
export const TplCardStarTask = table('gradestartask_cp', 'id', {
  id: int(),
  name: text(),
  term: text(),
  selfCnt: int(),
  rwd1: text(),
  rwd2: text(),
  itemCost1: text(),
  itemCost2: text(),
  itemCost3: text(),
  itemCost3Num: int(),
  itemCost4: text(),
  cardCost1: text(),
  cardCost2: text(),
  attr: text(),
  levMax: int(),
  desc: text(),
  fixAttr: text(),
  optBuff: text(),
});

/** Tasks of the rise and their buffs. */
export const TplCardRise = table('flyskill_cp', 'id', {
  id: int('主键'),
  taskLev: int('任务等级'),
  buffID: int('BUFID'),
  buffLev: int('BUFLEV'),
  task: int('任务ID'),
  cardID: int('卡牌id'),
  buff: text('展示BUFF'),
});

/** Costs and bonuses of limit breaks. */
export const TplHeroTuPo = table('jiexiantupo_cp', 'index', {
  index: int('索引'),
  id: int('伙伴ID'),
  name: text('伙伴名称_su8'),
  lev: int('突破等级'),
  cost: text('突破消耗'),
  attr: text('突破属性'),
  effect: text('突破效果'),
  desc1: text('显示文本_su8'),
  backitem: text('回退返还'),
  icon: text('图标'),
  desc: text('显示文本暗_su8'),
});

/** Attributes gained per level, by hero. */
export const TplCardAttr = table('chengzhangattr_cp', 'id', {
  id: int(),
  attrs: text(),
  fujiang: attrs(),
});

/** Items that can replace heroes as material. */
export const TplHeroGradeRepCards = table('herogradereplacecards_cp', 'id', {
  id: int(),
  camp: int(),
  star: int(),
});

/** Requirements of a hero's slots. */
export const TplOpenGrids = table('opengrids_cp', 'id', {
  id: int(),
  type: int(),
  gid: int(),
  star: int(),
  lev: int(),
});

/** Extensions of the hero bag. */
export const TplHeroBag = table('buyherobag_cp', 'id', {
  id: int(),
  cost: int(),
  grid: int(),
});

/** The codex. */
export const TplTuJian = table('tujian_cp', 'id', {
  id: int(),
  lev: int(),
  grade: int(),
  fakecamp: int(),
  group: int(),
  groupName: text(),
  order: int(),
  yb: int(),
  hide: int(),
  desc: text(),
  camp: int(),
  jewel: text(),
  fairy: text(),
  sig: int(),
});

/** Bonds between heroes. */
export const TplJiBan = gapTable('jiban_cp', 'index', {
  index: int('索引id'),
  name: text('羁绊名称'),
  cards: made('羁绊英雄', (ids) => ids.split('|').map(Number)),
  attr: texts('羁绊属性', '@'),
  desc: text('羁绊描述'),
});

/** Camp bonuses of a line-up. */
export const TplFmt = table('zhenyingattr_cp', 'id', {
  id: int('索引ID'),
  camp: int('阵营ID'),
  group: int('分组'),
  section: int('组ID'),
  reqNum: int('需要英雄数量'),
  desc: text('阵营描述'),
  attrs: text('增加属性'),
});

/** Shapes of a line-up. */
export const TplFmtShape = table('zhenxing_cp', 'id', {
  id: int('序号'),
  name: text('阵型名称'),
  icon2: text('小图标'),
  fmts: text('阵型目标'),
  icon: text('阵型图标'),
  lev: int('等级'),
});

/** Recommended line-ups. */
export const TplTuiJian = table('tuijianformation_cp', 'index', {
  index: int(),
  type: int(),
  name: text(),
  card: text(), // heroes, joined by "|"
  desc: text(),
});

/** Trial heroes. */
export const TplTryUse = table('shiyong_cp', 'id', {
  id: int(),
  cardId: int(),
  sycLv: int(),
  grade: int(),
  flySkills: text(),
  mingge: text(),
  jueji: text(),
  xinde: text(),
  tianshu: text(),
  lingshi: text(),
  lingshiAttr: text(),
  zzskill: text(),
  stageOdd: int(),
  equips: text(), // by slot, joined by "|"
  baoshi: text(), // gems, joined by "|"
  shenqi: text(), // artifact and level; "0" for none
  fujiang: text(), // deputies: hero and stars by slot
});

/** Skills of substitutes. */
export const TblAssistSkill = table('tibujineng_cp', 'index', {
  index: int('主键'),
  id: int('技能id'),
  lev: int('等级'),
  unLockItm: text('解锁道具'),
});

/** Chance of substitutes to appear. */
export const TplHunDunJiangLin = table('hundunjianglin_cp', 'Index', {
  Index: int('索引'),
  Lv: int('降临等级'),
  Probability: int('出场概率'),
  Skills: text('获得技能'),
  CostItm: text('消耗道具'),
  ReBackItm: text('返还道具'),
});

/** Costs of converting a hero into another. */
export const TplFellowTrans = table('herozhuanhuan_cp', 'id', {
  id: int('索引'),
  camp: int('阵营'),
  star: int('星级'),
  cost: text('消耗道具'),
});

/**
 * The base table stands in a constant of its own so that the class below can extend it and
 * override how its records are typed and filed. The key is `star`, yet a star may have a second
 * refund, told apart by `specialCamp`. That name therefore occurs in the options, in the columns
 * and in `file`, and a rename has to reach all three. The column also has to stay numeric, because
 * `file` compares it with 1 by strict equality.
 */
const Recovery = tableWith({ first: true, apart: 'specialCamp' })('hd_herohuitui_cp', 'star', {
  star: int('星数'),
  specialCamp: int('特殊回退'),
  oneSelfCard: groups('返还本体英雄'),
  zoneCard: groups('返还同阵营英雄卡'),
  commonCard: groups('返还通用英雄卡'),
  recoveryItem: groups('返还道具'),
  needItem: items('消耗道具'),
  backItem: text('返还玺印'),
  backItem2: text('返还玺印_神魔'),
});
/**
 * Shares its name with the constant above, which works because TypeScript keeps types and values
 * apart: `extends Recovery` takes the constant, while annotations such as `filed: Record<string,
 * Recovery>` take this type. The columns are derived from the constant, so a column added there
 * appears here as well. `sTpl` is no column; it is attached later by `file`. It is optional
 * because a star without a special row has no such link, so readers must handle its absence and
 * fall back to the ordinary refund.
 */
type Recovery = RecordOf<typeof Recovery> & {
  /** Refund for heroes of the special camps. */
  sTpl?: Recovery;
};

/** Refund for a reset hero, by star. */
export class TplCardRecovery extends Recovery {
  /**
   * Changes the declared type only. Parsing stays with the base class, and its result fits
   * `Recovery` as it is, because the one property that the type adds is optional. This lets `file`
   * below take records on which `sTpl` can be set without a cast.
   */
  override record(cells: Cells): Recovery {
    // The record leaves here without `sTpl`. The link cannot be made at this point, since it needs
    // the other record of the same star, and this method sees the cells of just one row. `file`
    // has the records filed so far at hand and makes it there.
    return super.record(cells);
  }

  /**
   * Extends the filing of a record by one step: a special refund is also hung on the record that
   * holds the slot of its star. A reader can then look up the star once and choose between that
   * record and its `sTpl`. For example, with an ordinary row for star 10 in the slot, filing a row
   * with star 10 and `specialCamp` 1 makes the latter reachable as `filed[10].sTpl`. Nothing is
   * returned; the work is done by changing `filed` and a record in it.
   */
  override file(record: Recovery, filed: Record<string, Recovery>) {
    // Has to come first, because the next line looks into `filed` and uses whatever record holds
    // the slot of the star once the base class has done its filing. The choice of who gets that
    // slot is left to the base class and the options given to it. A change to either also changes
    // which record receives `sTpl`.
    super.file(record, filed);
    // Only the value 1 creates a link; a row with 0 or another number is left to the base filing
    // alone. The slot must be occupied by now: the `!` merely quiets the compiler, and an empty
    // slot would make the assignment throw. So the ordinary row of a star has to be filed before
    // its special one. If two special rows share a star and its slot, the later one replaces the
    // earlier in `sTpl`. The record is linked, not copied, so changes to it show through both
    // paths.
    if (record.specialCamp === 1) filed[record.star]!.sTpl = record;
  }
}

/** Refund for a limited-time reset, by star. */
export const TplLimitCardRecovery = firstTable('limithuitui_cp', 'star', {
  star: int('星级'),
  specialCamp: int('特殊回退'),
  zoneCommonCard: groups('回退返还同阵营通用卡'),
  recoveryItem: groups('回退返还道具'),
  recoveryItem4: groups('4系返还道具'),
  needItem: items('消耗道具'),
});

/** Refund for a sacrificed hero, by star. */
export const TplCardBack = table('heroxianji_cp', 'id', {
  id: int(),
  star: int(),
  cost1: text(),
  cost2: text(),
});
