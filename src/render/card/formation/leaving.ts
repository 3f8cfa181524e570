/**
 * Removes a hero that is needed elsewhere from all line-ups. First asks the player, naming the
 * line-ups.
 */

import { handler } from '#engine';
import { FullFormationDef, CardFormatDefine as Kind } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps, OF_MODES } from '#logic/entity/LineUps';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../../msgBox/TipBox';

const GUILD_WAR = 201000;
const MAX_NAMED = 3;
const SEPARATOR = '、';

/** Line-ups that share the name of another, and those with a name of their own outside the list. */
const modes: Record<number, number> = {
  [Kind.CardFormatDefine_PVP_ATTACK]: Kind.CardFormatDefine_PVP_DEFENSE,
  [Kind.NCFT_SF_DEF1]: Kind.NCFT_SF_ATTACK,
  [Kind.NCFT_SF_DEF2]: Kind.NCFT_SF_ATTACK,
  [Kind.NCFT_SF_DEF3]: Kind.NCFT_SF_ATTACK,
};
const others: Record<number, number | string> = {
  [Kind.CardFormatDefine_TEMP_FEISHENG]: '渡劫',
  [Kind.CardFormatDefine_ClanFight]: GUILD_WAR,
  [Kind.CardFormatDefine_Beauty]: '佳人',
};

/**
 * Returns false if the hero isn't in any saved line-up that has a name. Calls `freed` once the hero
 * has left them all.
 */
export function offerToLeave({ OId: cardonlyid, Name }: EntityCard, freed?: () => void): boolean {
  const names = [...new Set(lineUps.kindsWith(cardonlyid).map(nameOf))].filter(Boolean);
  if (!names.length) return false;
  const named = names.slice(0, MAX_NAMED).join(SEPARATOR);
  const where = names.length > MAX_NAMED ? `${named}等${names.length}处` : named;
  TipBox.STip(
    `${Name}正在${where}的阵容里，先下阵吗？`,
    handler(null, leaveAll, [cardonlyid, freed]),
  );
  return true;
}

/** Removes a hero from all line-ups. Calls `left` afterwards. */
export function leaveAll(cardonlyid: number, left?: () => void) {
  const answered = ({ dwRet }: OperResult) => {
    if (dwRet) return;
    // The new line-ups may only come after this answer.
    lineUps.leave(cardonlyid);
    GlobalRef.RpcTo('formatrefresh');
    left?.();
  };
  GlobalRef.send2svr('7.8', { cardonlyid }, handler(null, answered));
}

function nameOf(kind: number): string {
  if (kind >= OF_MODES) return FullFormationDef.getName(kind - OF_MODES);
  const own = others[kind];
  return own ? LT(own) : Kind.getFmtName(modes[kind] ?? kind);
}
