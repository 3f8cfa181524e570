/**
 * Lets the player choose one of two gifts for a lord's new grade. The choice is final, so neither
 * is preselected.
 */

import { type Box, handler, type Image } from '#engine';
import type { Results } from '#frame/Notice';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

interface Choice {
  /**
   * The gifts in the order shown; the selected index in the list refers to this array.
   */
  tpls: readonly Row<'chooseskill_cp'>[];
  relic: EntityLeadrole;
}

const TEXT = '#5c3b38';

export class LayLordChooseSkill extends TipsCmn<Views['lordGift'], Choice> {
  constructor() {
    super(view('lordGift'));
  }

  protected override results(): Results {
    // `choose` only sends the request. The window stays open until this message arrives.
    return { '2.130': () => this.TurnOff() };
  }

  override InitLay() {
    const { listGift } = this.uiView!;
    listGift.selectEnable = true;
    listGift.renderHandler = handler(this, this.drawBackground);
    listGift.selectHandler = handler(this, this.chosen);
  }

  override Draw() {
    const { listGift } = this.uiView!;
    // Clears a selection left from an earlier opening, which would otherwise count as a choice for
    // this lord.
    listGift.selectedIndex = -1;
    listGift.array = this.m_Data!.tpls.map(({ icon, name, desc }) => ({
      icon: resPath('icon', icon),
      name,
      desc: { innerHTML: StrUtils.FmtHtm(desc, TEXT, 26) },
    }));
    // Brings button and backgrounds in line with the cleared selection, without relying on the
    // select handler.
    this.chosen();
  }

  private chosen() {
    const { listGift, btnDone } = this.uiView!;
    btnDone.disabled = listGift.selectedIndex < 0;
    // Renders the cells again, so that `drawBackground` lights the new choice and resets the
    // former one.
    listGift.refresh();
  }

  private drawBackground(cell: Box, at: number) {
    const isChosen = this.uiView!.listGift.selectedIndex === at;
    const ground = resPath('uiBaseImg', isChosen ? 'row_light.png' : 'row.png');
    cell.getChildByName<Image>('ground')!.skin = ground;
  }

  protected override taps(): Taps<'lordGift'> {
    return { btnDone: this.choose };
  }
  /**
   * Needs a selection: at index -1 there is no row, and reading its `id` would throw. `chosen`
   * keeps the button disabled until a gift is selected.
   */
  private choose() {
    const { tpls, relic } = this.m_Data!;
    this.send2svr('2.129', {
      godweaponindex: relic.index,
      techid: tpls[this.uiView!.listGift.selectedIndex]!.id,
    });
  }
}
