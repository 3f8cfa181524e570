/** Fights: skills, status effects, models, monsters, and the campaign. */

import type { Cells } from '../bundle';
import { GetLB } from '../CmnTable';
import { always, int, ints, made, name, real, text } from '../fields';
import { gapTable, type RecordOf, table } from '../table';

/** Appearance of active skills; passive ones have no row. */
export const TplSkillShow = table('jinengbiaoxian_cp', 'id', {
  id: int('技能id'),
  finishOffT: int('技能结束偏移时间'),
  hilightCrets: int('是否遮罩'),
  shakeScreen: text('是否震屏'),
  infectionHit: int('只播放一次释放动作和特效'),
  infectionBeatEff: text('多段阶段被击特效'),
  dotDmgs: text('伤害多段拆分'),
  retDelay: int('结算延时'),
  infectionDelay: text('多段结算延时'),
  dmgDelay: text('伤害延时'),
  beatEff: text('被击特效'),
  explodeEff: text('爆炸特效'),
  explodeDelay: int('爆炸延时'),
  flyEffDelay: int('飞行特效延迟'),
  flyEff: text('飞行特效'),
  flyT: int('飞行速度'),
  castPosOffX: int('施法偏移'),
  castTalk: text('技能释放喊话'),
  castSound: text('释放音效'),
  castEff: text('施法特效'),
  moveDelay: int('动作位移延迟'),
  moveEff: text('位移特效'),
  moveMotion: text('位移动作'),
  moveType: int('位移方式'),
  castMotion: text('施法动作'),
  isRange: int('是否远程'),
  isToggle: int('触发类技能'),
  castWord: text('技能释放飘字'),
  isPositive: int('增益技能'),
  aoeType: int('攻击范围类型'),
  explodeOnTarget: int('爆炸数与目标数一致'),
  fullScreenEff: text('全屏特效'),
  beatenEffOnce: text('结算特效'),
  ultimateWord: text('技能特写'),
});

/**
 * Rows are keyed by skill id and then level, so each level of a skill is a row of its own.
 * withSkills in cultivation.ts indexes by id first and level second, so swapping the two keys
 * would break that lookup. Two similar columns differ: `level` is the skill's own level and part
 * of the key, while `lev` is a level requirement. This table is not exported; TplSkill extends it
 * and adds the appearance.
 */
const Skill = table('jineng_cp', ['id', 'level'], {
  id: int('技能id'),
  name: name('技能名称'),
  resID: text('技能图标'),
  level: int('技能等级'),
  baseType: int('基础类型'),
  typeName: text('类型描述'),
  effDesc: text('技能效果'),
  desc: text('技能说明'),
  effSum: text('技能效果深色底'),
  activeReqDesc: text('激活条件'),
  prio: int('优先级'),
  attrs: text('属性'),
  foeCastEff: text('敌对方释放特效'),
  flyEndOffLen: int('飞行结束偏移长度'),
  skBeaten: int('被击特效类型'),
  skExplode: int('爆炸特效类型'),
  explodeShake: int('爆炸震屏'),
  explodeSound: text('爆炸音效'),
  nameRes: always(''),
  lev: int('等级需求'),
  parLev: int('转生等级需求'),
  beatSound: text('伤害音效'),
  skCast: int('施法特效类型'),
  skFly: int('飞行特效类型'),
  tarCastMirror: int('释放特效翻转'),
  bonusCP: int('额外战力'),
  cast2Me: int('对本方释放'),
  tarCondi: int('对象条件'),
  hitMove2Next: int('多段攻击死亡转移'),
  quality: int('技能品质'),
  cd: int('技能CD'),
  beatDown: int('是否击倒'),
  showCastTips: int('神器技能释放表现'),
  showBuff: text('状态效果'),
  upDesc: text('升级条件'),
  alvieDesc: text('激活条件'),
  costPH: int('消耗体力'),
});
/**
 * TypeScript keeps types and values apart, so this type can share its name with the table above:
 * `extends Skill` means the table, and the return type of `record` means this type. Apart from
 * `id`, the two tables have no field name in common, and Omit leaves the skill row as the one
 * source of `id`. The appearance fields are not optional, because a skill without an appearance
 * row gets blank ones. A field added to both tables would need a decision about which one wins.
 */
type Skill = RecordOf<typeof Skill> & Omit<RecordOf<typeof TplSkillShow>, 'id'>;

/** Skills by level, each including the skill's appearance from its own table. */
export class TplSkill extends Skill {
  /**
   * Holds the one blank appearance that skills without a row share. It stays undefined until
   * getEmptyShow is first called, so read it through that method and not directly.
   */
  private static emptyShow: RecordOf<typeof TplSkillShow> | undefined;

  /** Returns the appearance of skills without one. */
  static getEmptyShow() {
    // `??=` calls blank() only while the field is unset, so the first caller creates the record
    // and later callers get the same object. Building it on demand also means that nothing is
    // built when this class is merely loaded.
    TplSkill.emptyShow ??= TplSkillShow.blank();
    // Callers receive the shared object itself, not a copy. Treat it as read-only: a changed field
    // would show up in the skills without an appearance row that are built afterwards, though not
    // in those built before, since `record` copies the fields.
    return TplSkill.emptyShow;
  }

  /**
   * Builds the record of one skill row in three steps: parse the skill's own columns, find the
   * appearance by skill id, and merge both into a new object. The appearance is looked up during
   * parsing, so jinengbiaoxian_cp must be available by the time a skill row is turned into a
   * record.
   */
  override record(cells: Cells): Skill {
    // The base table has to parse the cells first, because the appearance lookup below needs the
    // `id` that comes out of this step.
    const skill = super.record(cells);
    // The appearance depends on the id alone, not on the level: levels 1 and 2 of a skill 12 would
    // both use appearance row 12. When `find` yields null or undefined, as for passive skills, the
    // shared blank takes its place, so the merged record still has each appearance field and
    // readers need no check for a missing row.
    const show = GetLB('jinengbiaoxian_cp').find(skill.id) ?? TplSkill.getEmptyShow();
    // The empty object as target matters: assigning into `show` would write one skill's columns
    // into an appearance that other levels, or other skills without a row, use too. Later sources
    // win, so `skill` comes last and its values stand wherever a name occurs in both, which now
    // concerns just `id`. The copy is shallow and takes own enumerable properties only.
    return Object.assign({}, show, skill);
  }
}

/** Status effects, by level. */
export const TplStatus = table('zhuangtai_cp', ['id', 'level'], {
  id: int('状态id'),
  icon: text('状态图标'),
  bigIcon: text('状态图标'),
  name: text('状态名称'),
  level: int('状态等级'),
  team: int('状态组id'),
  show: int('是否需要显示'),
  noAtkRet: int('仅表现'),
  isFrameEff: always(0),
  coverRole: int('状态特效层级'),
  RSType: int('状态染色'),
  spEffect: int('特殊表现'),
  lastRound: int('持续回合'),
  fashionModel: int('模型是否受时装影响'),
  hideByDeath: int('死亡是否屏蔽'),
  changeAlpha: int('状态改变alpha'),
  isRise: int('是否仙人状态'),
  rplID: int('替换规则'),
  desc: text('状态文字说明'),
  desc2: text('状态文字说明'),
  toggleEff: text('触发特效'),
  beatEff: always(0),
  effID: text('状态调用特效'),
  stackableEff: text('多层调用特效'),
  retPrefix: text('结算前缀'),
  deepColorDesc: text('状态文字说明深色底'),
  changeModel: text('生效时使用其他模型'),
  toggleWord: int('状态触发飘字'),
});

/** Models: pivots, and animation lengths in ms. */
export const TplModelConfig = table('moxing_cp', 'id', {
  id: int('id'),
  pivotX: int('脚底x轴心点'),
  beatenAnchorX: int('脚底x轴心点'),
  pivotY: int('脚底y轴心点'),
  beatenAnchorY: int('脚底y轴心点'),
  pugong: real('attack'),
  attack: real('attack'),
  attack1_1: real('attack'),
  attack1_2: real('attack'),
  attack1_3: real('attack'),
  attack2: real('attack'),
  hit: real('attack'),
  skill: real('skill'),
  shouji: real('beaten'),
  beaten: real('beaten'),
  zhanshi: real('idle'),
  bored: real('idle'),
  siwang: real('die'),
  die: real('die'),
  xiaozhao: real('cast1'),
  cast1: real('cast1'),
  dazhao: real('cast2'),
  cast2: real('cast2'),
  cast3: real('cast3'),
  cast4: real('cast4'),
  daiji: real('idle'),
  idle: real('idle'),
  fukong1: real('beaten'),
  fukong2: real('beaten'),
  fukong3: real('beaten'),
});

/** Effects, by animation. */
export const TplEffectConfig = table('texiaoparm_cp', ['id', 'motion'], {
  id: int('特效编号'),
  motion: text('特效子名称'),
  pivotX: int('x轴心点'),
  pivotY: int('y轴心点'),
  cycleTime: int('周期'),
  addBlend: int('使用叠加效果'),
});

/** Monsters. */
export const TplGuai = gapTable('guaiwu_cp', 'id', {
  id: int('怪物ID'),
  level: int('等级'),
  quality: int('头像品质'),
  camp: int('假阵营'),
  fakecamp: int('假阵营'),
  job: int('职业'),
  cp: int('展示战力'),
  star: int('星级'),
  canBeatDown: int('是否可以被击倒'),
  riseBuff: int('BUFID'),
  name: text('怪物名称'),
  icon: made('怪物头像', (id) => `head_${id}.png`),
  sceneModel: text('战斗模型'),
  uiModel: text('展示模型'),
  sound: always(''),
  pos: text('定位'),
  skills: text('怪物技能'),
  attrs: text('怪物属性'),
  rune: always(''),
  equip: always(''),
  showSkills: text('展示技能'),
  showHurtDmg: text('统计所受伤害'),
  superSkill: text('展示绝学'),
  fate: text('展示运势'),
  skillPort: made('技能底图资源', (id) => `texie_${id}.png`),
  zizhi: int('资质'),
});

/** Fights: map, rounds, music. */
export const TplIns = table('fightfuben_cp', 'id', {
  id: int('副本id'),
  mapID: int('地图id'),
  maxRound: int('最大回合'),
  mapActType: int('活动地图类型'),
  bgm: text('地图音乐'),
  typeName: text('副本名称'),
  totalName: text('副本名称'),
  name: name('副本名称'),
  mapRes: int('地图资源'),
  combatType: int('结算类型'),
  robotInfo: text('助手怪'),
  speakPos: text('喊话位置'),
  speakWords: text('喊话内容id'),
  showDes: int('天命生效'),
  balanceMode: int('启用天平模式'),
  showLoad: int('是否加载'),
});

/** Line-up shown for a fight. */
export const TplInsMon = table('shuaguai_cp', 'id', {
  id: int('副本id'),
  monInfo: text('显示怪物'),
  zhenfatype: int('阵法类型'),
  zhenfalev: int('阵法等级'),
});

/** When a fight may be skipped, by kind of map. */
export const TplSkipBattle = table('skipfight_cp', 'id', {
  id: int('序号'),
  priv: int('是否可由特权跳过'),
  cretLev: int('玩家等级'),
  vipLev: int('VIP等级'),
  speedPriv: int('是否由特权解锁2倍3倍速度'),
  cantSkipFail: int('失败禁止跳过'),
});

/** Ways to get stronger, offered after a defeat. */
export const TplStronger = table('shibaibianqing_cp', 'id', {
  id: int('序号'),
  order: int('优先级'),
  res: text('图标资源'),
  funName: text('功能名称'),
  funID: int('功能编号'),
  maxLev: int('满级消失判断'),
  lev: int('开启等级'),
  gameActionID: int('行为'),
});

/** Steps of a dialogue during a fight. */
export const TplStoryStep = table('storybase_cp', 'id', {
  id: int(),
  type: int(),
  sound: text(),
  lastTime: int(),
  actorID: int(),
  words: text(),
  effID: text(),
  /**
   * Campaign stage whose fight plays it, before this round. An enemy's position identifies the
   * speaker.
   */
  stage: int(),
  round: int(),
  place: int(),
});

/** Stages of the campaign. */
export const TblAutoHunting = table('maoxian_cp', 'id', {
  id: int('序号'),
  insID: int('副本编号'),
  chapterID: int('所属章节'),
  expEff: int('挂机经验结算'),
  goldEff: int('挂机金币结算'),
  cardExpEff: int('挂机英雄经验结算'),
  energyEff: int('挂机精力结算'),
  prestEff: int('挂机阅历结算'),
  bossChlgT: int('开启挑战所需时间'),
  bossChlgLev: int('开启挑战所需等级'),
  bossRwdID: int('通关奖励索引'),
  huntRwdID: int('挂机奖励索引'),
  prevPrize: int('奖励预览索引'),
  mapRes: int('地图资源'),
  format: int('是否需要备战'),
  finishGuideID: int('完成触发引导组'),
  jump: int('是否自动关闭'),
  guideBegin: int('战前对话'),
  guideEnd: int('战后对话'),
  dmgSec: ints('伤害区间'),
  insName: text('副本名称'),
  chapterName: text('章节名称'),
});

/** Rewards shown for a stage. */
export const TplPrize = table('maoxianjiangli_cp', 'id', {
  id: int('通关奖励索引'),
  prevPrize: text('奖励预览'),
});

/** Rewards for completed stages. */
export const TplStageRwd = table('maoxianjieduanprize_cp', 'id', {
  id: int(),
  reqStage: int(),
  rwdInfo: text(),
});

/** Rewards for a new player's first stages. */
export const TplStageNoobRwd = table('maoxiannewprize_cp', 'id', {
  id: int(),
  reqStage: int(),
  rwd: text(),
  rwdDesc: text(),
});

/** Trial bosses. */
export const TplStageBoss = table('lilianboss_cp', 'id', {
  id: int(),
  name: text(),
  model: int(),
  cp: int(),
  chapterID: int(),
  pic: text(),
  desc: text(),
  effAdd: text(),
  rwd: text(),
  insID: int(),
  rwdID: int(),
  expEff: int(),
  goldEff: int(),
  cardExpEff: int(),
  energyEff: int(),
  prestEff: int(),
});

/** Prices of quick fights. */
export const TplQuickFight = table('kuaizhanjiage_cp', 'id', {
  id: int(),
  cost: int(),
});
