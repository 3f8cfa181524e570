/** Layout options of a view, set by its manager, and its state in the window manager. */

import type { Node, Point } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { MgrCmn } from './MgrCmn';

export interface LayOptions {
  /**
   * The layer, or the box in a father's view, that contains the view. Defaults to the float layer.
   */
  uiStage?: Node;
  /** Has no dimming shield below it. */
  noShield?: boolean;
  /**
   * Fills the whole screen for a moment, such as a victory or a new hero, without a shield. It
   * needs no input: the back key closes it, the marquee is hidden, and the guide waits until it is
   * closed.
   */
  isMoment?: boolean;
  /** Opacity of the shield, 0.7 by default. */
  shieldAlpha?: number;
  /** Hides the hint that a tap beside the panel closes it. */
  hideSheildTip?: boolean;
  /**
   * A fixed part of the screen: has no shield, and neither closes other views nor is closed by
   * them.
   */
  fixUI?: boolean;
  /** Slides in or out even if it is fixed or otherwise wouldn't. */
  easeIn?: boolean;
  easeOut?: boolean;
  noTween?: boolean;
  /** Appears immediately, but slides out. */
  noEaseInTween?: boolean;
  /** Opens above everything in its container. */
  maxZOrder?: boolean;
  /** Neither closes other panels nor is closed by them. */
  strict4Close?: boolean;
  /** Only hidden, not closed, when another panel opens. */
  mustClickClose?: boolean;
  /** Needs the space of the chat button, which is hidden meanwhile. */
  hidesChat?: boolean;
  /** Doesn't count as a panel that covers the city. */
  isIgnore?: boolean;
  /** Views of type 2 don't count as normal panels. */
  type?: number;
  /** Final position after sliding in. */
  inPos?: Point;
  /** The control from which the panel was opened. */
  fromUI?: Node;
}

export interface LayCfg extends LayOptions {
  type: number;
  isOpen: boolean;
  cmder?: MgrCmn;
  openDateTime: number;
}

/** Options for views that nothing may cover: questions and connection errors. */
export const aboveAll = (): LayOptions => ({
  uiStage: RenderMgr.m_Warning,
  easeIn: true,
  noShield: true,
  hideSheildTip: true,
  type: 2,
});
