/**
 * The two favourite presents of a lord's companion. Giving the selected ones raises her affection.
 */

import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Results } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import type { Maid } from '#logic/entity/maids';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import { ItemPair } from '#logic/tables/ItemPair';
import { type Taps, type Views, view } from '#views';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Turns the companion's `favor` string into two present cells, lets the player toggle them and
 * sends the selected ones as item and count pairs in '3.124'. The '3.125' answer stores the new
 * affection in the lord and redraws. `chosen` holds the places 0 and 1 in `presents`, not item
 * ids, so both must keep the same order.
 */
interface Shown {
  relic: EntityLeadrole;
  tpl: Maid;
}

export class LordMaidGift extends TipsCmn<Views['xiulian2'], Shown> {
  private readonly chosen = new Set<number>();

  constructor() {
    super(view('xiulian2'));
  }

  protected override results(): Results {
    return { '3.125': this.given };
  }
  private given({ dwRet, nParam2, nParam3 }: OperResult) {
    // A refused gift changes nothing, so the selection stays for another try.
    if (dwRet || !this.m_Data) return;
    const { relic } = this.m_Data;
    // The tip may show another lord by the time the answer comes, so the index is compared first.
    // The value replaces the old affection and isn't added to it.
    if (relic.index === Number(nParam2)) relic.maidlovevalue = Number(nParam3);
    if (this.isOpen) this.Draw();
  }

  private get presents(): ItemPair[] {
    return ItemPair.parseToArray(this.m_Data!.tpl.favor);
  }
  private countOf(item: number): number {
    return GlobalData.data.GetBag.GetItemCnt(item);
  }

  override Draw() {
    // Only a full `Draw` drops the selection. `choose` calls `drawPresents` instead, which keeps
    // it.
    this.chosen.clear();
    this.uiView!.labWords.text = `${this.m_Data!.tpl.name}：送我的？那我不客气了。`;
    this.drawPresents();
  }
  private drawPresents() {
    const { item0, item1, labGain, BtnSure } = this.uiView!;
    let gain = 0;
    for (const [i, cell] of [item0, item1].entries()) {
      const { first: id, second: count } = this.presents[i]!;
      const { name, icon, quality } = CmnTable.GetItemLB(id)!;
      const owned = this.countOf(id);
      const isChosen = this.chosen.has(i);
      // A present of 2 pieces worth 10 each adds 20 while it is selected.
      if (isChosen) gain += count * worthOf(id);
      cell.gray = !owned;
      cell.dataSource = {
        frame: resPath('uiBaseImg', QualityDefine.GetGridColorByQua(quality)),
        icon: resPath('icon', `${icon}.png`),
        num: `${owned}`,
        name,
        chosen: { visible: isChosen },
        tick: { visible: isChosen },
      };
    }
    labGain.text = `+${gain}`;
    BtnSure.gray = !gain;
  }

  protected override taps(): Taps<'xiulian2'> {
    return {
      item0: () => this.choose(0),
      item1: () => this.choose(1),
      BtnSure: this.send,
    };
  }
  private choose(index: number) {
    const { first: id } = this.presents[index]!;
    if (!this.countOf(id)) return GetWayTip.getMe().openID(id);
    // `delete` returns false if the place wasn't selected, and only then is it added, so a second
    // tap deselects.
    if (!this.chosen.delete(index)) this.chosen.add(index);
    this.drawPresents();
  }
  private send() {
    if (!this.chosen.size) return;
    // A Set keeps the order of insertion, so the gifts are sent in the order they were tapped.
    const gifts = [...this.chosen].map((at) => {
      const { first: itemid, second: itemcount } = this.presents[at]!;
      return { itemid, itemcount };
    });
    this.send2svr('3.124', { lordid: this.m_Data!.relic.index, gifts });
  }
}

/**
 * Affection for one piece; an item without a row counts as 0.
 */
const worthOf = (item: number) =>
  CmnTable.GetLBList('dashang_cp').find(({ itemid }) => itemid === item)?.cont ?? 0;
