/** Wishes paid with points, and the altar's red dots. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { kindOf, ONE, type SummonKind } from '#logic/entity/summons';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { payment } from '../summon/payment';
import { draw } from '../summon/request';
import { TipMsg } from '../tips/TipMsg';

/**
 * All of these follow the one condition computed in `ChkRD`.
 */
const DOTS = [RedEm.RedEm_XY1, RedEm.RedEm_XY2, RedEm.RedEm_SummonXY, RedEm.RedEm_ZH1];

const OPENS_LATER = [101965, 100673] as const;
const WISH = 101966;
const ENOUGH = '#151515';
const TOO_FEW = '#cb192b';
/** Refusal codes whose messages are shown without asking the server. */
const SUMMONS = '3.63';
const TOO_FEW_POINTS = 16;
const VIP_TOO_LOW = 8;

export class MgrLongShenPointWish extends MgrCmn<Views['longshenjitan4']> {
  override leavesOthers = true;

  /**
   * Summon types in the order of the list. Each needs an entry in `kindOf`, since `m_Lbs` asserts
   * it.
   */
  private readonly m_SortedList = [18, 19];

  constructor() {
    super(view('longshenjitan4'));
  }

  protected override takes(): Takes {
    return {
      itemCmdUpdateBagItem: this.ChkRD,
      UIE_URes: this.drawChosen,
      UIE_MainPLev: this.ChkRD,
    };
  }

  /** Updates the red dots for affordable wishes. */
  ChkRD() {
    // One unit of the cost item is enough for the dots. Neither the price nor the VIP level is
    // compared here; `canWish` does that.
    const isOpen = GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Xuyuan, false);
    const isPossible = isOpen && owned(LHelp.s_XYCost1) > 0;
    for (const dot of DOTS) RedDotBinder.STip(this, dot, isPossible);
  }
  /** Whether the points suffice for any of these wishes. */
  get canWish(): boolean {
    // Asks for the price of a single wish, and having exactly that much is enough. The altar's
    // main page reads this for the dot on its star button.
    return this.m_Lbs.some(
      (kind) => mayWish(kind) && payment(kind, 1).have >= payment(kind, 1).need,
    );
  }

  /** While payments are closed, wishes that require a higher VIP level are hidden. */
  private get m_Lbs(): SummonKind[] {
    // Built anew on each read, so its length can change with the VIP level or the payment state.
    // Indexes into it hold just as long as those stay the same.
    const canPay = PlatformInterface.getMe().canPay();
    return this.m_SortedList.map((type) => kindOf(type)!).filter((kind) => canPay || mayWish(kind));
  }

  override InitLay() {
    const { listItems } = this.uiView!;
    listItems.selectHandler = handler(this, this.drawChosen);
  }
  override BeforeTurnOn() {
    const { listItems } = this.uiView!;
    // `desc` holds two texts divided by "|": "A|B" gives the name "A" and `who` "B".
    listItems.array = this.m_Lbs.map(({ type, desc }) => {
      const [name, who] = desc.split('|');
      return { icon: resPath('uiAtlasClip', 'wish', `wish${type}.png`), name, who };
    });
    const { selectedIndex } = listItems;
    // The red dot promises a wish, so don't open with one that needs a higher VIP level.
    const first = this.m_Lbs.findIndex(mayWish);
    // Keeps the previous selection if its wish is allowed, with -1 raised to 0. Otherwise takes
    // the first allowed one: with wishes for VIP 0 and 5, a player at VIP 3 who left index 1
    // selected starts at 0.
    listItems.selectedIndex = mayWish(this.chosen) ? Math.max(0, selectedIndex) : first;
  }
  /**
   * Draws once the panel is open, because `drawChosen` does nothing before that.
   */
  override Opened() {
    this.drawChosen();
  }
  override drawLocks() {
    this.drawChosen();
  }

  /**
   * An index of -1, or one past the end of a shortened list, falls back to the first wish.
   */
  private get chosen(): SummonKind {
    return this.m_Lbs[this.uiView!.listItems.selectedIndex] ?? this.m_Lbs[0]!;
  }

  private drawChosen() {
    if (!this.isOpen) return;
    const { btnDone, imgIcon, labHave } = this.uiView!;
    const kind = this.chosen;
    const { id, have, need } = payment(kind, 1);
    const [vip, later] = OPENS_LATER;
    btnDone.gray = !mayWish(kind);
    // The required level stands between two texts, so the grey button says from which VIP level
    // the wish is available.
    btnDone.label = mayWish(kind) ? LT(WISH) : LT(vip) + kind.vipLev + LT(later);
    imgIcon.coinType = id;
    labHave.text = `${have}/${need}`;
    labHave.color = have >= need ? ENOUGH : TOO_FEW;
  }

  protected override taps(): Taps<'longshenjitan4'> {
    return { btnDone: this.wish };
  }
  /**
   * The VIP level is checked first, so a player who lacks both hears about the level. After a
   * request the panel closes at once, without waiting for the answer.
   */
  private wish() {
    const { have, need } = payment(this.chosen, 1);
    if (!mayWish(this.chosen)) TipMsg.StrErr(SUMMONS, VIP_TOO_LOW);
    else if (have < need) TipMsg.StrErr(SUMMONS, TOO_FEW_POINTS);
    else {
      draw({ choukatype: this.chosen.type, counttype: ONE });
      this.TurnOff();
    }
  }
}

/**
 * The level itself is enough: a wish with `vipLev` 5 is open from VIP 5.
 */
const mayWish = ({ vipLev }: SummonKind) => GlobalData.VipLev >= vipLev;
