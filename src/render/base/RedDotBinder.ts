/**
 * Red dots that mark where something is available. Features turn dots on or off regardless of what
 * displays them; dots of locked features take effect once they unlock. Views bind their markers to
 * dots when they are created. There is no polling.
 */

import type { Label, Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';

/** Entries without a dot pass undefined or 0, which is never on. */
type DotId = number | undefined;

class Dot {
  /** Everyone who has turned it on. */
  readonly senders = new Set<unknown>();
  readonly markers = new Set<Node>();
  /** Markers that display the dot's text. */
  readonly labels = new Set<Label>();
  text = '';
}

export class RedDotBinder {
  private static readonly dots = new Map<DotId, Dot>();
  /** The dots of each marker. */
  private static readonly dotsOf = new WeakMap<Node, Set<Dot>>();

  /** Makes a node visible while a dot is on, and optionally a label with the dot's text. */
  static DBind(marker: Node, id: DotId, label?: Label) {
    const dot = RedDotBinder.dotOf(id);
    for (const node of label ? [marker, label] : [marker]) {
      const dots = RedDotBinder.dotsOf.get(node) ?? new Set();
      RedDotBinder.dotsOf.set(node, dots.add(dot));
      dot.markers.add(node);
    }
    if (label) dot.labels.add(label);
    RedDotBinder.draw(dot);
  }

  /** Turns a dot on or off for a sender. It is on while any sender wants it. */
  static STip(sender: unknown, id: DotId, on: unknown, text?: string | number) {
    if (!id) return;
    const dot = RedDotBinder.dotOf(id);
    const before = { isOn: isOn(dot), text: dot.text };
    if (on) dot.senders.add(sender);
    else dot.senders.delete(sender);
    dot.text = String(text ?? dot.text);
    if (isOn(dot) !== before.isOn || dot.text !== before.text) RedDotBinder.draw(dot);
  }

  /** Updates all dots after functions were unlocked or locked. */
  static locksChanged() {
    for (const dot of RedDotBinder.dots.values()) RedDotBinder.draw(dot);
  }

  /** Turns a dot off for all senders. */
  static clearTip(id: DotId) {
    const dot = RedDotBinder.dotOf(id);
    dot.senders.clear();
    RedDotBinder.draw(dot);
  }

  /** Unbinds a marker without changing its visibility, for cells that are reused. */
  static releaseRD(marker: Node, id: DotId) {
    RedDotBinder.release(marker, RedDotBinder.dotOf(id));
  }

  private static release(marker: Node, dot: Dot) {
    RedDotBinder.dotsOf.get(marker)?.delete(dot);
    dot.markers.delete(marker);
    dot.labels.delete(marker as Label);
  }

  /** Updates the markers of a dot, and removes destroyed ones. */
  private static draw(dot: Dot) {
    for (const marker of dot.markers) {
      if (marker.destroyed) RedDotBinder.release(marker, dot);
      else marker.visible = [...RedDotBinder.dotsOf.get(marker)!].some(isOn);
    }
    for (const label of dot.labels) label.text = dot.text;
  }

  private static dotOf(id: DotId): Dot {
    const dot = RedDotBinder.dots.get(id) ?? new Dot();
    RedDotBinder.dots.set(id, dot);
    return dot;
  }
}

function isOn({ senders }: Dot): boolean {
  return [...senders].some(isOffered);
}

/**
 * Whether dots, icons and tabs that lead to a manager are shown: its function is unlocked and, if
 * it only sells for money, payments are open. Those of other senders always are.
 */
export function isOffered(sender: unknown): boolean {
  const { opensWith, takesMoney } = sender as { opensWith?: number; takesMoney?: boolean };
  if (takesMoney && !PlatformInterface.getMe().canPay()) return false;
  return !opensWith || GlobalRef.s_FOpen.FunOK(opensWith);
}
