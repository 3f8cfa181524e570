import { classOf, ifThere } from '#classes';
import type { EntityCard } from '#logic/entity/EntityCard';

/** The hero whose panel is open. */
export function heroAtHand(): EntityCard | undefined {
  const panel = ifThere(classOf('MgrHeroLay'))?.getMe();
  return panel?.isOpen ? panel.card : undefined;
}
