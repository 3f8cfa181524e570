/**
 * Which features request which icons in the city or above the hunt, by id in `zhujiemianicon_cp`.
 * Requests are kept while the feature is locked or the icons aren't visible.
 */

import type { Node } from '#engine';
import { GetLB } from '#logic/tables/CmnTable';
import type { Views } from '#views';
import type { IconNames } from '../../../build/types/iconNames';
import { MgrCmn } from '../MgrCmn';
import { isOffered, RedDotBinder } from './RedDotBinder';

/** The icons that a scene contains. Others can't be requested there. */
type IconOf<Scene extends keyof Views> = {
  [Id in keyof IconNames]: IconNames[Id] extends keyof Views[Scene] ? Id : never;
}[keyof IconNames];
export type CityIcon = IconOf<'zhujiemian1'>;
export type HuntIcon = IconOf<'actIcons'>;

export class WantedIcons {
  private readonly senders = new Map<number, Set<unknown>>();
  /** Ids of the red dots. */
  private readonly dots = new Map<number, number>();
  private readonly bound = new Set<number>();

  want(id: number, isWanted: boolean, sender: unknown, dot = 0) {
    const senders = this.senders.get(id) ?? new Set();
    this.senders.set(id, senders);
    if (isWanted) senders.add(sender);
    else senders.delete(sender);
    if (dot) this.dots.set(id, dot);
  }
  /** Removes all requests for an icon. */
  drop(id: number) {
    this.senders.delete(id);
  }
  /** Whether an unlocked feature requests the icon. */
  has(id: number): boolean {
    return this.offering(id).length > 0;
  }
  private offering(id: number): unknown[] {
    return [...(this.senders.get(id) ?? [])].filter(isOffered);
  }

  /** The red dot of an icon, for other buttons with the same target. */
  dotOf(id: number): number | undefined {
    return this.dots.get(id);
  }
  bindDot(id: number, icon: Node) {
    const dot = this.dots.get(id);
    if (!dot || this.bound.has(id)) return;
    RedDotBinder.DBind(icon.getChildByName('dot')!, dot);
    this.bound.add(id);
  }

  /** Tap handlers by name: an icon opens the feature that requests it. */
  get taps(): Record<string, () => void> {
    const openers = [...this.senders.keys()].flatMap((id): [string, () => void][] => {
      const feature = this.offering(id).find((sender) => sender instanceof MgrCmn);
      const icon = GetLB('zhujiemianicon_cp').find(id);
      return feature && icon ? [[icon.name, () => feature.openFromIcon()]] : [];
    });
    return Object.fromEntries(openers);
  }
}
