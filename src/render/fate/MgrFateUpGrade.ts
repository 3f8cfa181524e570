/** Breaks a fate through to its next level, which costs goods. */

import { AttrKind } from '#enmu/AttrKind';
import type { Results, Takes } from '#frame/Notice';
import { fateRow } from '#logic/entity/fates';
import { IntPair } from '#logic/tables/IntPair';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { CostHtml } from '../runtime/runtime/CostHtml';
import { TipsCmn } from '../tips/TipsCmn';
import { cellOf, type FateEntry } from './entry';

const BREAKTHROUGH = 101426;

/** Height of the window without attributes, and of each attribute, in px. */
const BASE_HEIGHT = 428;
const ROW_HEIGHT = 66;

interface Shown {
  entry: FateEntry;
  /** Id of the hero that wears the fate, 0 for none. */
  hero: number;
}

export class MgrFateUpGrade extends TipsCmn<Views['yunshitupo'], Shown> {
  constructor() {
    super(view('yunshitupo'));
  }

  /**
   * The prices depend on what the player owns, so changes to goods and resources redraw the open
   * window.
   */
  protected override takes(): Takes {
    const draw = () => this.isOpen && this.Draw();
    return { itemCmdUpdateBagItem: draw, UIE_URes: draw };
  }
  /**
   * A `dwRet` of 0 means success and closes the window; with another value it stays open for
   * another try.
   */
  protected override results(): Results {
    return { '3.69': ({ dwRet }) => !dwRet && this.TurnOff() };
  }

  openLay(entry: FateEntry) {
    this.openByOid(entry, 0);
  }
  openByOid(entry: FateEntry, hero: number) {
    this.open({ entry, hero });
  }

  override Draw() {
    const lay = this.uiView!;
    const { entry } = this.m_Data!;
    const { baseId, level } = entry.data;
    // Callers must pass a fate that has a next level, because the attributes and prices below are
    // read from this row.
    const next = fateRow(baseId, level + 1)!;
    lay.labTitle.text = `${entry.item.name}·${LT(BREAKTHROUGH)}`;
    lay.boxFate.dataSource = cellOf(entry);
    lay.labLev.text = StrUtils.ToLev(level);
    lay.labLev2.text = StrUtils.ToLev(level + 1);
    // Values are paired by position, so both levels must list the same attributes in the same
    // order. Every other row gets a background, starting with the first.
    lay.listAttr.array = entry.tpl!.attr.map(({ first, second }, i) => ({
      name: AttrKind.GetAttrName(first),
      now: AttrKind.GetAttrShowStr(first, second),
      next: AttrKind.GetAttrShowStr(first, next.attr[i]!.second),
      ground: { visible: i % 2 === 0 },
    }));
    // Three attributes give 428 + 3 * 66 = 626 px.
    lay.height = BASE_HEIGHT + ROW_HEIGHT * lay.listAttr.array.length;
    drawPrice(lay.boxCost1, next.costItm);
    drawPrice(lay.boxCost2, next.costRes);
  }

  protected override taps(): Taps<'yunshitupo'> {
    return {
      btnUp: () => {
        const { entry, hero: cardonlyid } = this.m_Data!;
        // The same request as for devouring: the empty list of eaten fates makes it a
        // breakthrough.
        this.send2svr('3.72', { tItem64Id: entry.data.onlyId!, fItem64Ids: [], cardonlyid });
      },
    };
  }
}

function drawPrice(box: CostHtml, price: string) {
  // Only the first pair of a price is shown; if there is none, `showPrice` gets undefined for both
  // id and amount.
  const [pair] = IntPair.parseToArray(price);
  box.showPrice(pair?.first, pair?.second, '#151515', '#cb192b');
}
