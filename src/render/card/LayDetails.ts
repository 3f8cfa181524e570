/** Lists the attributes of a hero, for heroes that the player doesn't own. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT } from '#utils/StrUtils';
import { type Cell, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

const TITLE = 201127;
const VALUE_X = 340;
const ROW_HEIGHT = 34;
/**
 * Numbers of rows up to which the panel keeps its minimum height, and up to which it grows. Beyond
 * that, the list scrolls.
 */
const MIN_HEIGHT_ROWS = 4;
const MAX_HEIGHT_ROWS = 9;
const MIN_HEIGHT = 320;
const BASE_HEIGHT = 400;
const MAX_HEIGHT = 460;
/** With few rows, the gaps grow up to this many px. */
const MAX_GAP = 16;
/** Space below the list in px. */
const BOTTOM_MARGIN = 25;
/** Types without meaning outside of fights. */
const HIDDEN_TYPES = [55, 64];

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
    listAttr.height = height - listAttr.y - BOTTOM_MARGIN;
    listAttr.spaceY = Math.max(
      0,
      Math.min(MAX_GAP, Math.floor(listAttr.height / attrs.length) - ROW_HEIGHT - 2),
    );
    listAttr.array = attrs;
    listAttr.scrollTo(0);
  }

  /** Every other row has a background. */
  private drawRow(row: Cell<'shuxing3', 'listAttr'>, index: number) {
    row.getChildByName('imgBg').visible = index % 2 === 0;
    row.getChildByName('labAttr').x = VALUE_X;
  }
}

function heightFor(rows: number): number {
  if (rows <= MIN_HEIGHT_ROWS) return MIN_HEIGHT;
  return rows > MAX_HEIGHT_ROWS ? MAX_HEIGHT : BASE_HEIGHT + ROW_HEIGHT * (rows - MIN_HEIGHT_ROWS);
}

/** Sums the attributes by type, in order of appearance. */
function attrsOf({ AttrFull }: EntityCard): Attr[] {
  const sums = new Map<number, Attr>();
  for (const { type, value } of AttrFull) {
    if (HIDDEN_TYPES.includes(type)) continue;
    sums.set(type, { type, value: value + (sums.get(type)?.value ?? 0) });
  }
  return AttrKind.GetRoundAttrNotSort([...sums.values()]);
}
