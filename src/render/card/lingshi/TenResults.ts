/**
 * Results of refining or identifying ten times. The server stores them until the player has chosen.
 */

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

export class TenResults {
  /**
   * Replaced as a whole by each sync, so results missing from the latest message are no longer
   * pending.
   */
  private pending: Partial<pbTenLsUnSaveDataSync> = {};

  constructor(private readonly pool: MgrLingShiOp) {}

  takes(): Takes {
    return { '3.202': this.sync };
  }

  /** Shows new results immediately if the player is still on the page that requested them. */
  private sync(pending: pbTenLsUnSaveDataSync) {
    // Stored before the checks below. Results that arrive while the window is closed or shows
    // something else can then still be opened through `leadToRefined` or `leadToIdentified`.
    this.pending = pending;
    const { xllsItem, jdlsItem } = pending;
    if (!this.pool.isOpen) return;
    if (this.pool.tab === Tab.refine && this.isOpenOne(xllsItem)) this.chooseRefined(true);
    if (this.pool.tab === Tab.identify && this.isOpenOne(jdlsItem)) this.chooseIdentified();
  }

  /** Whether the ornament has pending results. */
  waitFor(ornament: number): boolean {
    // Looks only at the ornaments' ids, not at whether the result lists have entries, unlike the
    // `leadTo` methods.
    const { xllsItem, jdlsItem } = this.pending;
    return [xllsItem, jdlsItem].some((one) => one?.onlyid === ornament);
  }

  /** Updates the ornament to which pending results belong. */
  changed(ornament: pbLSEquip) {
    const { xllsItem, jdlsItem } = this.pending;
    // Without this, the choice would open with the ornament as it was when the results arrived.
    // Both entries are checked, because one ornament can be in both.
    if (xllsItem?.onlyid === ornament.onlyid) this.pending.xllsItem = ornament;
    if (jdlsItem?.onlyid === ornament.onlyid) this.pending.jdlsItem = ornament;
  }

  /** Opens pending results of an earlier request. Returns false if there are none. */
  leadToRefined(): boolean {
    const { xllsItem, tenunsavexl = [] } = this.pending;
    // An ornament without results counts as nothing pending, so an empty window is never opened
    // from here.
    if (!xllsItem || !tenunsavexl.length) return false;
    if (this.isOpenOne(xllsItem)) {
      TipMsg.message('请先针对上次十连洗炼结果进行操作');
      this.chooseRefined();
    } else ask(OTHERS_REFINED, () => this.chooseRefined());
    return true;
  }
  leadToIdentified(): boolean {
    const { jdlsItem, tenunsavejd = [] } = this.pending;
    if (!jdlsItem || !tenunsavejd.length) return false;
    if (this.isOpenOne(jdlsItem)) this.chooseIdentified();
    else ask(OTHERS_IDENTIFIED, () => this.chooseIdentified());
    return true;
  }

  private isOpenOne(ornament: pbLSEquip | null | undefined): boolean {
    // The first check matters when nothing is pending and the pool has no ornament: both ids would
    // be undefined and compare as equal.
    return !!ornament && ornament.onlyid === this.pool.ornament?.onlyid;
  }
  private chooseRefined(isNew = false) {
    // Reads `pending` when the window opens, not when the question was asked, so a sync in between
    // is taken into account.
    const { xllsItem: ornament, xllscardid: hero = 0, tenunsavexl: results = [] } = this.pending;
    LayLingshiXL.getMe().OpenLay({ ornament: ornament!, hero, results }, isNew);
  }
  private chooseIdentified() {
    const { jdlsItem: ornament, jdlscardid: hero = 0, tenunsavejd: results = [] } = this.pending;
    LayLingshiJD.getMe().OpenLay({ ornament: ornament!, hero, results });
  }
}

function ask(question: number, agreed: () => void) {
  CostMessageBox.getMe().open({ desc: LT(question), fun: handler(null, agreed) });
}
