/**
 * Base of popups. `open(data)` opens them with data, which `Draw` displays. Those without `Data` in
 * their type open with `TurnOn()`.
 *
 * If the scene has an image "backGround", visible parts are stacked from the top and the background
 * is fitted around them: hide what isn't needed, and call `Resize` after changing an open popup. A
 * child "padding" of a part adds space below it. Images "backGround1", "backGround2" and so on grow
 * with the main one.
 */

import type { Node, View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { MgrCmn } from '../MgrCmn';
import { topAboveFinger } from '../msgBox/besideFinger';
import { StageMgr } from '../StageMgr';

const BACKGROUND = 'backGround';

/** Value for `below` with which the buttons lie below all cells of a hero's page. */
export const BELOW_CELLS = 294;

export class TipsCmn<V extends View = View, Data = undefined> extends MgrCmn<V> {
  override leavesOthers = true;

  /** Whether the popup may offer actions such as use, wear or sell. */
  m_CanOp = false;
  /** Requests the short form, in popups that have one. */
  m_Hide = false;
  m_Data: Data | null = null;
  /** Margin below the stacked parts. */
  m_Fugai = 30;

  /** Whether it opens above the finger, because the places beside it lead to popups, too. */
  protected readonly opensAbove: boolean = false;

  /** Original positions of the parts, which determine their order. */
  private readonly m_Nodes = new WeakMap<Node, number>();
  /** Total height of the stacked parts within each background. */
  private readonly m_Stacked = new WeakMap<Node, number>();

  get mData(): Data | null {
    return this.m_Data;
  }

  /** Only for popups without data. */
  override TurnOn(...opener: undefined extends Data ? [opener?: unknown] : [data: never]): boolean {
    return super.TurnOn(opener[0]);
  }
  /** Opens it with the data that it has, or brings it to the front. */
  openAsIs(): boolean {
    return super.TurnOn();
  }
  open(data: Data, canOperate = true, hide = false) {
    this.m_Hide = hide;
    this.m_Data = data;
    this.m_CanOp = canOperate;
    const wasOpen = this.isOpen;
    if (!this.openAsIs() || !wasOpen) return;
    this.Draw();
    this.Resize();
  }

  /** Fills the view with the data. */
  Draw() {}

  /** Updates the layout and centres the popup. */
  Resize() {
    const view = this.uiView!;
    const background = view.getChildByName(BACKGROUND);
    if (!background) return;
    const height = this.stack(view.children);
    for (let n = 1; ; n++) {
      const further = view.getChildByName(BACKGROUND + n);
      if (!further) break;
      further.height += height - (this.m_Stacked.get(background) ?? background.height);
    }
    this.m_Stacked.set(background, height);
    view.height = background.height = height + this.m_Fugai;
    this.center();
  }

  override BeforeTurnOn() {
    GlobalRef.s_FunEntry.hideChat(this, true);
    if (!this.m_Data || !this.uiView!.getChildByName(BACKGROUND)) return;
    this.Draw();
    this.Resize();
  }

  override Opened() {
    this.Draw();
  }

  protected override checkClose(keepFather: boolean) {
    super.checkClose(keepFather);
    RenderMgr.m_Float.off('resize', this);
    GlobalRef.s_FunEntry.hideChat(this, false);
  }

  /** Stacks the visible parts and returns their total height. */
  private stack(parts: readonly Node[]): number {
    for (const part of parts) if (!this.m_Nodes.has(part)) this.m_Nodes.set(part, part.y);
    const shown = parts.filter((part) => part.visible && !part.name.includes(BACKGROUND));
    shown.sort((a, b) => this.m_Nodes.get(a)! - this.m_Nodes.get(b)!);
    let height = 0;
    for (const part of shown) {
      part.y = height;
      height += part.height + (part.getChildByName('padding')?.height ?? 0);
    }
    return height;
  }

  /**
   * Distance from the popup to the lower edge of the screen in px, undefined if it is centred. The
   * buttons of popups for worn items need it: otherwise their position depends on the length of the
   * texts, and taps on one item after another take some of them off.
   */
  protected get below(): number | undefined {
    return undefined;
  }

  /** Returns the position of the upper edge for this height. */
  private topFor(height: number): number {
    const room = RenderMgr.m_Float.height - height;
    if (this.below !== undefined) return room - this.below;
    const middle = Math.round(room / 2);
    const above = this.opensAbove ? topAboveFinger(height) : undefined;
    return Math.min(middle, above ?? middle);
  }

  protected center() {
    const view = this.uiView!;
    const place = {
      x: Math.round((RenderMgr.m_Float.width - view.width * view.scaleX) / 2),
      y: this.topFor(view.height * view.scaleY),
    };
    view.pos(place.x, place.y);
    StageMgr.GetMe().SetLayCfg(view, {});
    StageMgr.GetMe().GetLayCfg(view)!.inPos = place;
    RenderMgr.m_Float.on('resize', this, this.center);
  }
}
