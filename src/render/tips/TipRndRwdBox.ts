/** The best and the rare rewards of a chest. */

import type { List } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from './TipsCmn';

const COLUMNS = 4;
/**
 * Height of one row without the gap, which `fill` adds from the list's `spaceY`.
 */
const ROW = 148;

export class TipRndRwdBox extends TipsCmn<Views['boxtips1'], Row<'suijicontrol_cp'>> {
  constructor() {
    super(view('boxtips1'));
  }

  override InitLay() {
    const { pContent, imgArrow, ani1 } = this.uiView!;
    BindLSTip(pContent, imgArrow);
    ani1.play();
  }

  override Draw() {
    const { rwdGRreat, rwdRare } = this.m_Data!;
    const { box1, box2, listItem1, listItem2, pContent } = this.uiView!;
    // Each box ends about where its list ends, so both heights follow the number of rewards and
    // are set before the panel refreshes.
    box1.height = this.fill(listItem1, rwdGRreat) + 5;
    box2.height = this.fill(listItem2, rwdRare);
    pContent.refresh();
    pContent.scrollTo();
  }

  /** Fills a list and returns the position of its end. */
  private fill(list: List, rewards: string): number {
    list.array = thingsOf(rewards);
    const rows = Math.ceil(list.array.length / COLUMNS);
    // There is one gap fewer than rows, so one `spaceY` is taken off. Nine rewards need 3 rows,
    // and a `spaceY` of 10 gives 3 * 158 - 10 + 1 = 465.
    list.height = rows * (ROW + list.spaceY) - list.spaceY + 1;
    return list.y + list.height;
  }
}
