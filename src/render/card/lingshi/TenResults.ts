/** The results of refining or identifying ten times, which wait at the server until the player has chosen. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import type { pbLSEquip, pbTenLsUnSaveDataSync } from '#netData';
import { LT } from '#utils/StrUtils';
import { CostMessageBox } from '../../msgBox/CostMessageBox';
import { TipMsg } from '../../tips/TipMsg';
import { LayLingshiJD } from './LayLingshiJD';
import { LayLingshiXL } from './LayLingshiXL';
import type { MgrLingShiOp } from './MgrLingShiOp';
import { Tab } from './OrnamentPage';

const OTHERS_REFINED = 200925;
const OTHERS_IDENTIFIED = 200926;
const CHOOSE_FIRST = 210412;

export class TenResults {
  private waiting: Partial<pbTenLsUnSaveDataSync> = {};

  constructor(private readonly pool: MgrLingShiOp) {}

  takes(): Takes {
    return { '3.202': this.sync };
  }

  /** They are shown at once, if the player looks at the page from which he asked for them. */
  private sync(waiting: pbTenLsUnSaveDataSync) {
    this.waiting = waiting;
    const { xllsItem, jdlsItem } = waiting;
    if (!this.pool.isOpen) return;
    if (this.pool.tab === Tab.refine && this.isOpenOne(xllsItem)) this.chooseRefined(true);
    if (this.pool.tab === Tab.identify && this.isOpenOne(jdlsItem)) this.chooseIdentified();
  }

  /** Whether the player still has to choose among results of this ornament. */
  waitFor(ornament: number): boolean {
    const { xllsItem, jdlsItem } = this.waiting;
    return [xllsItem, jdlsItem].some((one) => one?.onlyid === ornament);
  }

  /** One of the ornaments has changed. */
  changed(ornament: pbLSEquip) {
    const { xllsItem, jdlsItem } = this.waiting;
    if (xllsItem?.onlyid === ornament.onlyid) this.waiting.xllsItem = ornament;
    if (jdlsItem?.onlyid === ornament.onlyid) this.waiting.jdlsItem = ornament;
  }

  /** Leads to the results of the last time, if there are any; false when the player may go on. */
  leadToRefined(): boolean {
    const { xllsItem, tenunsavexl = [] } = this.waiting;
    if (!xllsItem || !tenunsavexl.length) return false;
    if (this.isOpenOne(xllsItem)) {
      TipMsg.messageLocal(CHOOSE_FIRST);
      this.chooseRefined();
    } else ask(OTHERS_REFINED, () => this.chooseRefined());
    return true;
  }
  leadToIdentified(): boolean {
    const { jdlsItem, tenunsavejd = [] } = this.waiting;
    if (!jdlsItem || !tenunsavejd.length) return false;
    if (this.isOpenOne(jdlsItem)) this.chooseIdentified();
    else ask(OTHERS_IDENTIFIED, () => this.chooseIdentified());
    return true;
  }

  private isOpenOne(ornament: pbLSEquip | null | undefined): boolean {
    return !!ornament && ornament.onlyid === this.pool.ornament?.onlyid;
  }
  private chooseRefined(isNew = false) {
    const { xllsItem: ornament, xllscardid: hero = 0, tenunsavexl: results = [] } = this.waiting;
    LayLingshiXL.getMe().OpenLay({ ornament: ornament!, hero, results }, isNew);
  }
  private chooseIdentified() {
    const { jdlsItem: ornament, jdlscardid: hero = 0, tenunsavejd: results = [] } = this.waiting;
    LayLingshiJD.getMe().OpenLay({ ornament: ornament!, hero, results });
  }
}

function ask(question: number, agreed: () => void) {
  CostMessageBox.getMe().open({ desc: LT(question), fun: handler(null, agreed) });
}
