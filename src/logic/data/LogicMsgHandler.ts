/** Takes what the server tells of the player, before any feature does: they all read the record. */

import { create } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice, Takes } from '#frame/Notice';
import { type Listener, NoticeDispatcher } from '#frame/NoticeDispatcher';
import type { Messages } from '#netData';
import { GlobalRef } from '../cmn/GlobalRef';
import { achievementBook } from '../entity/achievementBook';
import { activities } from '../entity/activities';
import { campaign } from '../entity/Campaign';
import { changingShops } from '../entity/changingShops';
import { cubeBag } from '../entity/cubeBag';
import { dailyCards } from '../entity/dailyCards';
import { EntityLeadroleMgr } from '../entity/EntityLeadroleMgr';
import { help } from '../entity/help';
import { inscriptionPages } from '../entity/inscriptionPages';
import { lineUps } from '../entity/LineUps';
import { packs } from '../entity/packs';
import { passes } from '../entity/passes';
import { privileges } from '../entity/privileges';
import { purchases } from '../entity/purchases';
import { races } from '../entity/races';
import { recharge } from '../entity/recharge';
import { standings } from '../entity/standings';
import { wornEquipment } from '../entity/wornEquipment';
import { GlobalData } from './GlobalData';
import { LogicMgr } from './LogicMgr';
import { sendStatistics } from './statistics';

/** Parts of the record that say themselves what they take. */
const parts = [
  achievementBook,
  activities,
  changingShops,
  cubeBag,
  dailyCards,
  EntityLeadroleMgr.getMe(),
  help,
  inscriptionPages,
  packs,
  passes,
  purchases,
  races,
  recharge,
  standings,
  wornEquipment,
].map((part: Listener) => new NoticeDispatcher(part, part.takes?.(), part.results?.()));

export class LogicMsgHandler extends CmnModuleLeader {
  private static m_Proxy: LogicMgr | undefined;

  private readonly dispatcher = new NoticeDispatcher(this, this.takes());

  static get logicmgr() {
    return LogicMsgHandler.m_Proxy;
  }
  private get record() {
    return LogicMsgHandler.m_Proxy;
  }

  override GetLNoticeList() {
    return [...this.dispatcher.names, ...parts.flatMap(({ names }) => names)];
  }

  override Exec(notice: AnyNotice) {
    for (const part of parts) part.take(notice);
    this.dispatcher.take(notice);
  }

  private takes(): Takes {
    return {
      Spe_MainLoaded: this.begin,
      SpeAnalyze: (event) => sendStatistics(event, this.record?.fps),
      '1.5': this.letIn,
      '2.2': (change) => this.record?.ResCoinChange(change),
      '2.3': this.paid,
      '2.12': (base) => this.record?.SyncBaseInfo(base),
      '2.13': (server) => this.record?.OnSvrSync(server),
      '2.15': (looks) => this.record?.OnSvrFeature(looks),
      '2.22': ({ viplevel }) => this.record?.OnVipChange({ dwVipLevel: viplevel }),
      '2.47': this.allTold,
      '2.60': (scores) => this.record?.OnLineUpScores(scores),
      '3.1': (item) => this.record?.OnItemDel(item),
      '3.2': (item) => this.record?.ItemUpdate(item),
      '3.3': (bag) => this.record?.OnInitBag(bag),
      '7.1': (sent) => lineUps.sync(sent),
      '7.16': (info) => {
        campaign.info = info;
      },
      '13.40': (amounts) => this.record?.ResChange(amounts),
      '28.34': ({ infos }) => GlobalData.UpdateStarDic(infos),
      '28.56': ({ infos }) => {
        privileges.held = infos;
      },
    };
  }

  /** Whether all that comes with the login has been told. */
  private isTold = false;

  private letIn() {
    this.isTold = false;
    this.record?.forget();
  }
  private begin() {
    LogicMsgHandler.m_Proxy ??= create(LogicMgr, this, this.context);
  }
  private paid(level: Messages['2.3']) {
    this.record?.OnVipChange(level);
    // The login tells of it, too, and asks when all is told.
    if (this.isTold) this.record?.getCaiZuan();
  }
  /** We are ready. */
  private allTold() {
    this.isTold = true;
    GlobalRef.send2svr('2.5');
    this.record?.getCaiZuan();
  }

  /** A request of a screen to the record. */
  ExUICmd<Name extends 'SpeItmUse'>(command: Name, body: LocalEvents[Name]) {
    LogicMsgHandler.m_Proxy?.OnUICmd(command, body);
  }
}
