/** Confirmation for selling items, with the total proceeds. */

import { mainTimer } from '#engine';
import { ContainerType } from '#enmu/item';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Results } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemTool } from '#logic/entity/ItemTool';
import { priceOf, refundOf } from '#logic/entity/sale';
import type { OnlyId } from '#logic/net/onlyId';
import type { Messages } from '#netData';
import { SECOND } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/** Delay of the confirm button for precious items. */
const THINK_MS = 3000;

/** Layout of the proceeds, which are centred. */
const CELL = 116;
const GAP = 8;
const IN_A_ROW = 5;
/** Height of the window without rows, and of a warning. */
const AROUND = 290;
const WARNING = 44;

const SELL = 100424;
const WAIT = 101107;

export class ManagerItemSell extends MgrCmn<Views['tishichushou']> {
  override leavesOthers = true;

  private items: readonly EntityItem[] = [];
  /**
   * Milliseconds left until the confirm button works, 0 if there is no wait.
   */
  private thinking = 0;
  /** Stack sizes at the time of the request. If one differs now, the server has sent it. */
  private readonly counts = new Map<OnlyId, number>();

  constructor() {
    super(view('tishichushou'));
  }

  open4Sell(items: readonly EntityItem[]) {
    // Must be set before turning on, because `BeforeTurnOn` builds the window from it.
    this.items = items;
    this.TurnOn();
  }

  protected override results(): Results {
    return { '3.105': (sold) => this.handleItemSellRet('3.105', sold.dwRet, sold) };
  }

  /**
   * Also called without the window, by the automatic sale. The stack sizes are noted before
   * sending so that the reply can be compared with them; an id that isn't in the bag is noted as
   * 0.
   */
  sellItems(ids: readonly OnlyId[], counts: readonly number[]) {
    const { items } = GlobalData.data.GetBag;
    for (const id of ids) this.counts.set(id, items.get(id)?.dwCount ?? 0);
    this.send2svr('3.105', { itemOnlyIds: [...ids], deletenum: [...counts] });
  }

  /** Takes the sold items out of the bag. Some servers only send what the player gets for them. */
  handleItemSellRet(
    _command: string,
    code: number,
    { operItems: ids, errItems: counts }: Pick<Messages['2.6'], 'operItems' | 'errItems'>,
  ) {
    // After a refusal the bag stays as it is.
    if (code) return;
    const bag = GlobalData.data.GetBag;
    ids.forEach((id, at) => {
      const item = bag.items.get(id);
      // Prevents subtracting twice. If 4 of 10 are sold and the bag still says 10, it becomes 6
      // below; if the server has already set it to 6, the sizes differ and the item is skipped. An
      // id without a noted size is compared with itself and passes.
      if (!item || item.dwCount !== (this.counts.get(id) ?? item.dwCount)) return;
      item.dwCount -= Number(counts[at]);
      // Notes the new size, so that a further reply for the rest of this stack still matches.
      this.counts.set(id, item.dwCount);
      if (item.dwCount <= 0) bag.remove(id);
    });
    this.RpcTo('UIE_ItemsInit', { btPosition: ContainerType.CT_Normal });
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override BeforeTurnOn() {
    const lay = this.uiView!;
    const { labDesc, listItems, labTip } = lay;
    const isPrecious = this.items.some(({ baseInfo }) => baseInfo!.quality >= QualityDefine.BG_Ju);
    labDesc.text = LT(100423) + this.items.length + LT(101105);
    const gains = this.gains();
    listItems.array = gains;
    // Each cell includes a gap, and the last one is taken off: 3 kinds take 116 * 3 - 8 = 340, and
    // from 5 kinds on the width stays at 572.
    listItems.width = CELL * Math.min(gains.length, IN_A_ROW) - GAP;
    const rows = gains.length > IN_A_ROW ? 2 : 1;
    // Height grows by two rows at most. Seven kinds with a precious item give 290 + 232 + 44 =
    // 566.
    lay.height = AROUND + CELL * rows + (isPrecious ? WARNING : 0);
    labTip.visible = isPrecious;
    // Ends a countdown from an earlier opening before this one sets its own time.
    mainTimer.clearAll(this);
    this.thinking = isPrecious ? THINK_MS : 0;
    this.drawButton();
    if (isPrecious) mainTimer.loop(SECOND, this, this.think);
  }

  private gains(): EntityItem[] {
    const gains: EntityItem[] = [];
    for (const item of this.items) {
      // The table price is for one piece, so 3 pieces at 50 bring 150.
      const price = priceOf(item.baseInfo!).map(([id, each]) => [id, each * item.dwCount] as const);
      // `refundOf` gets a copy of the item with the base id and level under the names it reads.
      // The refund is added as returned, not multiplied by the stack size here.
      const all = [...price, ...refundOf({ ...item, dwBaseID: item.dwBaseId, level: item.swlev })];
      ItemTool.updateItemArray(
        gains,
        all.map(([id, count]) => new EntityItem(ResTypeEm.GetResItemID(id), count)),
      );
    }
    return gains;
  }

  private think() {
    // The button shows 3, 2 and 1, and becomes usable when the rest reaches 0, which also ends the
    // loop.
    this.thinking -= SECOND;
    this.drawButton();
    if (this.thinking <= 0) mainTimer.clearAll(this);
  }
  private drawButton() {
    const { btnConfirm } = this.uiView!;
    btnConfirm.disabled = this.thinking > 0;
    btnConfirm.label = this.thinking > 0 ? `${LT(WAIT)} ${this.thinking / SECOND}` : LT(SELL);
  }

  override Closed() {
    // Otherwise the countdown would go on redrawing the button of a closed window.
    mainTimer.clearAll(this);
  }

  protected override taps(): Taps<'tishichushou'> {
    return { btnCancel: this.TurnOff, ...this.closingAfter({ btnConfirm: this.sell }) };
  }
  private sell() {
    // Whole stacks are sold, each count standing at the same position as its id.
    this.sellItems(
      this.items.map(({ i64Id }) => i64Id),
      this.items.map(({ dwCount }) => dwCount),
    );
  }
}
