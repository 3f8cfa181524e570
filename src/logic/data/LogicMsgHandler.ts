/**
 * Updates the player's record from server messages before any feature receives them, as all
 * features read it.
 */

import { create } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { LoginDefine } from '#enmu/startor/LoginDefine';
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
import { Entries } from './Entries';
import { GlobalData } from './GlobalData';
import { LogicMgr } from './LogicMgr';
import { RaisedPieces } from './RaisedPieces';
import { sendStatistics } from './statistics';

/** Parts of the record with their own subscriptions. */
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
  privileges,
  purchases,
  races,
  recharge,
  standings,
  wornEquipment,
  new RaisedPieces(() => LogicMsgHandler.logicmgr),
].map((part: Listener) => new NoticeDispatcher(part, part.takes?.(), part.results?.()));

/**
 * Subscribes to the messages of the record and hands each one to the parts and then to its own
 * handlers. It keeps no player data itself: most handlers pass the message on to the one
 * `LogicMgr`, which `begin` creates.
 */
export class LogicMsgHandler extends CmnModuleLeader {
  /**
   * Static, so that code without this instance can reach it, such as the function given to
   * `RaisedPieces`. Undefined until `Spe_MainLoaded`.
   */
  private static m_Proxy: LogicMgr | undefined;

  private readonly dispatcher = new NoticeDispatcher(this, this.takes());

  static get logicmgr() {
    return LogicMsgHandler.m_Proxy;
  }
  /**
   * Handlers call this with `?.`, so a message that comes before `begin` is dropped, not kept for
   * later.
   */
  private get record() {
    return LogicMsgHandler.m_Proxy;
  }

  override GetLNoticeList() {
    // A notice missing from this list would not be asked for, so the names of the parts have to be
    // included.
    return [...this.dispatcher.names, ...parts.flatMap(({ names }) => names)];
  }

  override Exec(notice: AnyNotice) {
    // The parts come first, so where both take a message, the handlers below already find the
    // part's new state.
    for (const part of parts) part.take(notice);
    this.dispatcher.take(notice);
  }

  /**
   * Runs while the instance is being constructed, before a `LogicMgr` exists. The arrow functions
   * therefore read `record` at each call instead of capturing it here.
   */
  private takes(): Takes {
    return {
      Spe_MainLoaded: this.begin,
      SpeAnalyze: (event) => sendStatistics(event, this.record?.fps),
      '1.5': this.loginAccepted,
      '2.2': (change) => this.record?.ResCoinChange(change),
      '2.3': this.paid,
      '2.12': (base) => this.record?.SyncBaseInfo(base),
      '2.13': (server) => this.record?.OnSvrSync(server),
      '2.15': (looks) => this.record?.OnSvrFeature(looks),
      '2.22': ({ viplevel }) => this.record?.OnVipChange({ dwVipLevel: viplevel }),
      '2.27': (settings) => this.record?.OnSettings(settings),
      '2.46': ({ thepoint }) => this.record?.setWheelPoints(thepoint),
      '2.47': this.loginComplete,
      '28.29': () => this.record?.dayBegins(),
      '2.60': (scores) => this.record?.OnLineUpScores(scores),
      '3.1': (item) => this.record?.OnItemDel(item),
      '3.2': (item) => this.record?.ItemUpdate(item),
      '3.3': (bag) => this.record?.OnInitBag(bag),
      '7.1': (sent) => lineUps.sync(sent),
      '7.16': (info) => {
        // Needs no `LogicMgr`, so unlike the amounts and items it is stored even before `begin`.
        campaign.info = info;
      },
      '13.40': (amounts) => this.record?.ResChange(amounts),
      '28.34': ({ infos }) => GlobalData.UpdateStarDic(infos),
    };
  }

  /** Whether all data of the login has been received. */
  private isLoginComplete = false;

  private loginAccepted() {
    this.isLoginComplete = false;
    // Clears amounts and bags only if `s_LoginOnlyID` differs from the previous owner; after a
    // reconnect of the same player they stay.
    this.record?.reset();
    Entries.beginLogin(LoginDefine.s_LoginOnlyID);
  }
  private begin() {
    // A repeated `Spe_MainLoaded` keeps the existing instance, and with it the record that it
    // holds.
    LogicMsgHandler.m_Proxy ??= create(LogicMgr, this, this.context);
  }
  private paid(level: Messages['2.3']) {
    this.record?.OnVipChange(level);
    // During the login this is called at the end instead.
    if (this.isLoginComplete) this.record?.getCaiZuan();
  }
  /** Reports to the server that the client is ready. */
  private loginComplete() {
    this.isLoginComplete = true;
    GlobalRef.send2svr('2.5');
    // Sends nothing unless "2.12" has already set `Only64ID`. With "1.5", "2.3", "2.47" in this
    // order, the balance is requested once, here; a later "2.3" requests it again.
    this.record?.getCaiZuan();
  }

  /** Forwards a command from a screen to the record. */
  ExUICmd<Name extends 'SpeItmUse'>(command: Name, body: LocalEvents[Name]) {
    // The bag doesn't change here: `OnUICmd` only sends the item's id to the server.
    LogicMsgHandler.m_Proxy?.OnUICmd(command, body);
  }
}
