/** How a view lies on the stage: what its manager wants, and what the window manager notes. */

import type { Node, Point } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { MgrCmn } from './MgrCmn';

export interface LayOptions {
  /** The layer, or the box of a father's view, that holds the view; the float layer when nothing is said. */
  uiStage?: Node;
  /** Never gets the dimming shield below it. */
  noShield?: boolean;
  /**
   * Fills the whole screen for a moment, such as a victory or a new hero, and has no shield. It has only to be seen: the back
   * key closes it, no news runs over it, and the guide waits until it is gone.
   */
  isMoment?: boolean;
  /** How dark the shield is, 0.7 by default. */
  shieldAlpha?: number;
  /** The shield doesn't say that a tap closes the panel. */
  hideSheildTip?: boolean;
  /** A fixed part of the screen: closes nothing, is closed by nothing, has no shield. */
  fixUI?: boolean;
  /** Slides in or out although it is fixed or doesn't slide otherwise. */
  easeIn?: boolean;
  easeOut?: boolean;
  noTween?: boolean;
  /** Placed at once, but slides out. */
  noEaseInTween?: boolean;
  /** Opens above everything in its container. */
  maxZOrder?: boolean;
  /** Neither closes other panels nor is closed by them. */
  strict4Close?: boolean;
  /** Another panel's opening only hides it. */
  mustClickClose?: boolean;
  /** Has something of its own where the chat's button lies. */
  hidesChat?: boolean;
  /** Doesn't count as a panel that covers the city. */
  isIgnore?: boolean;
  /** Views of type 2 don't count as normal panels. */
  type?: number;
  /** Where the view comes to rest. */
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

/** For what nothing else may cover: questions, and what has happened to the line. */
export const aboveAll = (): LayOptions => ({
  uiStage: RenderMgr.m_Warning,
  easeIn: true,
  noShield: true,
  hideSheildTip: true,
  type: 2,
});
