/**
 * Log of draws, the player's own after those of others: `TipsLotteRec.getMe().open({ self, srv })`,
 * with entries `{ name, itemid }`. Call `open` again to update it.
 */

import { handler } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnTable } from '#logic/tables/CmnTable';
import { chinaDate } from '#utils/chinaDate';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';

const GOT = 100983;
const DAY = 101323;
const BELOW_TABS = 152;
const INK = '#5c3b38';

interface Draw {
  name: string;
  itemid: number;
  itemcount?: number;
  /** Time in seconds, if the date should be shown. */
  time?: number;
}
interface Log {
  self: readonly Draw[];
  /** Draws of all players, if there is such a list. */
  srv?: readonly Draw[];
  /** Placeholder for an empty list. */
  none?: string;
}

export class TipsLotteRec extends TipsCmn<Views['drawLog'], Log> {
  constructor() {
    super(view('drawLog'));
  }

  override InitLay() {
    const { tabLog, listLog, imgArrow } = this.uiView!;
    tabLog.selectHandler = handler(this, this.drawList);
    BindLSTip(listLog, imgArrow);
  }
  override Opened() {
    super.Opened();
    // Only now, as the log may grow while it is open.
    const { self, srv = [] } = this.m_Data!;
    const count = self.length + srv.length;
    fitRows(this.uiView!, this.uiView!.listLog, { count, minRows: 4 });
  }
  override Draw() {
    const { tabLog, boxTabs, listLog, labNone } = this.uiView!;
    labNone.text = this.m_Data!.none ?? '还没有记录，先试一次吧';
    boxTabs.visible = !!this.m_Data!.srv;
    listLog.top = boxTabs.visible ? BELOW_TABS : boxTabs.y;
    if (tabLog.selectedIndex < 0) tabLog.selectedIndex = 0;
    else this.drawList();
  }
  override Closed() {
    this.uiView!.tabLog.selectedIndex = -1;
  }

  private drawList() {
    const { tabLog, listLog } = this.uiView!;
    const { self, srv = [] } = this.m_Data!;
    const own = playerName(LoginDefine.s_LoginRoleStr);
    const others = srv.filter(({ name }) => playerName(name) !== own);
    const shown = tabLog.selectedIndex > 0 ? [...others, ...self] : self;
    listLog.array = shown.map((one) => ({ text: told(one) }));
  }
}

function told({ name, itemid, itemcount = 1, time }: Draw): string {
  const item = CmnTable.GetItemLB(itemid);
  const colour = QualityDefine.GetColorByQua(item?.quality ?? 0);
  const count = itemcount > 1 ? ` x${itemcount}` : '';
  const day = time ? `${chinaDate(LT(DAY), time * 1000)} ` : '';
  return (
    cStr(day + playerName(name), INK) +
    cStr(` ${LT(GOT)} `, INK) +
    cStr((item?.name ?? '') + count, colour)
  );
}
