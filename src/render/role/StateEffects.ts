/** The effects of the statuses on a figure: what several of them share is shown once. */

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

  /** Shows a status, once for each number of its layers. */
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

  /** The figure died, lives again, or follows another clock. */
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

/** Those that a status calls for; of "effect_layer" lists, all from the first one that says so lie behind the figure. */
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
