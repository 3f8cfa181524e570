/**
 * Confirms the cost before all equipment is strengthened with one tap, as it may take all copper.
 * The player can choose not to be asked again up to that much copper.
 */

import type { Handler } from '#engine';
import { Resource } from '#enmu/item';
import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { costOfNext, isHeldBack, mayReach } from '#logic/entity/strengthening';
import { type Pair, summed } from '#utils/pairs';
import { askOnce } from '../../msgBox/askOnce';

export function askToStrengthen(pieces: readonly EntityItem[], strengthen: Handler) {
  const { cost, steps } = planned(pieces);
  // Without an affordable step, the server's refusal tells the player why.
  if (!steps) return void strengthen.run();
  const price = thingsOf(cost).map(({ baseInfo, dwCount }) => `${dwCount}${baseInfo.name}`);
  const copper = cost.find(([id]) => id === Resource.COPPER)?.[1] ?? 0;
  const question = `花费${price.join('、')}，把身上的装备轮流强化${steps}次？`;
  askOnce('strengthenAll', question, copper, '铜钱', strengthen);
}

/**
 * Predicts the server's steps: it always strengthens the piece with the lowest level, as long as
 * level and goods allow.
 */
function planned(pieces: readonly EntityItem[]): { cost: Pair[]; steps: number } {
  const { SvrOpenDay, CoinRes } = GlobalData.data;
  const all = pieces.map(({ equipInfo, swlev }) => ({ slot: equipInfo!.index, level: swlev }));
  let cost: Pair[] = [];
  for (let steps = 0; ; steps++) {
    const [next] = all
      .filter(({ level }) => mayReach(level + 1, CoinRes.Lev) && !isHeldBack(level, SvrOpenDay))
      .flatMap((piece) => {
        const step = costOfNext(piece.slot, piece.level);
        const after = summed([...cost, ...priceOf(step)]);
        return step && ownsAll(after) ? { piece, after } : [];
      })
      .sort((one, other) => one.piece.level - other.piece.level);
    if (!next) return { cost, steps };
    next.piece.level++;
    cost = next.after;
  }
}

function priceOf(step: ReturnType<typeof costOfNext>): Pair[] {
  const { consumeProp: item, consumeRes: resource } = step ?? {};
  return [
    ...(item ? [[item.first, item.second] as Pair] : []),
    ...(resource ? [[resource.id, resource.cnt] as Pair] : []),
  ];
}
