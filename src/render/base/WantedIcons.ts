/**
 * Which features request which icons in the city or above the hunt, by id in `zhujiemianicon_cp`.
 * Requests are kept while the feature is locked or the icons aren't visible.
 */

import type { Views } from '#views';
import type { IconNames } from '../../../build/types/iconNames';
import { isOffered } from './RedDotBinder';

/** The icons that a scene contains. Others can't be requested there. */
type IconOf<Scene extends keyof Views> = {
  [Id in keyof IconNames]: IconNames[Id] extends keyof Views[Scene] ? Id : never;
}[keyof IconNames];
export type CityIcon = IconOf<'zhujiemian1'>;
export type HuntIcon = IconOf<'actIcons'>;

export class WantedIcons {
  private readonly senders = new Map<number, Set<unknown>>();

  want(id: number, isWanted: boolean, sender: unknown) {
    const senders = this.senders.get(id) ?? new Set();
    this.senders.set(id, senders);
    if (isWanted) senders.add(sender);
    else senders.delete(sender);
  }
  /** Removes all requests for an icon. */
  drop(id: number) {
    this.senders.delete(id);
  }
  /** Whether an unlocked feature requests the icon. */
  has(id: number): boolean {
    return [...(this.senders.get(id) ?? [])].some(isOffered);
  }
}
