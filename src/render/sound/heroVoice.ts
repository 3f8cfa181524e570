/** Plays a random voice line of a hero; undefined if there is none. */

import type { Channel } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

export function speak({ sound2 }: Pick<Row<'cards_cp'>, 'sound2'>): Channel | undefined {
  if (StrUtils.isEmpty(sound2)) return undefined;
  const lines = sound2.split('|');
  return GlobalRef.s_Sound.PlayEffVoice(lines[Math.floor(Math.random() * lines.length)]!, true);
}
