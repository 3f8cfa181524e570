/** The part of a tip with the set bonus of a gem. */

import { AttrKind } from '#enmu/AttrKind';
import type { GemSuit } from '#logic/entity/gems';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

type Part = Pick<Views['baoshitips'], 'boxBsTz' | 'bsTzName' | 'bsTzLev' | 'labTzAttr'>;

export function drawGemSuit(
  { boxBsTz, bsTzName, bsTzLev, labTzAttr }: Part,
  suit: GemSuit | undefined,
) {
  boxBsTz.visible = !!suit;
  if (!suit) return;
  bsTzName.text = suit.name;
  bsTzLev.text = StrUtils.ToLev(suit.lev);
  labTzAttr.text = AttrKind.getAttrsStr(suit.attr ?? []);
}
