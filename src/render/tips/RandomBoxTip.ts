/** Opens several chests at once. Some need a key each. */

import { classOf } from '#classes';
import { GlobalData } from '#logic/data/GlobalData';
import { type ItemTool, thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Taps } from '#views';
import { CountTip, NOTHING_CHOSEN } from './CountTip';
import { TipMsg } from './TipMsg';
import { TipRndRwdBox } from './TipRndRwdBox';

/** Type of chests that are opened by "use"; all others by "draw". */
const USED = 40;

const NOTHING_TO_OPEN = 101710;

const ENOUGH = '#151515';
const TOO_FEW = '#b93434';

export class RandomBoxTip extends CountTip {
  /**
   * The chest's row in the draw table; undefined if there is none, and then the button for its
   * contents is hidden.
   */
  private draw: Row<'suijicontrol_cp'> | undefined;
  /** The key, if the chest needs one. */
  private key: ReturnType<typeof ItemTool.splitAsItem> | undefined;

  /**
   * The row and key are looked up first, because the labels, the icons and the counter's maximum
   * all depend on them.
   */
  override Draw() {
    const chest = this.m_Data!;
    const row = chest.baseInfo!;
    const { labPanelTitle, boxItem, btnDone, btnRwd, icon1, icon2 } = this.uiView!;
    const { labnums, labNumKey, labNumKeys } = this.uiView!;
    this.draw = GetLB('suijicontrol_cp').where({ boxID: chest.dwBaseId })[0];
    // Only the first item of the cost is used as the key.
    [this.key] = thingsOf(this.draw?.itemCost ?? '');

    labPanelTitle.text = row.type === USED ? '批量使用' : row.name;
    boxItem.dataSource = chest;
    btnDone.label = row.useStr;
    btnRwd.visible = !!this.draw;
    labnums.visible = labNumKeys.visible = false;
    icon1.skin = resPath('icon', `${row.icon}.png`);
    icon2.visible = labNumKey.visible = !!this.key;
    if (this.key) icon2.skin = resPath('icon', `${this.key.baseInfo.icon}.png`);
    // Comes last, since the maximum is calculated from the row and key of this chest.
    this.counter.offer(0, this.mostAtOnce());
  }

  /**
   * Keys in the bag; 0 for chests that need none, so callers check key first.
   */
  private get keys(): number {
    return this.key ? GlobalData.data.GetBag.GetItemCnt(this.key.dwBaseId) : 0;
  }

  /** Limited by the number of chests, keys, and the maximum per request. */
  private mostAtOnce(): number {
    const { dwCount, baseInfo } = this.m_Data!;
    const most = baseInfo!.type === USED ? baseInfo!.maxCnt4Batch : this.draw?.maxUse;
    // With 9 keys and 2 per chest, 4 can be opened. Chests without a key are limited only by their
    // own number here.
    const openable = this.key ? Math.floor(this.keys / this.key.dwCount) : dwCount;
    // With 20 chests, keys for 4 and at most 10 per request, the result is 4. A missing or zero
    // maximum allows one at a time.
    return Math.min(dwCount, openable, most || 1);
  }

  protected countChanged() {
    const { labNum, labNumBox, labNumKey } = this.uiView!;
    const { count, key, keys } = this;
    labNum.text = `${count}`;
    labNumBox.text = `x${count}`;
    if (!key) return;
    // Without enough keys, show the requirement for a single chest.
    const needed = key.dwCount * Math.max(1, count);
    // For a key cost of 2 and a single key, a count of 0 shows 1/2 in the colour for too few.
    labNumKey.text = `${keys}/${needed}`;
    labNumKey.color = keys >= needed ? ENOUGH : TOO_FEW;
  }

  protected confirm() {
    const { count } = this;
    const { i64Id, baseInfo } = this.m_Data!;
    // A count of 0 has two reasons: the player chose nothing although something can be opened, or
    // the maximum itself is 0, for example for lack of keys.
    if (!count) return TipMsg.messageLocal(this.mostAtOnce() ? NOTHING_CHOSEN : NOTHING_TO_OPEN);
    // Chests for use are sent by object id. The others are sent by the type of their draw, without
    // naming the chest.
    if (baseInfo!.type === USED) this.send2svr('3.26', { nItemID: i64Id, nItemNum: count });
    else this.send2svr('3.62', { choukatype: this.draw?.type ?? 0, counttype: count });
    this.TurnOff();
  }

  protected override taps(): Taps<'boxtips'> {
    // Keeps the confirm button of the base class, which would otherwise be lost.
    return {
      ...super.taps(),
      // The row exists here because Draw shows this button only with one; the same goes for the
      // key and icon2.
      btnRwd: () => TipRndRwdBox.getMe().open(this.draw!),
      icon1: () => classOf('TipItm').getMe().openId(this.m_Data!.dwBaseId),
      icon2: () => classOf('TipItm').getMe().openId(this.key!.dwBaseId),
    };
  }
}
