/** Names of all mouse and touch events. */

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
