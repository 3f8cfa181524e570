/** Selects the grand prize, which is hidden in one of the eggs. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { EggAct } from '#logic/entity/eggs';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../../runtime/onPick';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Lists the prizes of the egg page's current pool and keeps one chosen id, where 0 means none.
 * Opening copies the id that the egg page holds, and taps change only this local copy until the
 * choice is sent to the server. A successful answer closes the window; the egg page learns of its
 * new prize through a message of its own.
 */
const NONE_CHOSEN = 100153;

export class LayChooseGift extends TipsCmn<Views['xuanzejiangli']> {
  private ChooseID = 0;

  constructor() {
    super(view('xuanzejiangli'));
  }

  protected override takes(): Takes {
    return {
      '28.118': ({ code, optype }) => {
        // Smashing an egg is answered under the same number, so the operation is checked too. A
        // nonzero code leaves the window open for another try.
        if (optype === EggAct.choose && !code) this.TurnOff();
      },
    };
  }

  /** Prizes of the current pool. */
  private get prizes(): Pair[] {
    return pairsOf(GetLB('zixuanchoujiang_cp').find(GlobalRef.s_smashegg.ActID)?.rwds ?? '');
  }
  get ID(): number {
    return this.ChooseID;
  }
  set ID(id: number) {
    // Setting the id also redraws, so it needs a view that already exists.
    this.ChooseID = id;
    this.Draw();
  }

  override InitLay() {
    onPick(this.uiView!.listItem, handler(this, this.pick));
  }
  override Opened() {
    // Starting from the egg page's prize drops a choice that was tapped but not sent last time.
    this.ID = GlobalRef.s_smashegg.ItemID;
  }
  override Draw() {
    const { listItem, labName } = this.uiView!;
    const things = thingsOf(this.prizes);
    const isChosen = ({ dwBaseID }: EntityItem) => dwBaseID === this.ID;
    listItem.array = things.map((thing) => ({ thing, select: { visible: isChosen(thing) } }));
    labName.text = GetLB('wuping_cp_utf8').find(this.ID)?.name ?? LT(NONE_CHOSEN);
  }
  /** A second tap deselects the prize. */
  private pick(at: number) {
    const [id] = this.prizes[at]!;
    // With 5 chosen, tapping 5 gives 0 and tapping 7 gives 7.
    this.ID = id === this.ID ? 0 : id;
  }

  protected override taps(): Taps<'xuanzejiangli'> {
    return { btnGet: this.choose };
  }
  private choose() {
    // The id is looked up again in the current pool, because the request needs the amount too. An
    // id that the pool doesn't hold ends in the message, and nothing is sent.
    const prize = this.prizes.find(([id]) => id === this.ID);
    if (!prize) return TipMsg.messageLocal(NONE_CHOSEN);
    const [itemid, itemcount] = prize;
    this.send2svr('28.118', { optype: EggAct.choose, selectitem: { itemid, itemcount } });
  }
}
