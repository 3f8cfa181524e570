/**
 * Before all that a hero wears is strengthened at one tap: says what goes for it, which may be all the copper there is. Who
 * ticks the line below isn't asked again.
 */

import { type Handler, handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { costOfNext, isHeldBack, mayReach } from '#logic/entity/strengthening';
import { LHelp } from '#utils/LHelp';
import { type Pair, summed } from '#utils/pairs';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { LayTipCost } from '../../msgBox/LayTipCost';

const COSTS = 200398;
const NEVER_AGAIN = 260001;

const key = () => `${GlobalData.data.Only64ID}.strengthenAll`;

export function askToStrengthen(pieces: readonly EntityItem[], strengthen: Handler) {
  const { cost, lowest } = planned(pieces);
  // Without a single step the server says why.
  if (!cost.length || LHelp.getLocalstorage(key())) return void strengthen.run();
  const price = thingsOf(cost).map(
    ({ baseInfo, dwCount }) => `${baseInfo.name} ${StrUtils.ShowCoinStr(dwCount)}`,
  );
  const desc = cStr(LT(COSTS, [price.join('，'), lowest]), '#5c3b38', 26);
  const fun = handler(null, (isTicked: boolean) => {
    if (isTicked) LHelp.setLocalstorage(key(), 1);
    strengthen.run();
  });
  LayTipCost.getMe().open({ desc, tipDesc: LT(NEVER_AGAIN), fun });
}

/** The steps that the server will take: always for the piece that is furthest behind, as long as level and goods allow. */
function planned(pieces: readonly EntityItem[]): { cost: Pair[]; lowest: number } {
  const { SvrOpenDay, CoinRes } = GlobalData.data;
  const all = pieces.map(({ equipInfo, swlev }) => ({ slot: equipInfo!.index, level: swlev }));
  let cost: Pair[] = [];
  for (;;) {
    const [next] = all
      .filter(({ level }) => mayReach(level + 1, CoinRes.Lev) && !isHeldBack(level, SvrOpenDay))
      .flatMap((piece) => {
        const step = costOfNext(piece.slot, piece.level);
        const after = summed([...cost, ...priceOf(step)]);
        return step && ownsAll(after) ? { piece, after } : [];
      })
      .sort((one, other) => one.piece.level - other.piece.level);
    if (!next) return { cost, lowest: Math.min(...all.map(({ level }) => level)) };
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
