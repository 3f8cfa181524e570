/** Asks how many heroes to create from fragments. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { CountTip, NOTHING_CHOSEN } from './CountTip';
import { TipMsg } from './TipMsg';

export class TipComposeHeroes extends CountTip {
  private heroes = 0;

  /** `heroes` is the maximum. */
  OpenLay(heroes: number, _fragmentId: number, fragments: EntityItem) {
    // Stored before opening, because Draw passes it to the counter as the maximum.
    this.heroes = heroes;
    this.open(fragments);
  }

  override InitLay() {
    super.InitLay();
    const { btnRwd, labnums, icon2, labNumKey, labNumKeys, labPanelTitle, btnDone } = this.uiView!;
    // The inherited layout has parts for a reward and a second item, which are not needed here.
    for (const part of [btnRwd, labnums, icon2, labNumKey, labNumKeys]) part.visible = false;
    labPanelTitle.text = btnDone.label = LT(100696);
  }

  override Draw() {
    const { boxItem, icon1 } = this.uiView!;
    boxItem.dataSource = this.m_Data;
    icon1.skin = resPath('icon', `${this.m_Data!.baseInfo!.icon}.png`);
    this.counter.offer(0, this.heroes);
  }

  protected countChanged() {
    const { labNum, labNumBox } = this.uiView!;
    const { dwCount, fragTpl } = this.m_Data!;
    labNum.text = `${this.count}`;
    // Fragments needed and owned. Two heroes at 50 fragments each, with 120 owned, read "100/120".
    labNumBox.text = `${this.count * fragTpl!.reqNum}/${dwCount}`;
  }

  protected confirm() {
    const { count } = this;
    // Nothing is sent for a count of 0; the player gets a message instead.
    if (!count) return TipMsg.messageLocal(NOTHING_CHOSEN);
    const itemid = this.m_Data!.dwBaseId;
    // The id is that of the fragment, but the count is the number of heroes, not of fragments.
    this.send2svr('3.43', { useinfos: [{ itemid, itemcount: count }] });
  }
}
