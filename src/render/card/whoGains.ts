/**
 * Finds heroes for whom an upgrade is available now: by equipment, grade or star. Also finds heroes
 * that could join the first team, or become one that the player lacks.
 */

import { classOf, ifThere } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type { Lacked } from '#logic/entity/lackedHero';
import { starsForOrnaments } from '#logic/entity/ornaments';
import { isSameByCamp } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { Draft } from './formation/Draft';
import { canRise } from './hero/grades';

const team = () => CardUtils.getOwnLineUp(CardFormatDefine.CardFormatDefine_Normal);

/** Returns a hero for whom the first team has a free place. */
export function whoCouldJoin(): EntityCard | undefined {
  const editor = ifThere(GlobalRef.s_FormationMgr);
  if (!editor) return undefined;
  const draft = new Draft(editor);
  draft.load(CardFormatDefine.CardFormatDefine_Normal);
  const placed = [...draft.ids, ...draft.assistIds];
  return EntityCardMgr.getMe().Cards.find(
    (one) => !placed.includes(one.OId) && draft.hasRoomFor(one) && !draft.whyNot(one),
  );
}

/**
 * Returns a hero for whom the bag has better equipment, or else one whose equipment can be
 * strengthened.
 */
export const whoGainsByEquipment = () => whoCouldDress() ?? whoCanStrengthen();

export function whoCouldDress(): EntityCard | undefined {
  const { s_CEquipMgr: worn } = GlobalRef;
  return team().find((one) => worn.ChkRDEquip(one) || worn.ChkRDLeaderEquip(one));
}

export const whoCanStrengthen = () => team().find((one) => GlobalRef.s_CEquipMgr.ChkEquipUp(one));

/**
 * Returns a hero for the forge. Only worn equipment can be strengthened, so heroes without any come
 * last.
 */
export const whoIsForged = () => whoCanStrengthen() ?? whoIsDressed() ?? whoGainsByEquipment();

/** Returns a hero that wears any equipment. */
export const whoIsDressed = () =>
  team().find(({ OId }) => GlobalRef.s_CEquipMgr.GetHeroEquips(OId)?.length);

/** Returns a hero that wears ornaments, or else one that may. */
export const whoWearsOrnaments = () =>
  team().find(({ lsitms }) => lsitms.length) ??
  EntityCardMgr.getMe().Cards.find(
    ({ isTryUse, Star }) => !isTryUse && Star >= starsForOrnaments(),
  );

export function whoGainsByGrade(): EntityCard | undefined {
  const panel = classOf('MgrHeroLay').getMe();
  return team().find((one) => !panel.CheckIsSSS(one) && canRise(one));
}

export function whoGainsByStar(): EntityCard | undefined {
  const { starUp } = classOf('MgrHeroLay').getMe();
  return [...team(), ...EntityCardMgr.getMe().Cards].find((one) => starUp.isWaiting(one));
}

/**
 * Returns an available hero that is one star short of a missing one, preferably one that can get
 * this star now.
 */
export function whoBecomes({ template = 0, camp = 0, star = 0 }: Lacked): EntityCard | undefined {
  const { starUp } = classOf('MgrHeroLay').getMe();
  const hero = GetLB('cards_cp').find(template);
  const isOfKind = (one: EntityCard) =>
    hero ? one.Sign === hero.sign : isSameByCamp(one.Camp, camp, 0, 0);
  const short = EntityCardMgr.getMe().Cards.filter(
    (one) => one.Star === (hero?.star ?? star) - 1 && isOfKind(one) && !one.DisMiss(),
  );
  return short.find((one) => starUp.isWaiting(one)) ?? short[0];
}
