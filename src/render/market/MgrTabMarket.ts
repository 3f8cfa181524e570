/** The neon market's window with its two currencies, and its icon in the city. */

import type { Node, Point, PointerInput } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { COINS, EFFORT, STAMINA } from '#logic/entity/market';
import type { Messages } from '#netData';
import { type Views, view } from '#views';
import { tellOver } from '../activity/tellOver';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';

/**
 * Holds the flag for whether the market runs and ties the window, the city icon and the red dots
 * to it. The flag is set by "31.158" and cleared by end, which is also called when the counter's
 * own clock runs out. CanOpen refuses while it is false, and drawIcon and drawDots read it, so it
 * must be changed before they are called. In the window's head it wires the stamina to the packs
 * and gives the coins' position to the flight animation.
 */
export class MgrTabMarket extends MgrCmn<Views['NiHongZhu']> {
  override readonly opensWith = FunctionID.FID_NiHongMarket;
  override leavesOthers = true;

  private runs = false;

  constructor() {
    super(view('NiHongZhu'));
  }

  protected override takes(): Takes {
    return {
      '2.2': this.drawDots,
      '13.40': this.drawDots,
      '31.158': this.stateCame,
      Update_Special_Head: this.drawDots,
    };
  }
  override CanOpen() {
    if (!super.CanOpen()) return false;
    // Reached only if the inherited conditions hold, so the player is told that it is over only
    // when nothing else prevents opening.
    if (!this.runs) tellOver([ActivityDefine.AD_NeonDuiHuan]);
    return this.runs;
  }
  get view() {
    return this.uiView;
  }
  get UI() {
    return this.uiView;
  }

  // ---- the city ---------------------------------------------------------------------------------

  /** Whether the market is open. */
  get isRunning(): boolean {
    return this.runs;
  }
  private stateCame({ basesvrdata }: Messages['31.158']) {
    // A message without round data counts as closed.
    this.runs = !!basesvrdata?.isopen;
    if (this.runs) this.drawIcon();
    else this.end();
  }
  private drawIcon() {
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_NiHong, this.runs, this, RedEm.RedEm_Neon);
    this.drawDots();
  }
  /** Closes everything when the time is over. */
  end() {
    // Cleared first, because the calls below use it to switch off the icon and the dots.
    this.runs = false;
    this.drawIcon();
    this.eventEnds();
  }

  /** Shows a red dot if a customer can be called. */
  private drawDots() {
    // Requires the cost of one call, so any stamina below EFFORT shows no dot.
    const canCall = this.runs && owned(STAMINA) >= EFFORT;
    RedDotBinder.STip(this, RedEm.RedEm_Neon, canCall);
    RedDotBinder.STip(this, RedEm.RedEm_NeonTab, canCall);
  }

  // ---- the window -------------------------------------------------------------------------------

  override InitLay() {
    const { boxHead, imgTipMarket } = this.uiView!;
    RedDotBinder.DBind(imgTipMarket, RedEm.RedEm_NeonTab);
    // The head shows these two currencies; its children are then found by name, "coin3" for
    // stamina and "coin80" for coins.
    boxHead.purse = STAMINA;
    boxHead.lastPurse = COINS;
    boxHead.hideDiscount();
    addOf(boxHead, 'coin3')?.on('click', this, this.openPacks);
    const add = addOf(boxHead, 'coin80');
    // Coins get no plus sign.
    if (add) add.visible = false;
  }
  /** Opens the packs directly instead of the list of sources. */
  private openPacks(input: PointerInput) {
    // Keeps the click from reaching the head around it, which would respond as well.
    input.stop();
    GlobalRef.s_NeonMarket.OpenGiftRwd();
  }
  /** Target position of flying coins. */
  get purse(): Point | undefined {
    // Undefined until the view exists; the counter then lets no coins fly.
    return this.uiView?.boxHead.getChildByName('coin80')?.localToGlobal({ x: 0, y: 0 });
  }
  override Opened() {
    this.uiView!.TabNeon.selectedIndex = 0;
  }
  override Closed() {
    // Leaves no tab selected, so the 0 set in Opened is a change even if the window was closed on
    // the first tab.
    this.uiView!.TabNeon.selectedIndex = -1;
  }
}

/**
 * Gives undefined if either the currency or its plus sign is absent, so callers have to check.
 */
const addOf = (strip: Node, purse: string) => strip.getChildByName(purse)?.getChildByName('add');
