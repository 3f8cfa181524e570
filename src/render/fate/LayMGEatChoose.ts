/**
 * Selects the fates that another one devours for experience: one by one, or by quality as many as
 * its next level needs.
 */

import { handler, type Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { dueBreakthrough, fateRow, foodIn, grownLevel } from '#logic/entity/fates';
import type { stItemForFate } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { untilAnswered } from '../RequestLock';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { cellOf, entryOf, type FateEntry } from './entry';
import { MgrFateUpGrade } from './MgrFateUpGrade';

const FULLY_GROWN = 100645;
const BREAK_THROUGH = 100018;
const DEVOUR = 102286;
/** Filter for all fates below `PRECIOUS`, and filter for experience items only. */
const ALL = 0;
const EXPERIENCE = 1;
/** Fates of at least this quality are only selected explicitly. */
const MIN_PRECIOUS = 4;

const isExperience = ({ tpl }: FateEntry) => !!tpl?.isExpProp;

/** Whether a quality filter includes a fate. */
function matchesFilter(choice: number, entry: FateEntry): boolean {
  if (choice === ALL) return entry.item.quality < MIN_PRECIOUS;
  if (choice === EXPERIENCE) return isExperience(entry);
  return !isExperience(entry) && entry.item.quality === choice - 2;
}

/**
 * Sorts the least valuable fates first. Experience items come last, because they can be saved for
 * later.
 */
const byValue = (a: FateEntry, b: FateEntry) =>
  Number(isExperience(a)) - Number(isExperience(b)) ||
  a.item.quality - b.item.quality ||
  a.data.level - b.data.level ||
  a.data.baseId - b.data.baseId;

interface Target {
  /** The fate that gains experience, and the hero that wears it, 0 for none. */
  id: number;
  hero: number;
}

export class LayMGEatChoose extends TipsCmn<Views['yunshitunshi'], Target> {
  private candidates: FateEntry[] = [];
  private readonly chosen = new Set<number>();
  /** The active quality filters, which also apply to the next level. */
  private readonly choices = new Set<number>();
  /**
   * The chosen fates have been offered. Until the player chooses again, the filters apply to the
   * fate as it becomes.
   */
  private isDevouring = false;

  constructor() {
    super(view('yunshitunshi'));
  }

  protected override takes(): Takes {
    return { UIEFateChange: this.refresh, cardrefresh: this.refresh };
  }
  protected override results(): Results {
    return { '3.69': this.answered };
  }
  private answered({ dwRet }: OperResult) {
    if (dwRet) this.isDevouring = false;
    this.refresh();
  }

  OpenByOID({ data }: FateEntry, hero: number) {
    this.isDevouring = false;
    this.chosen.clear();
    this.choices.clear();
    this.open({ id: data.onlyId!, hero });
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.listBag.selectHandler = handler(this, this.toggle);
    BindLSTip(lay.listBag, lay.imgArrow);
  }

  private get target(): stItemForFate | undefined {
    return GlobalRef.s_MingGe.GetDataByID(this.m_Data!.id);
  }

  // ---- selection --------------------------------------------------------------------------------

  private get chosenExperience(): number {
    const eaten = this.candidates.filter(({ data }) => this.chosen.has(data.onlyId!));
    return eaten.reduce((sum, { data }) => sum + foodIn(data as stItemForFate), 0);
  }

  /** Selects fates until the next level is reached. The last one may exceed it. */
  private choose(choice: number) {
    const { baseId, level, expVal } = this.target!;
    const next = fateRow(baseId, level + 1);
    for (const { data } of this.candidates.filter((entry) => matchesFilter(choice, entry))) {
      if (!next || expVal + this.chosenExperience >= next.upExp) return;
      this.chosen.add(data.onlyId!);
    }
  }
  private drop(choice: number) {
    const dropped = this.candidates.filter((entry) => matchesFilter(choice, entry));
    for (const { data } of dropped) this.chosen.delete(data.onlyId!);
  }

  private toggle(index: number) {
    if (index < 0) return;
    this.uiView!.listBag.selectedIndex = -1;
    this.isDevouring = false;
    const id = this.candidates[index]!.data.onlyId!;
    if (!this.chosen.delete(id)) this.chosen.add(id);
    this.draw();
  }

  /** Selects fates for the next level with the same filters. */
  refreshRadio() {
    this.chooseAgain();
    this.refresh();
  }
  private chooseAgain() {
    this.chosen.clear();
    this.findCandidates();
    if (this.target) for (const choice of this.choices) this.choose(choice);
  }

  // ---- drawing ----------------------------------------------------------------------------------

  refresh() {
    if (!this.isOpen) return;
    if (this.isDevouring) this.chooseAgain();
    if (this.target) this.Draw();
    else this.TurnOff();
  }

  private findCandidates() {
    this.candidates = [...GlobalRef.s_MingGe.Bag.values()]
      .filter(({ onlyId }) => onlyId !== this.m_Data!.id)
      .map(entryOf)
      .sort(byValue);
    const there = new Set(this.candidates.map(({ data }) => data.onlyId));
    for (const id of this.chosen) if (!there.has(id)) this.chosen.delete(id);
  }

  override Draw() {
    this.findCandidates();
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const next = this.drawGrowth();
    lay.labChosen.text = `已选${this.chosen.size}个`;
    lay.listBag.array = this.candidates.map((one) => ({
      ...cellOf(one),
      chosen: { visible: this.chosen.has(one.data.onlyId!) },
    }));
    for (const [choice, button] of this.radios.entries()) {
      button.getChildByName('on')!.visible = this.choices.has(choice);
    }
    lay.btnDevour.label = LT(this.isDue ? BREAK_THROUGH : DEVOUR);
    lay.btnDevour.disabled = !next || (!this.chosen.size && !this.isDue);
  }

  /**
   * Draws the fate now and with the selected experience. Returns the row of its next level, if
   * there is one.
   */
  private drawGrowth() {
    const lay = this.uiView!;
    const fate = this.target!;
    const entry = entryOf(fate);
    const gain = this.chosenExperience;
    const next = fateRow(fate.baseId, fate.level + 1);
    const reached = Math.max(grownLevel({ ...fate, expVal: fate.expVal + gain }), fate.level);
    const shown = fateRow(fate.baseId, Math.max(reached, fate.level + 1));
    lay.boxFate.dataSource = cellOf(entry);
    lay.labLev.text = StrUtils.ToLev(fate.level);
    lay.labLev2.text = next ? StrUtils.ToLev(shown!.level) : '';
    lay.imgArrow1.visible = !!next;
    lay.labVal.text = next
      ? `${fate.expVal}${gain ? `+${gain}` : ''}/${next.upExp}`
      : LT(FULLY_GROWN);
    lay.bar.value = next ? Math.min(1, (fate.expVal + gain) / next.upExp) : 1;
    lay.listAttr2.array = (entry.tpl?.attr ?? []).map(({ first: type, second }) => {
      const nextValue = shown?.attr.find(({ first }) => first === type)?.second;
      return {
        name: AttrKind.GetAttrName(type),
        now: AttrKind.GetAttrShowStr(type, second),
        arrow: { visible: !!next },
        next: next ? AttrKind.GetAttrShowStr(type, nextValue!) : '',
      };
    });
    return next;
  }

  /** Whether the fate has all the experience it needs, and now requires a breakthrough. */
  private get isDue(): boolean {
    return !this.chosen.size && !!dueBreakthrough(this.target!);
  }

  private get radios(): Node[] {
    const { radio0, radio1, radio2, radio3, radio4, radio5 } = this.uiView!;
    return [radio0, radio1, radio2, radio3, radio4, radio5];
  }

  protected override taps(): Taps<'yunshitunshi'> {
    return {
      btnDevour: this.devour,
      radio0: () => this.switchChoice(0),
      radio1: () => this.switchChoice(1),
      radio2: () => this.switchChoice(2),
      radio3: () => this.switchChoice(3),
      radio4: () => this.switchChoice(4),
      radio5: () => this.switchChoice(5),
    };
  }
  private devour() {
    const { id: tItem64Id, hero: cardonlyid } = this.m_Data!;
    if (this.isDue) {
      const entry = entryOf(this.target!);
      this.TurnOff();
      return MgrFateUpGrade.getMe().openByOid(entry, cardonlyid);
    }
    this.isDevouring = true;
    untilAnswered(this.uiView!.btnDevour, this, this.draw);
    this.send2svr('3.72', { tItem64Id, fItem64Ids: [...this.chosen], cardonlyid });
  }
  private switchChoice(choice: number) {
    this.isDevouring = false;
    if (this.choices.delete(choice)) this.drop(choice);
    else {
      this.choices.add(choice);
      this.choose(choice);
    }
    this.draw();
  }
}
