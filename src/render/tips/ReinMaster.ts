/** Bonus for strengthening all equipment of a hero. */

import { handler, type Label, type Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { CmnTable } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from './TipsCmn';

/** Equipment slots that count. */
const PARTS = [0, 1, 2, 3];

/** Type of the row with the master level. */
const LEVEL = -1;
/**
 * Text id passed to LT for the name of the level row. Attribute rows take their name from AttrKind
 * instead.
 */
const LEVEL_NAME = 101924;

/** Position of the name, with and without a next value. */
const BESIDE = 153;
const MIDDLE = 306;

/**
 * Height of one row. With REST for everything around the list, three rows give a list of 144 and a
 * popup of 394.
 */
const ROW = 48;
const REST = 250;

interface MasterRow {
  type: number;
  value: number;
  /**
   * Undefined if there is no next step. A 0 is a real value and still displayed.
   */
  nextValue?: number | undefined;
}

export class ReinMaster extends TipsCmn<Views['qianghuadashi'], EntityCard> {
  constructor() {
    super(view('qianghuadashi'));
  }

  override InitLay() {
    this.uiView!.listAttr.renderHandler = handler(this, this.onRenderAttr);
  }

  override Draw() {
    const lay = this.uiView!;
    // An empty slot counts as level 0, so a single missing piece holds the whole hero at 0.
    const levels = PARTS.map((part) => CardUtils.getEquip(this.m_Data!.OId, part)?.swlev ?? 0);
    const steps = CmnTable.GetLBList('qianghuadashi_cp');
    // The weakest piece decides. Both searches rely on steps sorted by ascending needLev. If steps
    // need 10, 20 and 30, levels 12, 10, 15 and 11 have a minimum of 10: the first step is reached
    // and the second is next. Below the first step `reached` is undefined, and from the last one
    // on `next` is.
    const reached = steps.findLast(({ needLev }) => needLev <= Math.min(...levels));
    const next = steps.find(({ needLev }) => needLev > Math.min(...levels));
    const rows = rowsOf(reached, next);
    lay.listAttr.array = rows;
    lay.listAttr.height = rows.length * ROW;
    lay.height = rows.length * ROW + REST;
    lay.htmlNeed.innerHTML = next ? needText(next.needLev, levels) : LT(100528);
  }

  onRenderAttr(cell: Node, index: number) {
    // Reads the row back from the list, so Draw has to assign the array that rowsOf built.
    const { type, value, nextValue } = this.uiView!.listAttr.array[index] as MasterRow;
    const [name, shown, next] = ['type', 'value', 'nextValue'].map(
      (part) => cell.getChildByName<Label>(part)!,
    );
    const isLevel = type === LEVEL;
    const write = (amount: number) =>
      isLevel ? StrUtils.ToLev(amount) : AttrKind.GetAttrShowStr(type, amount);
    name.text = isLevel ? LT(LEVEL_NAME) : `${AttrKind.GetAttrName(type)}：`;
    shown.text = write(value);
    for (const label of [name, shown, next]) label.fontSize = isLevel ? 26 : 22;
    // The level row keeps the colours of its labels.
    if (!isLevel) name.color = shown.color = CommonColor.CC_LabHui;

    // Compared with undefined, since a next value of 0 must still show the arrow.
    const hasNext = nextValue !== undefined;
    cell.getChildByName('jianTou')!.visible = next.visible = hasNext;
    if (hasNext) next.text = write(nextValue);
    name.x = hasNext ? BESIDE : MIDDLE;
    shown.x = name.x + 5;
  }
}

type Step = ReturnType<typeof CmnTable.GetLBList<'qianghuadashi_cp'>>[number];

/** Rows with master level and attributes, for the current and the next step. */
function rowsOf(reached: Step | undefined, next: Step | undefined): MasterRow[] {
  const now = AttrKind.GetAttrStrToObj(reached?.attr ?? '');
  const then = AttrKind.GetAttrStrToObj(next?.attr ?? '');
  // The union of both steps gives a row to an attribute that the next step introduces. Object.keys
  // returns strings, hence the conversion back to numbers.
  const types = Object.keys({ ...now, ...then }).map(Number);
  return [
    { type: LEVEL, value: reached?.lev ?? 0, nextValue: next?.lev },
    ...types.map((type) => ({ type, value: now[type] ?? 0, nextValue: next && (then[type] ?? 0) })),
  ];
}

/** How many pieces have reached the next step. */
function needText(level: number, levels: readonly number[]): string {
  // For a next step at 20, levels 20, 25, 18 and 20 give "3/4" in red. The count turns green at
  // 4/4.
  const ready = levels.filter((one) => one >= level).length;
  const count = cStr(`${ready}/${PARTS.length}`, ready < PARTS.length ? '#cb192b' : '#29794f', 22);
  return `${cStr(`全部装备强化至+${level}：`, '#5c3b38', 22)}${count}`;
}
