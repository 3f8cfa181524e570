/** Names of all that a node can hear of the mouse or finger. */

export const pointerEvents = [
  'press',
  'release',
  'click',
  'doubleClick',
  'hold',
  'move',
  'over',
  'out',
  'wheel',
] as const;

export type PointerEventName = (typeof pointerEvents)[number];
