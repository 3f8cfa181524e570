/** Lists attributes in a popup: `AttrDetailtip.getMe().showMe(attrs)`. */

import { handler } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { LT } from '#utils/StrUtils';
import { type Cell, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

interface Shown {
  attrs: readonly Attr[];
  kind: number;
}

/** Title and subtitle by kind: heroes, prestige, levels, inscriptions. */
const titles = [
  [201127, 201129],
  [201128, 201130],
  [201127, 201154],
  [201198, 201199],
] as const;

const ROW_HEIGHT = 36;
const MIN_HEIGHT = 390;
/** Space below the rows in px. Lists with more than `MAX_ROWS` rows scroll. */
const MARGIN = 25;
const MAX_ROWS = 18;

export class AttrDetailtip extends TipsCmn<Views['shuxing3'], Shown> {
  constructor() {
    super(view('shuxing3'));
  }

  showMe(attrs: readonly Attr[], kind = 0) {
    this.open({ attrs, kind });
  }

  override InitLay() {
    const { listAttr, imgAttrList } = this.uiView!;
    listAttr.renderHandler = handler(this, this.stripe);
    BindLSTip(listAttr, imgAttrList);
  }

  override Draw() {
    const lay = this.uiView!;
    const { attrs, kind } = this.m_Data!;
    const [title, subtitle] = titles[kind] ?? titles[1];
    lay.labtitle.text = LT(title);
    lay.labtype.text = LT(subtitle);
    lay.title.visible = !attrs.length;
    const { listAttr, Bg } = lay;
    const rows = Math.min(attrs.length, MAX_ROWS) * (ROW_HEIGHT + listAttr.spaceY);
    listAttr.height = rows;
    lay.height = Bg.height = Math.max(MIN_HEIGHT, listAttr.y + rows + MARGIN);
    listAttr.array = [...attrs];
  }

  /** Every other row has a background. */
  private stripe(cell: Cell<'shuxing3', 'listAttr'>, index: number) {
    cell.getChildByName('imgBg').visible = index % 2 === 0;
  }
}
