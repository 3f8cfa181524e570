/** What growth systems that aren't built yet will add to his heroes. Who builds one takes out its line. */

import { attrs, plain } from '#balance';
import { AttrKind } from '#enmu/AttrKind';
import { role } from '../../server/core/accounts';
import type { World } from '../../server/feature';

const SYSTEMS = [{ name: 'blessing of the war-god', open: 55, share: 0.1 }];
/** With this level all of them are raised as far as they go. */
const LAST = 200;

const pointsAt = (level: number) =>
  SYSTEMS.filter(({ open }) => level > open).reduce(
    (sum, { open, share }) =>
      sum + share * plain(level) * Math.sqrt((level - open) / (LAST - open)),
    0,
  );

export function addWhatIsToCome({ features }: World) {
  const grown = features.grown.bind(features);
  features.grown = (player, hero, isDuel) => {
    const now = grown(player, hero, isDuel);
    const more = AttrKind.GetStrToPair(attrs(pointsAt(role(player).level)));
    return { ...now, gains: [...(now.gains ?? []), ...more] };
  };
}
