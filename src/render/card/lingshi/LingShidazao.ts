/** Crafts an ornament from a blueprint. The recipe is a row of the table for exchanges. */

import type { Results } from '#frame/Notice';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { IdCount } from '#logic/tables/IdCount';
import type { Messages } from '#netData';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * `m_Data` is the blueprint. Its `changeType` leads to the recipe, which supplies both the drawing
 * (product and costs) and the index sent when the player crafts. The window closes once the server
 * reports success.
 */
export class LingShidazao extends TipsCmn<Views['lingshidazao'], EntityItem> {
  constructor() {
    super(view('lingshidazao'));
  }

  protected override results(): Results {
    return { '3.156': this.answered, '3.20': this.answered };
  }
  private answered({ dwRet }: Messages['2.6']) {
    // A `dwRet` other than 0 means a refusal, and the window stays open for another try.
    if (!dwRet) this.TurnOff();
  }

  private get recipe() {
    return GetLB('duihuan_cp').getDetail(this.m_Data!.baseInfo!.changeType)!;
  }

  override Draw() {
    const { OldEquip, boxCost1, boxCost2 } = this.uiView!;
    const { rwd, type } = this.recipe;
    const [made] = thingsOf(rwd);
    OldEquip.dataSource = made;
    const costs = IdCount.parseToArray(type);
    // Goes through the boxes and not the costs, so that a recipe with a single cost still updates
    // the second box, with undefined values, and no old price remains there.
    for (const [at, box] of [boxCost1, boxCost2].entries()) {
      box.showPrice(costs[at]?.id, costs[at]?.cnt, '#151515', '#b93434');
    }
  }

  protected override taps(): Taps<'lingshidazao'> {
    return {
      btnUp: () => {
        this.send2svr('3.155', { idx: this.recipe.index, num: 1 });
      },
    };
  }
}
