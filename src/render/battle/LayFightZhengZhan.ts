/** Victory screen of campaign stages: rewards, and a button for the next stage. */

import { ESoundNames } from '#enmu/ESoundNames';
import { InsMapType } from '#enmu/InsMapType';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign, GIFT_HERO_STAGE } from '#logic/entity/Campaign';
import type { EntityItem } from '#logic/entity/EntityItem';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbAdventureOptRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { FightResult } from './FightResult';
import { layRewards } from './layRewards';

const GAP = 18;
/** "第&0&关" */
const STAGE = 201111;

export class LayFightZhengZhan extends FightResult<Views['jiesuan2'], readonly EntityItem[]> {
  protected readonly effect = '11013';
  protected readonly sound = ESoundNames.ESoundNames_Succ;
  /** The player has requested the next stage. */
  m_Next = false;
  /** The stage that was won. */
  m_StageLB: Row<'maoxian_cp'> | undefined;

  constructor() {
    super(view('jiesuan2'));
  }

  protected override takes(): Takes {
    return { '7.11': this.fightBegins, '7.15': this.refused, '7.16': this.progressed };
  }

  protected get timeLabel() {
    return this.uiView!.labCloseCD;
  }

  showInfo(items: readonly EntityItem[], insId: number) {
    this.m_Data = items;
    this.openFor(InsMapType.IMT_ZhengZhan, insId);
  }

  override InitLay() {
    super.InitLay();
    this.uiView!.btnClose.label = LT(100287);
  }

  override Opened() {
    this.m_Next = false;
    super.Opened();
    this.RpcTo('DoGuideCheck');
  }

  /** Only stages marked with `jump` continue automatically. */
  protected override startCountdown() {
    if (GetLB('maoxian_cp').find(campaign.won)?.jump) super.startCountdown();
    else this.timeLabel.text = '';
  }

  override Draw() {
    const { labMapType, listItems, boxHuntInfo, btnBack } = this.uiView!;
    // Several stages share a name.
    labMapType.text = `${LT(STAGE, [campaign.won])}  ${this.instance?.typeName ?? ''}`;
    layRewards(listItems, this.m_Data ?? [], GAP);
    this.m_StageLB = GetLB('maoxian_cp').find(campaign.won);
    const { won, isFinished } = campaign;
    const leadsBack = !!this.m_StageLB?.finishGuideID || won === GIFT_HERO_STAGE || isFinished;
    boxHuntInfo.visible = !leadsBack;
    btnBack.visible = leadsBack;
  }

  protected override taps(): Taps<'jiesuan2'> {
    return {
      btnStatistics: this.OpenStatistics,
      btnConfirm: this.fightOn,
      btnBack: this.TurnOff,
    };
  }

  /**
   * Requests the next fight, which closes this screen when it starts. Until then the screen stays,
   * so that the player never sees an empty field.
   */
  private fightOn() {
    const { s_FightFieldMgr: field, s_Combat } = GlobalRef;
    if (!s_Combat.ReqZhengZhan()) return;
    this.m_Next = true;
    field.OpenWhenGetMsg = field.isOpen || s_Combat.isOpen;
  }
  private fightBegins() {
    if (this.isOpen && this.m_Next) this.TurnOff();
  }
  /** The progress may arrive after the result. */
  private progressed() {
    if (!this.isOpen || this.m_StageLB?.id === campaign.won) return;
    this.startCountdown();
    this.Draw();
  }
  private refused({ thecode }: pbAdventureOptRet) {
    if (thecode) this.m_Next = false;
  }

  override Closed() {
    super.Closed();
    const { s_FightFieldMgr: field, s_FunEntry, s_YinDao, s_LevUpMgr } = GlobalRef;
    if (!this.m_Next && field.isOpen) {
      field.TurnOff();
      s_FunEntry.Turn2Combat();
    }
    if (!this.m_Next) s_LevUpMgr.victoryIsLeft();
    this.m_MapAcType = 0;
    if (this.m_StageLB?.finishGuideID) s_YinDao.AddGuide(this.m_StageLB.finishGuideID);
  }
}
