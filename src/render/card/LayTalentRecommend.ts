/** Recommends complete talent builds for a hero. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

export class LayTalentRecommend extends MgrCmn<Views['tianfutuijian']> {
  override leavesOthers = true;

  /** The hero for whose job the builds are. */
  _Card: EntityCard | undefined;

  constructor() {
    super(view('tianfutuijian'));
  }

  Open(hero: EntityCard) {
    this._Card = hero;
    this.TurnOn();
  }
  override BeforeTurnOn() {
    const { job } = this._Card!;
    this.uiView!.listRelic.array = CmnTable.GetLBList('tianfutuijian_cp').filter(
      (plan) => plan.job === job,
    );
  }
}
