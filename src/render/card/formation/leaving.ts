/** Takes a hero whom the player needs elsewhere out of the line-ups in which he stands, after a question that names them. */

import { handler } from '#engine';
import { FullFormationDef, CardFormatDefine as Kind } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps, OF_MODES } from '#logic/entity/LineUps';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../../msgBox/TipBox';

const Text = {
  question: 210025,
  more: 210026,
  rising: 210027,
  guildWar: 201000,
  beauties: 210028,
} as const;
const MOST_NAMED = 3;
const BETWEEN = '、';

/** Those of one mode have its name, and some that are open only now and then have none of their own. */
const modes: Record<number, number> = {
  [Kind.CardFormatDefine_PVP_ATTACK]: Kind.CardFormatDefine_PVP_DEFENSE,
  [Kind.NCFT_SF_DEF1]: Kind.NCFT_SF_ATTACK,
  [Kind.NCFT_SF_DEF2]: Kind.NCFT_SF_ATTACK,
  [Kind.NCFT_SF_DEF3]: Kind.NCFT_SF_ATTACK,
};
const others: Record<number, number> = {
  [Kind.CardFormatDefine_TEMP_FEISHENG]: Text.rising,
  [Kind.CardFormatDefine_ClanFight]: Text.guildWar,
  [Kind.CardFormatDefine_Beauty]: Text.beauties,
};

/** Whether there is a line-up that he could leave; one that is still being made lets him go by itself. */
export function offerToLeave({ OId: cardonlyid, Name }: EntityCard, freed?: () => void): boolean {
  const names = [...new Set(lineUps.kindsWith(cardonlyid).map(nameOf))].filter(Boolean);
  if (!names.length) return false;
  const named = names.slice(0, MOST_NAMED).join(BETWEEN);
  const where = names.length > MOST_NAMED ? LT(Text.more, [named, names.length]) : named;
  const leave = () => {
    const left = ({ dwRet }: OperResult) => dwRet || freed?.();
    GlobalRef.send2svr('7.8', { cardonlyid }, handler(null, left));
  };
  TipBox.STip(LT(Text.question, [Name, where]), handler(null, leave));
  return true;
}

function nameOf(kind: number): string {
  if (kind >= OF_MODES) return FullFormationDef.getName(kind - OF_MODES);
  const own = others[kind];
  return own ? LT(own) : Kind.getFmtName(modes[kind] ?? kind);
}
