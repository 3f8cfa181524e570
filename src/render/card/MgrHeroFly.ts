/**
 * The hero panel's page for stars beyond ten. Each completed task lights a lantern. When all are
 * lit, a fight brings the next star. The skill learned on the way is shown next to the lanterns.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { owned, ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { artOf, type RiseTask, riseSkills, tasksDone, tasksOf } from '#logic/entity/rise';
import { costsOfTask, type StarCosts, starRule } from '#logic/entity/starRules';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RequestLock } from '../RequestLock';
import type { MaterialCost } from '../runtime/runtime/CardStarBox';
import { GetWayTip } from '../tips/GetWayTip';
import { TipMsg } from '../tips/TipMsg';
import { HeroFeature } from './hero/HeroFeature';
import { StarSlots } from './hero/StarSlots';
import { whyClosed } from './hero/starGate';
import { CanGradeStar } from './hero/starMaterial';
import type { IStarUp } from './IStarUp';
import { LayFlyFight } from './LayFlyFight';
import { LayHeroChoose } from './LayHeroChoose';
import { gainsOf } from './rise/gains';
import { fromPool, poolOwned } from './rise/pool';
import { RiseField } from './rise/RiseField';
import { TipsRiseSkill } from './TipsRiseSkill';

/** Results of tasks come under the request code for stars. */
const RESULT = '3.56';
/**
 * Result codes handled in `OnCommitRet`: this one closes the page, and the next one plays the
 * sound for a new star.
 */
const NOTHING_LEFT = 13;
const DONE = 15;

const FROM_TO = 101784;
const LACKS_ITEMS = 101170;

/**
 * The view has nodes `box0` to `box9` for these, and `drawLanterns` fills every one.
 */
const LANTERNS = 10;

export class MgrHeroFly extends HeroFeature<Views['yingxiongxinxi2']> implements IStarUp {
  readonly box = 'boxRise';
  readonly field = RiseField.getMe();
  /** The next task. Undefined if all are done or the hero has the highest star. */
  private m_TaskLB: RiseTask | undefined;
  /**
   * Holds the heroes selected as material. `openOn` starts it, `UpdateHeroInfo` passes it new
   * selections, and `pay` reads the finished request from it.
   */
  private readonly slots = new StarSlots(this);
  /**
   * Keeps a second payment from being sent while one is pending. `light` merely looks at it, and
   * `pay` acquires it just before sending.
   */
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('yingxiongxinxi2'));
  }

  protected override takes(): Takes {
    return {
      cardrefresh: this.drawSoon,
      bagRefresh: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
    };
  }
  protected override results(): Results {
    return { [RESULT]: this.OnCommitRet };
  }

  // ---- queries ----------------------------------------------------------------------------------

  StarCanFly(template: number): boolean {
    const row = GetLB('cards_cp').find(template);
    return !!row && CardUtils.canRise(row);
  }

  /** Whether the player has unlocked the hero's next star. */
  canup(hero: EntityCard): boolean {
    // No rule means that there is no next star. `whyClosed` returns the reason for a closed star,
    // so an empty result means open.
    const rule = starRule(hero.CardID);
    return !!rule && !whyClosed(rule, hero);
  }

  /** Whether the player can complete a hero's next task. */
  ChkCardRD(id: number): boolean {
    const hero = CardUtils.getCard(id);
    if (!hero || !this.StarCanFly(hero.CardID) || !this.canup(hero)) return false;
    // The number of completed tasks is also the index of the next one: after 3 tasks, `[3]` is the
    // fourth. When all are done this is undefined, and there is no red dot.
    const task = tasksOf(hero.CardID)[tasksDone(hero.Task)];
    return !!task && CanGradeStar(hero, costsOfTask(task));
  }

  // ---- opening ----------------------------------------------------------------------------------

  /** Shows a hero. Keeps the selected material unless the hero or its task has changed. */
  override openOn(hero: EntityCard) {
    // A hero that cannot rise is ignored, and the page stays as it was.
    if (!this.StarCanFly(hero.CardID)) return;
    const task = tasksOf(hero.CardID)[tasksDone(hero.Task)];
    // Must be worked out before `m_TaskLB` is overwritten. Two missing tasks count as the same, so
    // a hero waiting for its fight is not treated as changed at each refresh.
    const isSame = this.hero?.OId === hero.OId && this.m_TaskLB?.id === task?.id;
    this.m_TaskLB = task;
    // `m_Auto` forces a new selection even for the same task. While `LayHeroChoose` is open the
    // selection is left alone, so that a refresh does not discard what the player is picking
    // there.
    const beginsAnew = !isSame || classOf('MgrHeroLay').getMe().m_Auto;
    if (beginsAnew && !LayHeroChoose.getMe().isOpen) {
      this.slots.begin(hero, task && costsOfTask(task));
    }
    super.openOn(hero);
  }

  override InitLay() {
    super.InitLay();
    this.uiView!.listCardStar.selectHandler = handler(this, this.choose);
  }
  override Opened() {
    this.uiView!.ani1.play(0, false);
    // This animation loops, so `Closed` has to stop it.
    this.uiView!.ani2.play(0, true);
  }
  override Closed() {
    this.uiView!.ani2.stop();
    // Forgetting the hero makes the next `openOn` see a change, so the material is selected anew
    // even if the same hero is opened again.
    this.hero = this.m_TaskLB = undefined;
  }

  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.redraw);
  }
  protected override redraw() {
    // The page may have closed since `drawSoon`, so this checks again. The hero is looked up by
    // its id to get its present state, and one that no longer exists is not drawn.
    const hero = this.isOpen && this.hero && CardUtils.getCard(this.hero.OId);
    // Goes through `openOn` rather than `draw`, because a completed task changes `m_TaskLB` and
    // with it the material.
    if (hero) this.openOn(hero);
  }

  // ---- page -------------------------------------------------------------------------------------

  protected draw() {
    const hero = this.hero!;
    const { boxTask, boxChlg, boxFull } = this.uiView!;
    // Together with `m_TaskLB`, which `openOn` has set, the rule decides the page: a task to
    // complete, the fight when no task is left, or the learned skill when there is no next star.
    const rule = starRule(hero.CardID);
    this.drawLanterns(hero);
    this.drawSkill(hero);
    boxTask.visible = !!this.m_TaskLB;
    boxChlg.visible = !!rule && !this.m_TaskLB;
    boxFull.visible = !rule;
    if (this.m_TaskLB) {
      this.DrawDesc();
      this.DrawItm();
    } else if (rule) this.DrawRwd();
    else this.drawArt(hero);
  }

  /** At the highest star, describes the skill unlocked by the lanterns. */
  private drawArt({ Tpl, Task }: EntityCard) {
    const { imgArt, labArt, htmlArt } = this.uiView!;
    // If `artOf` finds no skill, `id` is undefined and the three nodes are cleared, so nothing
    // remains from the hero shown before.
    const [id, level] = artOf(Tpl, Task) ?? [];
    const row = id ? new EntitySkill(id, level).readTbl().baseInfo : undefined;
    imgArt.skin = row ? resPath('icon', row.resID) : '';
    labArt.text = row ? `${row.name} ${StrUtils.ToLev(level!)}` : '';
    htmlArt.innerHTML = row ? StrUtils.FmtHtm(row.effDesc, CommonColor.CC_Brown_L1, 22) : '';
  }

  private drawLanterns({ CardID, Task, Tpl }: EntityCard) {
    const lay = this.uiView!;
    const next = tasksOf(CardID);
    // At the highest star, show the lanterns of the last one as lit.
    const tasks = next.length ? next : tasksOf(CardID - 1);
    // `cur` is the index of the lantern to light next. At the highest star it lies one past the
    // last task, so no lantern is marked as current.
    const cur = next.length ? tasksDone(Task) : tasks.length;
    // Runs over all ten boxes even if there are fewer tasks, so that a box without a task loses
    // its earlier data.
    for (let index = 0; index < LANTERNS; index++) {
      const taskTpl = tasks[index];
      const isCur = !!taskTpl && index === cur;
      // The very first lantern unlocks a skill.
      const art = !index && Tpl.star === CardUtils.RISE_TASK ? artOf(Tpl, 1) : undefined;
      lay[`box${index}` as 'box0'].dataSource = { taskTpl, index, cur, isCur, art };
    }
  }

  private drawSkill(hero: EntityCard) {
    const { imgSkill, labSkill, labChange, btnChange } = this.uiView!;
    // A `dwBaseId` of 0 means that no skill is chosen. The node then shows a plus sign and a
    // general label.
    const { dwBaseId, dwLevel } = hero.FlySkill;
    const skill = dwBaseId ? new EntitySkill(dwBaseId, dwLevel).readTbl().baseInfo : undefined;
    imgSkill.skin = skill ? resPath('icon', skill.resID) : 'ui/baseImg/sbtn_jia6.png';
    labChange.visible = !!skill;
    labSkill.text = skill?.name ?? '渡劫技能';
    // Changing is offered once the hero's record holds at least one such skill, whether or not one
    // is chosen.
    btnChange.visible = riseSkills(hero.Data.record).length > 0;
  }

  /** Draws the task's gains. */
  DrawDesc() {
    const { labTask, listAttrs } = this.uiView!;
    const { name, desc } = this.m_TaskLB!;
    labTask.text = name;
    listAttrs.array = gainsOf(desc);
  }

  /** Draws the task's cost, and its button if the star is unlocked. */
  DrawItm() {
    // Also called by `UpdateHeroInfo` to show a new selection without redrawing the whole page. It
    // needs both a hero and a task.
    const hero = this.hero!;
    const { listCardStar, btnDone, labtip } = this.uiView!;
    const goods = goodsCells(costsOfTask(this.m_TaskLB!));
    // Cells for heroes must come first, because `choose` passes the index in this list straight to
    // `slots`.
    listCardStar.array = [...this.slots.cells(hero), ...goods];
    // The reason for a closed star takes the place of the button. For a lent hero the button is
    // hidden too, but without a reason if the star is open.
    const why = whyClosed(starRule(hero.CardID)!, hero);
    btnDone.visible = !why && !hero.isTryUse;
    labtip.visible = !!why;
    labtip.innerHTML = why ? StrUtils.FmtHtm(why, CommonColor.CC_Brown_L1, 24) : '';
  }

  /** Draws the fight for the next star and its reward. */
  DrawRwd() {
    // `draw` calls this only when there is a rule, so the assertion holds. `newID` is the hero's
    // card at the next star.
    const { starTpl, cardTpl } = starRule(this.hero!.CardID)!;
    const next = GetLB('cards_cp').getDetail(starTpl.newID)!;
    const { htmlChlg, listRwds, labHad } = this.uiView!;
    const text = LT(FROM_TO, [CardUtils.getStarStr(cardTpl.star), CardUtils.getStarStr(next.star)]);
    htmlChlg.innerHTML = StrUtils.FmtHtm(text, CommonColor.CC_Brown_L1, 28);
    const { goods, isHad } = this.field.rewardOf(next.id);
    listRwds.array = IntPair.parseToArray(goods).map((one) => ItemUtils.GetItemData(one));
    // A reward already received stays visible but faded, with its label.
    listRwds.alpha = isHad ? 0.5 : 1;
    labHad.visible = isHad;
  }

  // ---- material ---------------------------------------------------------------------------------

  UpdateHeroInfo(...[counts, selection]: Parameters<IStarUp['UpdateHeroInfo']>) {
    // The selection is stored even if the page is closed. Drawing needs an open page that shows a
    // task, since `DrawItm` asserts both the task and the hero.
    this.slots.take(counts, selection);
    if (this.isOpen && this.m_TaskLB && this.hero) this.DrawItm();
  }

  private choose(index: number) {
    const { listCardStar } = this.uiView!;
    // An index of -1 finds no cell, so if the reset below calls this handler again, it ends here.
    const cell: (MaterialCost & { itemID?: number }) | undefined = listCardStar.array[index];
    if (!cell) return;
    // Deselect, so that tapping the same cell again works.
    listCardStar.selectedIndex = -1;
    // Only cells for items carry an `itemID`. They open the tip on how to get the item, and the
    // others let the player choose heroes.
    if (cell.itemID) GetWayTip.getMe().openID(cell.itemID);
    else this.slots.choose(index, this.hero!.OId);
  }

  // ---- requests ---------------------------------------------------------------------------------

  protected override taps(): Taps<'yingxiongxinxi2'> {
    const card = this.hero!;
    return {
      btnDone: this.light,
      btnChange: () => TipsRiseSkill.getMe().open({ card }),
      btnChlg: () => LayFlyFight.getMe().open({ card }),
    };
  }

  private light() {
    if (this.requestLock.isLocked) return;
    const costs = costsOfTask(this.m_TaskLB!);
    // The pool is met by its items taken together, and a task without a pool needs 0. Both this
    // and the fixed costs are checked before the heroes, so a lack of items is reported first.
    const hasPool = poolOwned(costs.pool) >= (costs.pool?.count ?? 0);
    if (!hasPool || !ownsAll(costs.srcCost)) {
      return TipMsg.messageLocal(LACKS_ITEMS);
    }
    const items = fromPool(costs.pool);
    // The task's id and the items are fixed at the tap. If the page moves on to another task
    // before `pay` runs, the request still names the task that was tapped.
    const pay = handler(this, this.pay, [this.m_TaskLB!.id, items]);
    this.slots.complete(this.hero!.OId, pay, items);
  }
  private pay(taskID: number, items: number[]) {
    // The lock is acquired here and not in `light`, so that a tap that never gets as far as paying
    // does not leave it held. If it is already taken, nothing is sent.
    if (!this.requestLock.acquire()) return;
    // `slots.request` is read when sending, so it contains the heroes selected by then.
    // `Parm3Item` stands after the spread and therefore wins over a field of that name in it.
    this.send2svr('3.55', {
      taskID,
      onlyID: this.hero!.OId,
      ...this.slots.request,
      Parm3Item: items,
    });
  }

  private OnCommitRet({ dwRet }: OperResult) {
    // Nothing is redrawn here, as the refresh notices in `takes` do that. Other codes have no
    // effect in this handler.
    if (dwRet === NOTHING_LEFT) this.TurnOff();
    if (dwRet === DONE) GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
  }
}

/** Cells for the task's items, which follow those for heroes. */
function goodsCells({ srcCost, pool }: StarCosts): (MaterialCost & { itemID: number })[] {
  // An empty `called` makes the cell fall back to the item's own name below.
  const plain = srcCost.map((one) => ({ ...one, owned: owned(one.id), called: '' }));
  // The pool becomes a single cell. It borrows the icon and quality of its first item, but has a
  // general label and counts what the player owns of the whole pool.
  const first = pool?.ids[0];
  const any = first
    ? [{ id: first, count: pool!.count, owned: poolOwned(pool), called: '任选材料' }]
    : [];
  // The pool's cell comes before the fixed costs. `index` counts within these cells alone: a pool
  // and two fixed costs get 0, 1 and 2, however many hero cells stand before them in the list.
  return [...any, ...plain].map(({ id, count, owned: curCount, called }, index) => {
    const { name = '', quality = 0, icon = '' } = CmnTable.GetItemLB(id) ?? {};
    const cell = {
      itemID: id,
      name: called || name,
      quality,
      icon: `${icon}.png`,
      count,
      curCount,
      index,
    };
    // Adds the remaining fields that `MaterialCost` requires. `star` and `camp` describe heroes,
    // so they are 0 for items.
    return { ...cell, isitem: true, tip: false, star: 0, camp: 0 };
  });
}
