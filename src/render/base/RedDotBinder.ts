/**
 * The red dots that lead the player to what waits for him. Features say which dots are on, whether anything shows them or
 * not, and whether they are open or not: what a closed one wants counts as soon as it opens. Views bind their markers to
 * dots when they are made. Nothing runs until a dot goes on or off.
 */

import type { Label, Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';

/** Entries whose feature has no dot give none, or 0: that one is never on. */
type DotId = number | undefined;

class Dot {
  /** All who want it on. */
  readonly senders = new Set<unknown>();
  readonly markers = new Set<Node>();
  /** Those of the markers that have the dot's text. */
  readonly labels = new Set<Label>();
  text = '';
}

export class RedDotBinder {
  private static readonly dots = new Map<DotId, Dot>();
  /** The dots of each marker. */
  private static readonly dotsOf = new WeakMap<Node, Set<Dot>>();

  /** Lets a node show as long as a dot is on, and a label with it, which has the dot's text. */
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

  /** Says whether the sender wants a dot on. It stays on as long as anybody does. */
  static STip(sender: unknown, id: DotId, on: unknown, text?: string | number) {
    if (!id) return;
    const dot = RedDotBinder.dotOf(id);
    const before = { isOn: isOn(dot), text: dot.text };
    if (on) dot.senders.add(sender);
    else dot.senders.delete(sender);
    dot.text = String(text ?? dot.text);
    if (isOn(dot) !== before.isOn || dot.text !== before.text) RedDotBinder.draw(dot);
  }

  /** Functions have opened, or closed: what belongs to them is shown or hidden. */
  static locksChanged() {
    for (const dot of RedDotBinder.dots.values()) RedDotBinder.draw(dot);
  }

  /** Turns a dot off, whoever wanted it on. */
  static clearTip(id: DotId) {
    const dot = RedDotBinder.dotOf(id);
    dot.senders.clear();
    RedDotBinder.draw(dot);
  }

  /** Takes a node away from a dot, for cells that get other contents. It stays as it is. */
  static releaseRD(marker: Node, id: DotId) {
    RedDotBinder.release(marker, RedDotBinder.dotOf(id));
  }

  private static release(marker: Node, dot: Dot) {
    RedDotBinder.dotsOf.get(marker)?.delete(dot);
    dot.markers.delete(marker);
    dot.labels.delete(marker as Label);
  }

  /** Brings the markers up to date, and forgets those whose view is gone. */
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
  return [...senders].some(isUnlocked);
}

/** Managers say which function they belong to; whoever says none is always open. */
export function isUnlocked(sender: unknown): boolean {
  const { opensWith } = sender as { opensWith?: number };
  return !opensWith || GlobalRef.s_FOpen.FunOK(opensWith);
}
