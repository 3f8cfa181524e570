import { classOf, ifThere } from '#classes';
import type { EntityCard } from '#logic/entity/EntityCard';

/** The hero in the open hero panel. */
export function heroAtHand(): EntityCard | undefined {
  const panel = ifThere(classOf('MgrHeroLay'))?.getMe();
  return panel?.isOpen ? panel.card : undefined;
}
