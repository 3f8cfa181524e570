/** The attributes of a hero who is only looked at. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT } from '#utils/StrUtils';
import { type Cell, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

const TITLE = 201127;
const VALUE_X = 340;
const ROW = 34;
/** Up to here the panel keeps its size, and up to here it grows; then the list is scrolled. */
const FEW = 4;
const MANY = 9;
const SMALL = 320;
const GROWS_FROM = 400;
const SCROLLED = 460;
/** A few rows spread over the panel. */
const WIDEST_GAP = 16;
/** Of the panel below the list. */
const FOOT = 25;
/** Kinds that say nothing about a hero who doesn't fight. */
const LEFT_OUT = [55, 64];

export class LayDetails extends TipsCmn<Views['shuxing3'], EntityCard> {
  constructor() {
    super(view('shuxing3'));
  }

  override InitLay() {
    const { listAttr, imgAttrList, labtitle } = this.uiView!;
    labtitle.text = LT(TITLE);
    listAttr.renderHandler = handler(this, this.drawRow);
    BindLSTip(listAttr, imgAttrList);
  }

  override Draw() {
    const attrs = attrsOf(this.m_Data!);
    const { title, listAttr, Bg } = this.uiView!;
    const height = heightFor(attrs.length);
    title.visible = !attrs.length;
    this.uiView!.height = Bg.height = height;
    listAttr.height = height - listAttr.y - FOOT;
    listAttr.spaceY = Math.max(
      0,
      Math.min(WIDEST_GAP, Math.floor(listAttr.height / attrs.length) - ROW - 2),
    );
    listAttr.array = attrs;
    listAttr.scrollTo(0);
  }

  /** Every other row has a ground. */
  private drawRow(row: Cell<'shuxing3', 'listAttr'>, index: number) {
    row.getChildByName('imgBg').visible = index % 2 === 0;
    row.getChildByName('labAttr').x = VALUE_X;
  }
}

function heightFor(rows: number): number {
  if (rows <= FEW) return SMALL;
  return rows > MANY ? SCROLLED : GROWS_FROM + ROW * (rows - FEW);
}

/** Each kind once, in the order in which they come. */
function attrsOf({ AttrFull }: EntityCard): Attr[] {
  const sums = new Map<number, Attr>();
  for (const { type, value } of AttrFull) {
    if (LEFT_OUT.includes(type)) continue;
    sums.set(type, { type, value: value + (sums.get(type)?.value ?? 0) });
  }
  return AttrKind.GetRoundAttrNotSort([...sums.values()]);
}
