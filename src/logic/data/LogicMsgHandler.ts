/** Takes what the server tells of the player, before any feature does: they all read the record. */

import { create } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { Inbox, type Listener } from '#frame/Inbox';
import type { AnyNotice } from '#frame/Notice';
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
].map((part: Listener) => new Inbox(part, part.takes?.(), part.results?.()));

export class LogicMsgHandler extends CmnModuleLeader {
  private static m_Proxy: LogicMgr | undefined;

  static get logicmgr() {
    return LogicMsgHandler.m_Proxy;
  }

  override GetLNoticeList() {
    return [
      'Spe_MainLoaded',
      '3.1',
      '3.2',
      '2.2',
      '2.47',
      'SpeAnalyze',
      '1.5',
      '2.15',
      '3.3',
      '2.12',
      '2.3',
      '2.22',
      '2.13',
      '13.40',
      '28.34',
      '2.60',
      '7.1',
      '7.16',
      '28.56',
      ...parts.flatMap(({ names }) => names),
    ];
  }

  override Exec(notice: AnyNotice) {
    const record = LogicMsgHandler.m_Proxy;
    for (const part of parts) part.take(notice);
    switch (notice.name) {
      case 'Spe_MainLoaded':
        LogicMsgHandler.m_Proxy ??= create(LogicMgr, this, this.context);
        break;
      case '1.5':
        record?.forget();
        break;
      case '2.12':
        record?.SyncBaseInfo(notice.body);
        break;
      case '2.13':
        record?.OnSvrSync(notice.body);
        break;
      case '2.15':
        record?.OnSvrFeature(notice.body);
        break;
      case '2.2':
        record?.ResCoinChange(notice.body);
        break;
      case '2.3':
        record?.OnVipChange(notice.body);
        // He has paid for something.
        record?.getCaiZuan();
        break;
      case '2.22':
        record?.OnVipChange({ dwVipLevel: notice.body.viplevel });
        break;
      case '3.1':
        record?.OnItemDel(notice.body);
        break;
      case '3.2':
        record?.ItemUpdate(notice.body);
        break;
      case '3.3':
        record?.OnInitBag(notice.body);
        break;
      case '13.40':
        record?.ResChange(notice.body);
        break;
      case '7.1':
        lineUps.sync(notice.body);
        break;
      case '7.16':
        campaign.info = notice.body;
        break;
      case '28.56':
        privileges.held = notice.body.infos;
        break;
      case '2.60':
        record?.OnLineUpScores(notice.body);
        break;
      case '28.34':
        GlobalData.UpdateStarDic(notice.body.infos);
        break;
      case '2.47':
        // All is told: we are ready.
        GlobalRef.send2svr('2.5');
        record?.getCaiZuan();
        break;
      case 'SpeAnalyze':
        sendStatistics(notice.body, record?.fps);
        break;
    }
  }

  /** A request of a screen to the record. */
  ExUICmd<Name extends 'SpeItmUse'>(command: Name, body: LocalEvents[Name]) {
    LogicMsgHandler.m_Proxy?.OnUICmd(command, body);
  }
}
