/** The player's own towns with their defenders, yields and unclaimed goods. */

import { handler, mainTimer } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { TownAsk } from '#logic/entity/territories';
import type {
  pbSFFightRet,
  pbSFMyCitys,
  pbSFSingleCity,
  pbSingleSFCityWithDisplay,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipBox } from '../msgBox/TipBox';
import { withGone } from '../runtime/goneRows';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';
import { clockOf, ENTRY, guardsOf, heapOf, townWith, yieldsOf } from './towns';

const [POWER, GIVE_UP] = [200801, 200802];
/** Goods set the dot after this many seconds. */
const MIN_AGE_S = 7200;
/**
 * With more yields than this, the background of their list is hidden.
 */
const MAX_YIELDS = 5;

/**
 * The towns come as a whole with 31.222 and are then corrected one by one by 31.220 and 31.217.
 * Draw() turns them into rows, and a loop renews the clocks each second while the window is open.
 */
export class MyJieDouPanel extends TipsCmn<Views['xunBao/xunbao4']> {
  data: pbSFMyCitys | undefined;
  /** The rows of the list. */
  private towns: readonly (pbSFSingleCity & { isGone: boolean })[] = [];
  /** Whether the player has opened the window; the dot isn't set any more then. */
  HasOpen = false;

  constructor() {
    super(view('xunBao/xunbao4'));
  }
  protected override takes(): Takes {
    return { '31.222': this.came, '31.220': this.changed, '31.217': this.attacked };
  }

  private came(towns: pbSFMyCitys) {
    this.data = towns;
    // The age is that of the occupation, not of the goods. A town taken 7200 seconds ago with
    // something unclaimed counts; one taken 7199 seconds ago doesn't, nor does an older one with
    // nothing to claim.
    const isWaiting = towns.cityinfo.some(
      ({ occtime, ungot }) => serverSeconds() - occtime >= MIN_AGE_S && ungot.length > 0,
    );
    for (const dot of [RedEm.RedEm_DOMAIN_RWD_3, ENTRY]) {
      // Once HasOpen is true, the next list turns both dots off, even if goods are still waiting.
      RedDotBinder.STip(this, dot, isWaiting && !this.HasOpen);
    }
    this.redraw();
  }
  private changed({ cityinfo: [city] }: pbSingleSFCityWithDisplay) {
    if (!city || !this.data) return;
    const { cityinfo } = this.data;
    // The new state takes the old one's place, so the order stays. A town without an owner is
    // dropped, and one that isn't in the list is not added here.
    this.data.cityinfo = cityinfo.flatMap((one) => {
      if (one.city !== city.city) return [one];
      return city.playeroid ? [city] : [];
    });
    this.redraw();
  }

  /** A town that the player has won joins the others. */
  private attacked({ city }: pbSFFightRet) {
    // Before the first list there is nothing to add to; that list will bring all towns anyway.
    if (!this.data || city?.playeroid !== LoginDefine.s_LoginOnlyID) return;
    // An older entry of the same town is removed first, so that it can't appear twice. The town
    // goes to the end.
    this.data.cityinfo = [...this.data.cityinfo.filter((one) => one.city !== city.city), city];
  }

  showMe() {
    this.TurnOn();
  }
  override InitLay() {
    this.HasOpen = true;
    BindLSTip(this.uiView!.listJieDou, this.uiView!.imgTipDown);
  }
  override Opened() {
    // The answer redraws the window through came(); until then the stored towns are displayed.
    this.send2svr('31.214', { querytype: TownAsk.ownTowns });
    super.Opened();
    mainTimer.loop(SECOND, this, this.drawClocks);
  }
  override Closed() {
    // The loop must end with the window, otherwise it would go on writing to its labels. The
    // caller and method are the same pair as in Opened().
    mainTimer.clear(this, this.drawClocks);
  }
  private redraw() {
    if (this.isOpen) this.Draw();
  }

  override Draw() {
    // Before the first answer both are empty, and the list has no rows.
    const { cityinfo = [], displayinfo = [] } = this.data ?? {};
    const [self] = displayinfo;
    const { listJieDou } = this.uiView!;
    // Towns that have left the data since the last drawing keep a row marked isGone, so the list
    // doesn't jump under the player's finger. The result is stored because drawClocks() finds
    // cells by the same index.
    this.towns = withGone(listJieDou, cityinfo, ({ city }) => city);
    listJieDou.array = this.towns.map((city) => {
      const town = townWith(city.city, city);
      // The power is that of the line-up defending this town; an unknown one counts as 0.
      const power = self?.simpleinfo?.fightscore[city.defformation] ?? 0;
      const heap = heapOf(city.ungot);
      const yields = yieldsOf(town.row);
      // A lost town shows neither power, cards nor buttons, and a fixed text replaces its clock.
      // With nothing to claim, the button of an own town remains visible but disabled.
      return {
        cityName: `【${town.row.name}】`,
        cp: city.isGone ? '' : LT(POWER) + StrUtils.ToPower(power),
        time: city.isGone ? '已经离开' : clockOf(town),
        listCard: { array: city.isGone ? [] : guardsOf(town, self) },
        listbg: { visible: yields.length <= MAX_YIELDS },
        listRwd: { array: yields },
        listItem: { array: heap },
        empty: { visible: !heap.length },
        btnRwd: {
          visible: !city.isGone,
          disabled: !heap.length,
          clickHandler: handler(this, this.collect, [city]),
        },
        btnCancel: {
          visible: !city.isGone,
          clickHandler: handler(this, this.askToLeave, [city]),
        },
      };
    });
    fitRows(this.uiView!, listJieDou, { minRows: 1 });
  }
  private drawClocks() {
    const { listJieDou } = this.uiView!;
    for (const [at, city] of this.towns.entries()) {
      // A row may have no cell at the moment, so the label is optional.
      const label = listJieDou.getCell(at)?.getChildByName('time');
      // Only the text is replaced, as a complete Draw() each second would rebuild all rows. Lost
      // towns keep their fixed text.
      if (label && !city.isGone) Object.assign(label, { text: clockOf(townWith(city.city, city)) });
    }
  }

  private collect({ area: parm1, city: parm2 }: pbSFSingleCity) {
    this.send2svr('31.214', { querytype: TownAsk.collect, parm1, parm2 });
  }
  private askToLeave(city: pbSFSingleCity) {
    // Giving up needs a confirmation, so leave() runs only from the box's handler.
    TipBox.STip(LT(GIVE_UP), handler(this, this.leave, [city]));
  }
  private leave({ area: parm1, city: parm2 }: pbSFSingleCity) {
    this.send2svr('31.214', { querytype: TownAsk.giveUp, parm1, parm2 });
  }
}
