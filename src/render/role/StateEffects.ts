/** Status effects on a figure. Effects that several statuses share are shown once. */

import type { Clock, Node } from '#engine';
import type { OnlyId } from '#logic/net/onlyId';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';

type Status = Row<'zhuangtai_cp'>;

interface Wanted {
  id: string;
  motion: string;
  isBehind: boolean;
}

interface Shown {
  effects: AniSK[];
  plies: number;
  hidesByDeath: boolean;
}

export class StateEffects {
  private readonly shown = new Map<OnlyId, Shown>();

  constructor(private readonly figure: Node & { dead: boolean; clock: Clock }) {}

  /** Shows a status with a number of stacks. Does nothing if the number hasn't changed. */
  add(status: Status, plies: number) {
    const before = this.shown.get(status.id);
    if (before?.plies === plies) return;
    this.remove(status.id);
    const effects = effectsOf(status, plies).map(
      (wanted) => this.find(wanted.id) ?? this.play(wanted),
    );
    if (!effects.length) return;
    const hidesByDeath = !!status.hideByDeath;
    this.shown.set(status.id, { effects, plies, hidesByDeath });
    this.update();
  }

  remove(id: OnlyId) {
    const gone = this.shown.get(id)?.effects ?? [];
    this.shown.delete(id);
    const left = new Set(this.all);
    for (const effect of gone) if (!left.has(effect)) effect.dispose();
  }

  find(id: string | number): AniSK | undefined {
    return this.all.find(({ resID }) => resID === String(id));
  }

  /** Updates the effects after the figure has died, revived or changed its clock. */
  update() {
    const { dead, clock } = this.figure;
    for (const { effects, hidesByDeath } of this.shown.values()) {
      for (const effect of effects) {
        effect.visible = !(dead && hidesByDeath);
        if (effect.clock !== clock) effect.clock = clock;
      }
    }
  }

  private get all(): AniSK[] {
    return [...this.shown.values()].flatMap(({ effects }) => effects);
  }

  private play({ id, motion, isBehind }: Wanted): AniSK {
    const effect = EffUtils.playSkEffect(this.figure, id, motion, true);
    if (isBehind) this.figure.addChildAt(effect, 0);
    return effect;
  }
}

/**
 * Returns the effects of a status. In lists of the form "effect_layer", the first one with a layer
 * and all that follow are drawn behind the figure.
 */
function effectsOf(status: Status, plies: number): Wanted[] {
  const { stackableEff, effID } = status;
  let isBehind = !status.coverRole;
  if (!StrUtils.isEmpty(stackableEff)) {
    const lists = stackableEff.split(',');
    const ofPlies = lists[Math.min(plies, lists.length) - 1]!;
    return pairsOf(ofPlies).map(([id, motion = 'texiao']) => ({ id, motion, isBehind }));
  }
  return pairsOf(effID).map(([id, layer]) => {
    isBehind ||= !!Number(layer);
    return { id, motion: 'texiao', isBehind };
  });
}

function pairsOf(list: string): [id: string, second?: string][] {
  if (StrUtils.isEmpty(list)) return [];
  return list.split('|').map((entry) => entry.split('_') as [string, string?]);
}
