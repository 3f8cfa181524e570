/** Popup for the road's next boss, with the button to fight him. */

import { classOf } from '#classes';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { RoleBase } from '../role/RoleBase';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

interface Shown {
  tpl: Row<'lilianboss_cp'>;
  /** Already beaten. */
  comp: boolean;
  curBoss: number;
  /** The last stage that was won. */
  cur: number;
}

const FEATURE = 55;
const RULES = 102009;
const ALL_BEATEN = 100468;

export class TipsStageBoss extends TipsCmn<Views['lilianboss2'], Shown> {
  override readonly opensWith = FEATURE;
  private figure: RoleBase | undefined;

  constructor() {
    super(view('lilianboss2'));
  }

  /** The first boss that hasn't been beaten. */
  get next(): Row<'lilianboss_cp'> | undefined {
    return CmnTable.GetLBList('lilianboss_cp').find(({ id }) => id > GlobalRef.s_Guaji.bossIndex);
  }
  /** Opens the popup for the next boss, or tells the player that all have been beaten. */
  autoOpen() {
    const tpl = this.next;
    const curBoss = GlobalRef.s_Guaji.bossIndex;
    if (tpl) this.open({ tpl, comp: false, curBoss, cur: campaign.won });
    else TipMsg.messageLocal(ALL_BEATEN);
  }

  override Draw() {
    const view = this.uiView!;
    const { tpl, cur, comp } = this.m_Data!;
    view.labCP.text = StrUtils.ToPower(tpl.cp);
    view.labName.text = tpl.name;
    view.listUP.array = thingsOf(tpl.effAdd);
    view.listRwd.array = thingsOf(tpl.rwd);
    view.labDesc.text = tpl.desc;
    this.figure?.dispose();
    this.figure = ModelDefine.GetUiModelCanSmallNew(tpl.model) as RoleBase;
    view.boxModel.addChild(this.figure).toStand();
    const isTooEarly = cur < tpl.chapterID;
    view.btnDone.disabled = isTooEarly || comp;
    view.btnDone.label = isTooEarly ? LT(100461) + tpl.chapterID + LT(100330) : LT(100469);
  }

  protected override taps(): Taps<'lilianboss2'> {
    return {
      TipsBtn: () => PanelIntro.getMe().showDesc(RULES),
      btnFormat: () =>
        classOf('TipsLiLianBoss').getMe().open({ pvpID: this.m_Data!.tpl.insID, hide: false }),
      btnDone: this.fight,
    };
  }

  private fight() {
    this.TurnOff();
    if (!GlobalRef.s_StageBoss.OpenByFighting())
      this.send2svr('7.14', { opttype: CampaignAct.TRIAL_BOSS });
  }
}
