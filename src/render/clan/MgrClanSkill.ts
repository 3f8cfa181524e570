/**
 * Guild skills. Each job has a wheel of lamps that strengthens its heroes everywhere, and nodes
 * that only apply against other players.
 */

import { type Box, handler, type Image, type Label, Tween } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import {
  BLOSSOMS,
  type Condition,
  conditionsOf,
  costOf,
  type GuildSkills,
  isMet,
  LAMPS,
  NODES,
  newGuildSkills,
  nodeLevel,
  nodeStep,
  ROOTS,
  refundOfNodes,
  refundOfWheel,
  SkillKind,
  type SkillStep,
  skillIn,
  wheelAttrs,
  wheelStep,
} from '#logic/entity/guildSkills';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { stDisplayInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { isMember } from './membership';
import { TipsSkillReset } from './TipsSkillReset';

/**
 * Text ids: this one is for PanelIntro, HIGHEST goes through LT.
 */
const RULES = 250200;
const HIGHEST = 101283;
/**
 * Which skills a condition refers to, by its `kind`; needText puts the level behind it.
 */
const NEEDS = { roots: '根上的两门', job: '基础技能', all: '四门都' } as const;

/**
 * These numbers serve three purposes: as positions of the page tabs, as the kind passed to the
 * reset dialog, and as `clanskilltype` in the request. The order of the tabs must match them.
 */
const { wheel: WHEEL, nodes: NODE } = SkillKind;
const JOBS = CardJobDefine.AllJob;
/** Root nodes whose lamp has a colour of its own. */
const COLOURED = ['life', 'attack', 'defence'];
const LIT = '#b7f718';
const DARK = '#bcbcbc';
const MET = '#1c6b40';
const UNMET = '#cb192b';

/** The wheel has less text below it, so its scene is higher, in px. */
const WHEEL_EXTRA_HEIGHT = 120;

const lampOf = (name: string) => `ui/guild/lamp_${name}.png`;
const signOf = (name: string) => `ui/guild/sign_${name}.png`;

type Lay = Views['juntuanjineng'];

/**
 * `own` holds the learned levels and comes from the server; `job`, `node` and the page tab are
 * only the player's selection. Each change of either ends in DrawUI, which redraws the page from
 * scratch. The wheel feeds the hero bonuses registered in MgrInit, while the levels of the nodes
 * are only shown here.
 */
export class MgrClanSkill extends MgrCmn<Lay> {
  override readonly opensWith = FunctionID.FID_Clan;
  /**
   * Replaced as a whole by '6.113', never changed in place. The initial value lets the page and
   * the red dots be calculated before the first message.
   */
  private own: GuildSkills = newGuildSkills();
  /**
   * Both the position of the job tab and the index into `normalskillorders`. 0 is a valid job.
   */
  private job = 0;
  /**
   * One of ROOTS or BLOSSOMS. The choice is kept when the job changes, as the jobs share the same
   * node numbers.
   */
  private node: number = ROOTS[0];
  /**
   * The membership last seen by guildChanged, which needs it to notice a change. Not to be
   * confused with the imported function of the same name.
   */
  private isMember = false;

  constructor() {
    super(view('juntuanjineng'));
  }

  override MgrInit() {
    // GetAbi answers for the player's own cards by id, GetObjsAbi for those of a viewed player,
    // from the levels in that player's display data.
    CardUtils.bindBounsAttrByID(this.GetAbi, this);
    CardUtils.bindBounsAttr(this.GetObjsAbi, this);
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_ClanMgr);
  }
  protected override takes(): Takes {
    return {
      '6.113': this.SyncData,
      gradedClan: this.guildChanged,
      UIE_URes: this.refresh,
      UIE_ConInited: this.ChkRD,
    };
  }

  private SyncData(own: GuildSkills) {
    // Must be compared before `own` is replaced. The sum runs over all jobs and nodes, so learning
    // raises it, while a reset lowers it and is not celebrated.
    const hasRisen = levelsIn(own) > levelsIn(this.own);
    this.own = own;
    this.refresh();
    if (hasRisen && this.isOpen) this.celebrate();
    this.RpcTo('cardrefresh');
  }
  /** Skills are inactive while the player has no guild. */
  private guildChanged() {
    const isMember = !!ClanDataMgr.ClanName;
    // Runs before the early return, because the red dots and the open page are to be updated on
    // any such notice, even when membership stays the same.
    this.refresh();
    if (isMember === this.isMember) return;
    this.isMember = isMember;
    // The wheel's bonus appears or disappears with the guild, so scores kept from before no longer
    // apply. They are dropped before the cards are told to refresh.
    EntityCardMgr.getMe().forgetScores();
    this.RpcTo('cardrefresh');
  }
  private refresh() {
    this.ChkRD();
    if (this.isOpen) this.DrawUI();
  }

  // ---- bonuses ----------------------------------------------------------------------------------

  private GetAbi(id: number): readonly Attr[] {
    const job = CardUtils.getCard(id)?.Tpl.job;
    // Compared with undefined because job 0 is valid and would fail a plain truth test.
    if (job === undefined || !ClanDataMgr.ClanName) return [];
    return wheelAttrs(job, this.own.normalskillorders[job] ?? 0);
  }
  private GetObjsAbi(
    { cardid = 0 }: { cardid?: number },
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): readonly Attr[] {
    const { clanid, normalclanskillinfo: levels = [] } = viewed?.displayInfo ?? {};
    const job = GetLB('cards_cp').find(cardid)?.job;
    // Same rule as for the player's own heroes: no guild or an unknown card means no bonus, and a
    // job without an entry counts as level 0.
    return clanid && job !== undefined ? wheelAttrs(job, levels[job] ?? 0) : [];
  }

  // ---- opening and selection --------------------------------------------------------------------

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabType.selectHandler = handler(this, this.DrawUI);
    lay.tabClanSkill.selectHandler = handler(this, this.chooseJob);
    this.shine();
  }
  private shine() {
    const { imgSelect } = this.uiView!;
    // Set back to 1 first, since the previous run left the picture at 0 and there would be nothing
    // to fade.
    imgSelect.alpha = 1;
    Tween.to(imgSelect, { alpha: 0 }, 1000);
  }
  private celebrate() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPLEV);
    this.shine();
  }
  override BeforeTurnOn() {
    const { tabType, tabClanSkill } = this.uiView!;
    tabType.selectedIndex = WHEEL;
    tabClanSkill.selectedIndex = this.job;
    // Draws explicitly, so the page is up to date even if setting the tabs changes nothing and
    // their handlers do not run.
    this.DrawUI();
  }

  private chooseJob(job: number) {
    // A negative position means that no tab is selected; the previous job is then kept.
    if (job < 0) return;
    this.job = job;
    this.DrawUI();
  }
  private chooseNode(node: number) {
    this.node = node;
    this.DrawUI();
  }

  protected override taps(): Taps<'juntuanjineng'> {
    // Builds a tap handler with its node number fixed. The numbers of the radio boxes are the root
    // numbers, and drawPvpSkill finds the boxes by the same numbers.
    const choose = (node: number) => () => this.chooseNode(node);
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnReset1: () => this.askToReset(WHEEL),
      btnReset2: () => this.askToReset(NODE),
      btnUP: this.learn,
      radio1: choose(1),
      radio2: choose(2),
      radio3: choose(3),
      radio4: choose(4),
      boxSkill1: choose(BLOSSOMS[0]),
      boxSkill2: choose(BLOSSOMS[1]),
    };
  }

  private learn() {
    const clanskilltype = this.page;
    // The wheel has a single next step per job, so no node is named and 0 is sent.
    const skillid = clanskilltype === NODE ? this.node : 0;
    this.send2svr('6.114', { clanskilltype, jobtype: this.job, skillid, opttype: 0 });
  }

  /** Asks whether to reset the wheel or the nodes of a job. */
  private askToReset(kind: number) {
    const { job, own } = this;
    // Without a refund there is nothing to reset and the dialog stays closed.
    const refund = kind === WHEEL ? refundOfWheel(job, own) : refundOfNodes(job, own);
    if (refund) TipsSkillReset.getMe().open({ kind, job, ...refund });
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private get page(): number {
    // While no tab is selected the index is negative; it is then read as 0, so the value is usable
    // as a page.
    return Math.max(0, this.uiView!.tabType.selectedIndex);
  }
  private get level(): number {
    return this.own.normalskillorders[this.job] ?? 0;
  }
  private levelOf(node: number): number {
    return nodeLevel(this.own, this.job, node);
  }

  private DrawUI() {
    const lay = this.uiView!;
    const isWheel = this.page === WHEEL;
    const higher = isWheel ? WHEEL_EXTRA_HEIGHT : 0;
    // A bottom of -120 lets the scene reach 120 px further down, and the values below it start 120
    // px lower to match. On the other page both go back to 0.
    lay.boxScene.bottom = -higher;
    lay.boxValues.y = higher;
    lay.boxBase.visible = isWheel;
    lay.boxPVP.visible = lay.boxNode.visible = !isWheel;
    lay.btnReset1.visible = isWheel && this.level > 0;
    lay.btnReset2.visible = !isWheel && NODES.some((node) => this.levelOf(node));
    lay.Labjob.text = isWheel
      ? `全体${CardJobDefine.nameOf(this.job)}`
      : `${CardJobDefine.nameOf(this.job)}，只在与人交手时`;
    if (isWheel) this.drawWheel();
    else this.DrawPvpSkill();
    // Comes last and covers the tabs and the learn button; the dots on the single nodes are set in
    // drawNode.
    this.drawDots();
  }

  private drawWheel() {
    const lay = this.uiView!;
    const { job, level } = this;
    const now = wheelStep(job, level);
    // Undefined at the highest level. The list then uses the rows of the current step, and
    // drawStep shows that the wheel is complete.
    const next = wheelStep(job, level + 1);
    lay.imgJob.skin = CardJobDefine.pictureOf(job);
    lay.labLevel.text = StrUtils.ToLev(level);
    this.drawLamps(next);
    // The kinds are taken from the next step so that a bonus which only starts there is listed
    // too, with 0 as its present value. At the highest level the next value reads as 0, which is
    // not greater, so valueRow hides the arrow.
    const attrs = (next ?? now)!.attrs.map(({ type }) =>
      valueRow(type, valueIn(now, type), valueIn(next, type)),
    );
    lay.listAttr.array = [...attrs, progressRow((next ?? now)!.desc)];
    this.drawStep(next);
  }

  /** Draws the lamps of the round that contains the next level. */
  private drawLamps(next: SkillStep | undefined) {
    const { job, level } = this;
    // With a round of 8, for example, level 11 gives 8, so lamps 9 to 16 are drawn and three are
    // lit. Level 16 gives 16 and opens a new dark round, but if 16 is the highest level it gives
    // 8, so the last round stays visible and fully lit.
    const first = next ? level - (level % LAMPS) : level - LAMPS;
    // The first step lists the signs of a whole round, separated by '|'. They are used for later
    // rounds too, and their number decides how many boxes are filled.
    const signs = wheelStep(job, 1)!.pic.split('|');
    for (const [i, sign] of signs.entries()) {
      const order = first + i + 1;
      const isLit = order <= level;
      const before = wheelStep(job, order - 1);
      // Steps hold running totals, so a lamp's own gain is the difference to the step before. The
      // first bonus that has grown is taken: from 30 to 45 the lamp reads +15. Each step has to
      // raise at least one bonus, or nothing is found here.
      const gained = wheelStep(job, order)!.attrs.find(
        ({ type, value }) => value > valueIn(before, type),
      )!;
      const gain = gained.value - valueIn(before, gained.type);
      // Only matters for unlit lamps: the one to be learned next stands out, the later ones look
      // shut and are dimmed.
      const state = order === level + 1 ? 'next' : 'shut';
      const box = this.uiView![`box${i as 0}`];
      box.getChildByName<Image>('lamp')!.skin = lampOf(isLit ? sign : state);
      Object.assign(box.getChildByName<Image>('sign')!, {
        skin: signOf(sign),
        alpha: isLit || state === 'next' ? 1 : 0.4,
      });
      Object.assign(box.getChildByName<Label>('gain')!, {
        text: `${AttrKind.GetAttrName(gained.type)}+${gain}`,
        alpha: isLit || state === 'next' ? 1 : 0.6,
      });
    }
  }

  private DrawPvpSkill() {
    const lay = this.uiView!;
    for (const root of ROOTS) {
      const level = this.levelOf(root);
      // Level 0 must have a step as well, since sign and name are shown before anything is
      // learned.
      const step = nodeStep(this.job, root, level)!;
      const box = lay[`radio${root}`];
      const [{ type } = { type: 0 }] = step.attrs;
      this.drawNode(box, root, signOf(step.pic), AttrKind.GetAttrName(type));
      box.getChildByName<Image>('lamp')!.skin = lampOf(level ? colourOf(step.pic) : 'shut');
      // The path grows clearer by a quarter per level, so level 2 gives 0.5. With no further level
      // it is fully visible, whatever the number.
      lay[`way${root}`].alpha = nodeStep(this.job, root, level + 1) ? level / 4 : 1;
    }
    for (const [i, blossom] of BLOSSOMS.entries()) {
      const skill = this.skillOf(blossom);
      const box = lay[`boxSkill${(i + 1) as 1}`];
      this.drawNode(box, blossom, resPath('icon', skill.resID), skill.name);
      box.getChildByName<Image>('lamp')!.skin = lampOf(this.levelOf(blossom) ? 'other' : 'shut');
    }
    lay.listAttr.array = ROOTS.map((root) => {
      const level = this.levelOf(root);
      const now = nodeStep(this.job, root, level)!;
      // Only the selected root gets a preview. For the others the present value is passed twice,
      // so valueRow shows no arrow.
      const next = root === this.node ? nodeStep(this.job, root, level + 1) : undefined;
      const { type, value } = now.attrs[0]!;
      return valueRow(type, value, next?.attrs[0]?.value ?? value);
    });
    // Must run before drawStep: this sets the text of the card anew, and drawStep appends the
    // missing requirement to it. The other way round the requirement would be overwritten.
    this.drawChosen();
    this.drawStep(nodeStep(this.job, this.node, this.levelOf(this.node) + 1));
  }

  private drawNode(box: Box, node: number, icon: string, name: string) {
    const level = this.levelOf(node);
    const next = nodeStep(this.job, node, level + 1);
    box.getChildByName('selectBox')!.visible = node === this.node;
    Object.assign(box.getChildByName<Image>('sign')!, { skin: icon, alpha: level ? 1 : 0.5 });
    Object.assign(box.getChildByName<Label>('level')!, {
      text: StrUtils.ToLev(level),
      color: level ? LIT : DARK,
    });
    box.getChildByName<Label>('name')!.text = name;
    // Lit when this node's next level meets its conditions and can be paid, whether or not the
    // node is selected.
    box.getChildByName('dot')!.visible = this.canLearn(next);
  }

  /** The skill of a node; unlearned ones show their first level. */
  private skillOf(blossom: number) {
    const step = nodeStep(this.job, blossom, Math.max(1, this.levelOf(blossom)))!;
    // The pair from skillIn holds the skill's id and its level; the level picks the entry within
    // the detail table.
    const [id, level] = skillIn(step)!;
    return GetLB('jineng_cp').getDetail(id)![level]!;
  }

  /** Shows the selected node on the golden card, with its current and next level. */
  private drawChosen() {
    const { imgNode, signNode, labNode, htmlNode } = this.uiView!;
    const { node } = this;
    const level = this.levelOf(node);
    const next = nodeStep(this.job, node, level + 1);
    // The card describes what learning would bring. At the highest level it falls back to the
    // current step and says so below the text.
    const shown = next ?? nodeStep(this.job, node, level)!;
    const skill = skillIn(shown);
    // Undefined for a node that gives plain bonuses instead of a skill. Name, picture and text
    // below then come from the step's attributes.
    const row = skill && GetLB('jineng_cp').getDetail(skill[0])![skill[1]]!;
    const name = row?.name ?? AttrKind.GetAttrName(shown.attrs[0]!.type);
    imgNode.skin = lampOf(row ? 'other' : colourOf(shown.pic));
    signNode.skin = row ? resPath('icon', row.resID) : signOf(shown.pic);
    const levels = next ? [level, level + 1] : [level];
    labNode.text = `${name}  ${levels.map(StrUtils.ToLev).join(' > ')}`;
    const does = row
      ? StrUtils.FmtHtm(row.effDesc, '#7a5140', 23)
      : cStr(AttrKind.getAttrsStr(shown.attrs), '#7a5140', 23);
    htmlNode.innerHTML = next ? does : `${does}<br/>${cStr(LT(HIGHEST), MET, 23)}`;
  }

  /** Shows requirements and costs of the next level. */
  private drawStep(step: SkillStep | undefined) {
    const lay = this.uiView!;
    // No step means the highest level: the lists stay empty, the button is hidden and the picture
    // for completion appears.
    const conditions = step ? conditionsOf(step, this.own) : [];
    const costs = step ? costOf(step) : [];
    lay.imgFull.visible = !step;
    lay.btnUP.visible = !!step;
    // Looks at the conditions only, not at the price. The red dot is stricter, as canLearn also
    // requires the player to own the costs.
    lay.btnUP.disabled = !conditions.every(isMet);
    // A step may have fewer than two costs; showPrice is then called without arguments.
    lay.boxCost1.showPrice(...(costs[0] ?? []));
    lay.boxCost2.showPrice(...(costs[1] ?? []));
    const isWheel = this.page === WHEEL;
    lay.listNeeds.visible = isWheel;
    lay.listNeeds.array = conditions.map(needRow);
    const missing = conditions.find((condition) => !isMet(condition));
    if (!isWheel && missing) {
      // The list of needs is hidden for nodes, so the first unmet condition is added to the card's
      // text instead. It relies on drawChosen having just reset that text.
      lay.htmlNode.innerHTML += `<br/>${cStr(needText(missing), UNMET, 23)}`;
    }
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private canLearn(step: SkillStep | undefined): boolean {
    // The checks stop at the first failure, so the costs are only looked up for an existing step
    // whose conditions are met.
    return !!step && conditionsOf(step, this.own).every(isMet) && ownsAll(costOf(step));
  }
  private canGrow(kind: number, job: number): boolean {
    if (kind === WHEEL) return this.canLearn(wheelStep(job, this.own.normalskillorders[job]! + 1));
    // One learnable node is enough, root or blossom.
    return NODES.some((node) => {
      return this.canLearn(nodeStep(job, node, nodeLevel(this.own, job, node) + 1));
    });
  }

  private drawDots() {
    const lay = this.uiView!;
    const { page, job } = this;
    // The dots on the jobs follow the visible page, while the two dots on the page tabs look at
    // all jobs, so the player can find the way from another job or page.
    for (const one of JOBS) lay[`imgTipJob${one}`].visible = this.canGrow(page, one);
    lay.imgTip1.visible = JOBS.some((one) => this.canGrow(WHEEL, one));
    lay.imgTip2.visible = JOBS.some((one) => this.canGrow(NODE, one));
    // The same step that the learn button would ask for, so its dot agrees with what a tap sends.
    const step =
      page === WHEEL
        ? wheelStep(job, this.level + 1)
        : nodeStep(job, this.node, this.levelOf(this.node) + 1);
    lay.imgTip.visible = this.canLearn(step);
  }

  private ChkRD() {
    const isOpen = !!ClanDataMgr.ClanName;
    // Without a guild no dot is shown, though the levels may still be in memory.
    const can = isOpen && JOBS.some((job) => this.canGrow(WHEEL, job) || this.canGrow(NODE, job));
    RedDotBinder.STip(this, RedEm.RedEm_Clan3, can);
    RedDotBinder.STip(this, RedEm.RedEm_Clan1, can);
  }
}

/**
 * A missing step or a bonus it lacks counts as 0, so level 0 and newly appearing bonuses need no
 * special case in the callers.
 */
const valueIn = (step: SkillStep | undefined, kind: number): number =>
  step?.attrs.find(({ type }) => type === kind)?.value ?? 0;

const levelsIn = ({ normalskillorders, pvpskillinfos }: GuildSkills): number =>
  normalskillorders.reduce((sum, level) => sum + level, 0) +
  pvpskillinfos.reduce((sum, { level }) => sum + level, 0);

/**
 * Signs without a lamp picture of their own share the 'other' one.
 */
const colourOf = (sign: string) => (COLOURED.includes(sign) ? sign : 'other');

/**
 * Arrow and next value appear only for a real increase. Callers with nothing to preview pass an
 * equal or lower number.
 */
function valueRow(type: number, now: number, next: number) {
  return {
    icon: { skin: AttrKind.GetAttrLabelIcon(type) },
    name: AttrKind.GetAttrName(type),
    now: AttrKind.GetAttrShowStr(type, now),
    arrow: { visible: next > now },
    next: { text: AttrKind.GetAttrShowStr(type, next), visible: next > now },
  };
}
/**
 * Has the same shape as the result of valueRow, because both fill the same list.
 */
const progressRow = (text: string) => ({
  icon: { skin: lampOf('other') },
  name: '进度',
  now: text,
  arrow: { visible: false },
  next: { text: '', visible: false },
});

/**
 * The count is added only if several skills are needed: with `need` 3 and `now` 1 the text ends in
 * 1/3, with `need` 1 it ends at the level.
 */
const needText = ({ kind, level, now, need }: Condition) =>
  `${NEEDS[kind]}到${StrUtils.ToLev(level)}${need > 1 ? ` ${now}/${need}` : ''}`;
const needRow = (condition: Condition) => ({
  tick: { gray: !isMet(condition) },
  text: { text: needText(condition), color: isMet(condition) ? MET : UNMET },
});
