/** Items, equipment and everything else that heroes wear. */

import { GetLB } from '../CmnTable';
import {
  always,
  attrMap,
  attrPairs,
  attrs,
  computed,
  groups,
  idCount,
  idCounts,
  int,
  intAt,
  ints,
  itemPair,
  itemPairs,
  items,
  made,
  name,
  optional,
  real,
  text,
  texts,
} from '../fields';
import { game } from '../game';
import { firstTable, gapTable, table } from '../table';

/** Items. */
export const TplItm = gapTable('wuping_cp_utf8', 'id', {
  id: int('物品编号'),
  name: name('物品名称_su8'),
  type: int('类型'),
  typeName: text('道具类型说明'),
  reqClass: int('职业类型'),
  icon: text('物品图标'),
  smallIcon: text('小图标'),
  reqLev: int('等级需求'),
  desc: text('物品下方显示文字'),
  quality: int('道具品质'),
  buyPrice: int('购买价格'),
  canSold: int('是否可出售'),
  overlapCount: int('最大叠加数量'),
  expireTime: real('限时时间'),
  isBornBound: int('是否天生绑定'),
  canBatch: int('是否可批量使用'),
  maxCnt4Batch: int('每次批量使用数量'),
  gameActionId: int('是否弹出对应面板'),
  dropSound: text('物品音效'),
  useStr: text('使用按钮显示文字'),
  disposeFun: int('是否可分解'),
  disposeMat: int('分解获得资源'),
  productDesc: text('物品下方显示文字'),
  cd: int('物品CD'),
  composePrompt: int('合成提示'),
  redDot2Use: int('是否红点提示'),
  redDotLev: made('红点提示等级', (levels) => levels.split('_').map(Number)),
  popWnd2Use: int('是否弹框提示'),
  reqYB: int('开启消耗钻石'),
  recruitPetID: int('对应宠物ID'),
  matchFunID: int('对应功能id'),
  gildType: int('镀金部位'),
  effID: int('显示品质特效'),
  canMelt: int('是否可熔炼'),
  meltMat: text('熔炼获得资源'),
  meltItem: text('熔炼获得物品'),
  descLight: text('物品下方显示文字'),
  monHBIndex: int('图鉴Index'),
  fashionIndex: int('时装Index'),
  getWay: text('获取途径'),
  useFor: text('作用说明'),
  sellPrice: text('卖出价格'),
  formulaID: int('天赋合成编号'),
  bShowHB: int('是否弹出特殊图鉴tips'),
  tipGot: int('是否系统提示获得'),
  servant: int('战灵序号'),
  rareItem: int('是否稀有道具'),
  order: int('排序索引'),
  meltExp: int('精炼进度值'),
  cardID: int('卡片id'),
  pic: text('卡片id'),
  isCooking: int('是否烹饪食物'),
  autoUse: int('自动使用'),
  cardCamp: int('阵营'),
  fakeCamp: int('假阵营'),
  isPatch: int('是否碎片道具'),
  fateID: int('对应插件'),
  isCompOrig: int('是否可合成'),
  getResType: int('获取资源类型'),
  meltAuto: int('熔炼默认勾选'),
  runeID: int('符文id'),
  subType: int('子类型'),
  fashion: int('激活时装'),
  gemID: int('宝石ID'),
  graphID: int('铭文id'),
  isFashionPatch: int('是否皮肤碎片'),
  treasuryAcquire: text('宝库放入获得'),
  treasuryConsume: text('宝库取出消耗'),
  treasuryItemCnt: int('宝库单位数量'),
  vault: int('仓库'),
  isDuihuan: ints('兑换目标'),
  zljd: int('增加铸灵进度'),
  changeType: int('兑换索引'),
  scope: text('上架信息'),
  maxcnt: intAt('上架信息', 2),
  protecttime: intAt('上架信息', 3),
  needPayCount: int('需求充值额度'),
  limit: int('自选可获得上限'),
});

/** Fragments, and the hero or item that they combine into. */
export const TplFragment = gapTable('suipian_cp', 'id', {
  id: int('碎片ID'),
  type: int('碎片类型'),
  reqNum: int('消耗数量'),
  rdTip: int('是否红点提示'),
  starNum: int('星级'),
  job: int('职业'),
  camp: int('阵营'),
  products: optional(attrPairs('获得道具')),
});

/** Ways to get an item. */
export const TplGetItem = table('tujing_cp', 'id', {
  id: int('行为id'),
  desc: text('获取途径'),
  funid: int('功能id'),
});

/** Chests with selectable rewards. */
export const TplSelectBox = table('zixuanbaoxiang_cp', 'id', {
  id: int('宝箱ID'),
  items: text('道具奖励'),
  limit: int('每日上限'),
});

/** Recipes. */
export const TplCombine = table('itemmerage_cp', 'index', {
  index: int(),
  panelType: int(),
  type: int(),
  mainRes: text(),
  mainRes2: text(),
  txt: text(),
  name: text(),
  subType: int(),
  prevID: int(),
  id: int(),
  cnt: text(),
  cost: text(),
  lev: int(),
  reddotCost: text(),
  maxCnt: int(),
});

/** Exchanges of items. */
export const TplExchange = table('duihuan_cp', 'index', {
  index: int(),
  rwd: text(),
  type: text(),
  phase: int(),
});

/** Equipment. */
export const TplEquip = table('zhuangbei_cp', 'id', {
  id: int('物品编号'),
  attrs: text('属性'),
  attrDic: attrMap('属性'),
  attrArr: attrPairs('属性'),
  desc: text('装备下方显示文字'),
  name: text('名称'),
  typeName: text('部位名称'),
  index: int('装备部位'),
  type: int('装备类型'),
  model: int('场景外观'),
  bonusCP: always(0),
  grade: int('阶数'),
  star: int('星级'),
  reqParagLev: int('转生需求'),
  canMelt: int('是否可熔炼'),
  suitID: int('套装ID'),
  inlayGem: int('是否可镶嵌宝石'),
  bigIcon: always('0'),
  com: texts('装备合成'),
  markCost: text('装备铭刻'),
  markAttr: text('印记属性'),
  cp: int('评分'),
  leadroleId: int('专属装备'),
  tupoConsumeProp: itemPairs('突破消耗道具'),
  tupoConsumeRes: idCount('突破消耗资源'),
  tupoDstEquipId: int('突破目标id'),
  classtype: text('职业属性'),
  addprogress: int('增加铸灵进度'),
  topLimit: int('铸灵上限'),
  intenLimit: int('强化上限'),
});

/** Enhancement levels, by slot. */
export const TplEquipQiangHua = table('baseinten_cp', ['part', 'lev'], {
  part: int('装备部位'),
  lev: int('强化等级'),
  consumeProp: itemPair('消耗道具'),
  consumeRes: idCount('消耗资源'),
  backItem: text('强化返还'),
  attr: optional(idCounts('属性')),
});

/** Bonuses for enhancing all equipment. */
export const TplReinMaster = table('qianghuadashi_cp', 'index', {
  index: int('索引'),
  lev: int('大师等级'),
  needLev: int('所需强化等级'),
  attr: text('属性'),
});

/**
 * Job code compared with `job` in `stepsFor`. Because it is 0, a job must be tested against
 * `undefined` and not by truthiness: a check such as `!job` would treat this job as unknown and
 * skip the choice of attributes.
 */
const TANK = 0;
/**
 * The second job code that selects `attrsTanFu`. The two codes are not neighbours, so `stepsFor`
 * compares each of them by itself; a range test from 0 to 3 would wrongly take in jobs 1 and 2,
 * which use `attrsZhanFa`.
 */
const SUPPORT = 3;
/** Creature ids from here on are monsters. */
const FIRST_MONSTER = 1000000;

/** Suits of equipment. */
export class TplEquipSuit extends table('taozhuang_cp', 'id', {
  id: int('索引ID'),
  suitID: int('套装ID'),
  name: text('套装名称'),
  desc: text('套装描述'),
  suitLev: int('套装等级'),
  process: int('套装收集进度'),
  equipLev: int('装备等级'),
  attrsZhanFa: attrs('套装属性_战法'),
  attrs: attrs('套装属性_战法'),
  attrsTanFu: attrs('套装属性_坦辅'),
}) {
  /** Returns the steps of a suit, with `attrs` set for the current hero. */
  static getList(suitID: number, hero: unknown = 0, equipment: unknown = 0) {
    // The job is worked out first, from both arguments, and `stepsFor` does the rest, so this
    // method and `getListByCardId` differ only in where the job comes from. Omitted arguments
    // reach `jobOfHero` as 0. The returned steps are the table's own records, not a private set:
    // read `attrs` right away, or copy what is needed before another call for the same suit with a
    // different job.
    return TplEquipSuit.stepsFor(suitID, game.jobOfHero(hero, equipment));
  }

  /** The same for a hero or monster template. */
  static getListByCardId(suitID: number, cardID = 0) {
    // Heroes and monsters live in separate tables but share one range of ids, so the number alone
    // decides where to look. The boundary belongs to the monsters: 999999 is sought in `cards_cp`,
    // 1000000 in `guaiwu_cp`. The default of 0 falls on the hero side. Both tables have to offer a
    // `job` with the same codes, since the next line passes it on without regard to its origin.
    const creature = GetLB(cardID < FIRST_MONSTER ? 'cards_cp' : 'guaiwu_cp').getDetail(cardID);
    // The `?.` turns a missing template into an `undefined` job instead of an exception. The
    // caller still gets the steps of the suit in that case, but `stepsFor` then leaves their
    // `attrs` as they are. A template whose job is 0 is a different matter: 0 is passed on as a
    // proper job and selects `attrsTanFu`.
    return TplEquipSuit.stepsFor(suitID, creature?.job);
  }

  /** Sets `attrs` by job. Records are shared, so this affects all callers until the next call. */
  private static stepsFor(suitID: number, job: number | undefined) {
    // The steps are fetched before the job is looked at, so a caller gets them even when the job
    // is unknown. The table is reached through `GetLB` by name, which has to match the name given
    // to `table` in the class header. The filter is on `suitID`, which the steps of a suit share,
    // and not on the key `id`, which belongs to a single row.
    const steps = GetLB('taozhuang_cp').where({ suitID });
    // With no job there is nothing to choose by, so the records go out untouched. Their `attrs`
    // then hold what was last put there: the value read from the column of `attrsZhanFa` if no
    // call has set them yet, otherwise the choice of the latest call with a known job. After a
    // call with job 3, for instance, a call without a job for the same suit still shows
    // `attrsTanFu`.
    if (job === undefined) return steps;
    // Two jobs share one set of attributes and the rest share the other. Jobs 0 and 3 give true,
    // while 1, 2 or a code added later give false and so end up with `attrsZhanFa`. A new job that
    // should get the attributes of `attrsTanFu` has to be added to this condition. The result is
    // the same for the whole suit, so it is computed once before the loop.
    const isTanFu = job === TANK || job === SUPPORT;
    // Both branches assign, which matters because the records outlive the call: setting `attrs`
    // only for jobs 0 and 3 would leave the other jobs with the result of an earlier call. Say a
    // suit is read for job 0 and then for job 1: the first call points `attrs` at `attrsTanFu`,
    // the second back at `attrsZhanFa`, also in the list the first caller still holds. The two
    // source fields stay unchanged, so the choice can be repeated any number of times. `attrs`
    // refers to the chosen value itself, so editing it in place would alter the source too.
    for (const step of steps) step.attrs = isTanFu ? step.attrsTanFu : step.attrsZhanFa;
    // Hands back the very list that `where` produced, in its order and with no step dropped. An
    // empty list passes through the loop unchanged. Steps are not narrowed by `process` or
    // `suitLev`, so a caller that wants only the steps already reached has to compare these
    // itself.
    return steps;
  }
}

/** Gems. */
export const TplGemAttr = table('gemattr_cp', 'id', {
  id: int('宝石ID'),
  lev: int('宝石等级'),
  pos: optional(ints('装备部位')),
  upId: int('升级后宝石ID'),
  needCount: int('升级所需宝石数量'),
  isCount: int('一级宝石含量'),
  score: int('评分'),
  canCom: int('是否可一键合成'),
  name: text('宝石名称'),
  icon: text('宝石图标'),
  eff: text('宝石特效'),
  type: int('类型'),
  typeName: text('宝石类型'),
  upSrcCost: optional(texts('升级消耗资源')),
  upItemCost: optional(texts('升级消耗道具')),
  attr: optional(attrPairs('属性')),
  canMark: int('是否可扩容'),
  tzId: int('套装ID'),
  showID: int('升级后宝石ID'),
  isMax: computed((gem: { upId: number }) => gem.upId === 0),
  canUp: computed((gem: { upId: number }) => gem.upId > 0),
  canBreak: computed((gem: { upId: number }) => gem.upId > 0),
});

/** Refinement of gems, by kind and level. */
export const TplGemShenLian = table('gemexpand_cp', ['type', 'lev'], {
  type: int('类型'),
  lev: int('扩容等级'),
  upSrcCost: optional(texts('扩容消耗资源')),
  upItemCost: optional(texts('扩容消耗道具')),
  attr: optional(attrPairs('扩容属性')),
});

/** Bonuses of gem sets. */
export const TplGemTaoZhuang = table('gemattrtaozhuang_cp', 'id', {
  id: int('索引ID'),
  tzId: int('套装ID'),
  lev: int('套装等级'),
  gemLev: int('宝石等级'),
  name: text('套装名称'),
  desc: text('套装描述'),
  attr: optional(attrPairs('套装属性')),
});

/** Stages of the gem dungeon. */
export const TblGem = table('baoshifuben_cp', 'index', {
  index: int('主键'),
  chapter: int('章节'),
  insID: int('副本id'),
  con1: int('条件1'),
  con1Type: int('条件1判断'),
  con1Parm: int('条件1参数'),
  con2: int('条件2'),
  con2Type: int('条件2判断'),
  con2Parm: int('条件2参数'),
  recCP: int('推荐战力'),
  pass: text('关卡'),
  passName: text('关卡名称'),
  isBoss: text('是否BOSS'),
  achCon: text('成就限制'),
  firstRwd: text('首通奖励'),
  /** Reward for all stars of a chapter, in the row of its last stage. */
  chapterRwd: text('章节奖励'),
  showCon1: text('展示条件1'),
  showCon2: text('展示条件2'),
  name: text('章节名称'),
  mapRes: text('地图'),
});

/** Star rewards of the gem dungeon. */
export const TblGemStar = table('baoshixingxing_cp', 'index', {
  index: int('星星数'),
  lev: int('分组'),
  stageRwd: text('阶段奖励'),
  dailyRwd: text('每日奖励'),
  desc: text('描述'),
});

/** Treasures. */
export const TplJewel = table('lingbaobase_cp', 'id', {
  id: int('灵宝ID'),
  name: text('灵宝名称_su8'),
  type: int('灵宝类型'),
  desc: text('类型描述_su8'),
  rank: int('评分'),
  quality: int('灵宝品质'),
  backItem: text('分解获得'),
  isBuff: int('是否强化效果'),
  buffDesc: text('强化效果激活文本_su8'),
  camp: int('阵营绑定'),
  eatexp: int('提供经验'),
  card: int('英雄绑定'),
  idesc: text('灵宝下方显示文字'),
});

/** Enhancement of treasures, by level. */
export const TplJewelInten = table('lingbaoqiqnghua_cp', ['id', 'level'], {
  id: int('灵宝ID'),
  name: text('灵宝名称_su8'),
  level: int('强化等级'),
  needStar: int('所需星级'),
  buff: text('强化效果'),
  buffDesc: text('强化效果文本_su8'),
  buffDesc2: text('强化显示_su8'),
  backItem: text('返还材料'),
  gradeitem: int('突破道具'),
  cost: text('突破消耗'),
  itemCost: attrs('强化消耗'),
  attrs: text('基础属性'),
  needExp: text('升级需要经验'),
  qhAttr: text('强化属性'),
});

/** Artifacts. */
export const TplFairy = firstTable('xianqibase_cp', 'index', {
  index: int('索引'),
  id: int('仙器ID'),
  type: text('类型描述'),
  name: text('仙器名称'),
  desc: text('强化效果激活文本'),
  itemDesc: text('仙器下方显示文字'),
  meltItems: optional(items('分解获得')),
});

/** Enhancement and recasting of artifacts. */
export const TplFairyInten = firstTable('xianqiinten_cp', 'index', {
  index: int('索引'),
  id: int('仙器ID'),
  lev: int('强化等级'),
  type: text('类型描述'),
  con: int('强化效果激活条件'),
  cp: int('评分'),
  name: text('仙器名称'),
  desc: text('强化效果文本'),
  txt: text('强化显示'),
  intenResult: attrs('强化效果'),
  intenCost: items('强化消耗'),
  attr: attrs('强化属性'),
  recastItems: items('重铸获得'),
  recastCost: ints('重铸消耗'),
  expd: int('远征佩戴'),
});

/** Skills of the lord's equipment. */
export const TplLordEquipSkill = table('leadroleequipskill_cp', 'id', {
  id: int(),
  skillId: int(),
  skillLev: int(),
  order: int(),
  isBelongLeadrole: int(),
});

/** Ornaments. */
export const TplLingShi = table('lingshi_cp', 'id', {
  id: int(),
  name: text(),
  quality: int(),
  star: int(),
  pos: int(),
  posname: text(),
  score: int(),
  des: text(),
  drawstar: int(),
  fjscore: int(),
  inten: int(),
  newid: int(),
  upgrade: text(),
  wash: text(),
  washlock: idCount(),
  washlock2: idCount(),
  cancl: int(),
  resolve: text(),
});

/** Possible results of refining an ornament. */
export const TplLingShiAttr = table('xilianshuxing_cp', 'id', {
  id: int(),
  order: int(),
  xltype: int(),
  attrtype: int(),
  prob: groups(),
});

/** Enhancement of ornaments. */
export const LSqianghuaTpl = table('lingshiqh_cp', 'idx', {
  idx: int('索引'),
  intenlev: int('强化等级'),
  type: int('类型'),
  qhcost: text('强化消耗'),
  qhback: text('强化返还'),
  qhattr: text('强化属性'),
  failTo: int('失败后等级'),
  rate: int('成功率'),
  baoHu: text('保护符'),
  lucky: text('幸运符'),
  maxLuckyNum: int('幸运符最大数量'),
});

/** Amulets. */
export const TplRuneAttr = table('fuwenattr_cp', 'id', {
  id: int(),
  dwBaseId: int(),
  name: text(),
  icon: text(),
  quality: int(),
  lev: int(),
  star: int(),
  exp: int(),
  score: int(),
  limit: int(),
  isExp: int(),
  canInten: int(),
  broke: int(),
  broken: int(),
  superCnt: int(),
  attr1: text(),
  attr2: text(),
  attr3: text(),
  attr4: text(),
  attr5: text(),
  attr6: text(),
  skill1: text(),
  skill2: text(),
  itemCost: texts(),
  srcCost: texts(),
  attrItemCost: texts(),
  attrSrcCost: texts(),
  upSrcCost: texts(),
  breakId: int(),
  upGradeId: int(),
  upSkill1: int(),
  upSkill2: int(),
  upGradeItemCost: items(),
  superitem: text(),
  resolveEquips: text(),
  failItems: text(),
  itemDesc: text(),
  itemDesc2: text(),
});

/** Levels of an amulet. */
export const TplRuneLev = table('fuwenlev_cp', 'lev', {
  lev: int(),
  attr: attrs(),
  reqExp: int(),
});

/** Recipes of amulets. */
export const TplRuneCom = table('fuwenmerage_cp', 'index', {
  index: int(),
  type: int(),
  sucItems: text(),
  cnt: int(),
  rate: int(),
  lev: int(),
  quality: int(),
  cost: text(),
  failItems: text(),
  reqLev: int(),
});

/** Selectable skills for amulets. */
export const TplRuneSkill = table('fuwenskill_cp', 'index', {
  index: int(),
  id: int(),
  type: int(),
  lev: int(),
  select: int(),
  quality: int(),
});

/** Inscriptions. */
export const Tpl_MingWen = gapTable('mingwen_cp', 'id', {
  id: int('索引'),
  gid: int('铭文id'),
  gid2: int('下级id'),
  name: text('名称'),
  icon: text('图标'),
  lev: int('等级'),
  type: int('类型'),
  attr: text('属性'),
  skill: text('技能'),
  costItem: text('升级消耗道具'),
  costCoin: text('升级消耗资源'),
  resolve: text('分解获得'),
  rank: int('评分'),
});
