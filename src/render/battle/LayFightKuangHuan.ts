/** Result of a fight against the bounty boss of the first days. */

import { ESoundNames } from '#enmu/ESoundNames';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { FightResult } from './FightResult';
import { dealtToFoes } from './fightStatistics';

export class LayFightKuangHuan extends FightResult<Views['kuanghuanjiesuan']> {
  protected readonly effect = '11013';
  protected readonly sound = ESoundNames.ESoundNames_Succ;

  constructor() {
    super(view('kuanghuanjiesuan'));
  }

  protected get timeLabel() {
    return this.uiView!.labRestT4Close;
  }

  OpenLay(mapType: number, insId: number) {
    // Both values are stored before the screen opens, because `Draw` finds the table row and the
    // field through them.
    this.openFor(mapType, insId);
  }

  /** The boss never falls: the damage dealt counts. */
  override Draw() {
    const { instance, field } = this;
    const record = field?.m_LastFight;
    const dealt = record ? `　打出${StrUtils.ShowCoinStr(dealtToFoes(record))}伤害` : '';
    // Without a table row the label stays empty, even if the damage is known; without a record
    // only the name appears.
    this.uiView!.labMapType.text = instance ? instance.typeName + dealt : '';
    this.nameWaysOut(this.uiView!, '返回狂欢');
  }

  protected override taps(): Taps<'kuanghuanjiesuan'> {
    return {
      btnStatistics: this.OpenStatistics,
      btnConfirm: this.TurnOff,
      btnBack2Sys: () => this.leave(true),
    };
  }

  override Closed() {
    super.Closed();
    // Zero means that this result was already dealt with, so the field isn't told twice.
    if (!this.m_MapAcType) return;
    this.field?.CloseRelativeLay(this.m_BackHome);
    const isOfCampaign = this.m_MapAcType === InsMapType.IMT_ZhengZhan;
    if (isOfCampaign && this.m_BackHome) GlobalRef.s_FunEntry.Turn2Combat();
    // Reset last, since `field` is looked up by this type.
    this.m_MapAcType = 0;
  }
}
