/** The realm: pills raise its level, and each level brings a talent point for every page. */

import { RealmAct } from '#enmu/cmn/RealmAct';
import { FunctionID } from '#enmu/FunctionID';
import { BagUpgradeDefine } from '#enmu/item';
import { realmAttrs } from '#logic/entity/realm';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { TblUpgradeMgr } from '#logic/tables/TblUpgradeMgr';
import type { pbBoundaryDataOpt } from '#netData';
import { listed } from '#utils/pairs';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { take } from '../goods';
import { heroOf } from '../player/heroes';
import { isOpen } from '../player/role';
import { servesAnother } from './deputies';

/** Result codes in "2.175". */
const DONE = 0;
const NOT_OPEN = 1;
const TOO_EXPENSIVE = 2;
const IS_HIGHEST = 3;
const NO_SUCH_PAGE = 4;
const NOT_LEARNED = 5;
const NO_SUCH_TALENT = 6;
const TOO_FEW_POINTS = 7;
const TOO_FEW_SPENT = 8;
const TALENT_IS_LOWEST = 9;
const TALENT_IS_HIGHEST = 11;
const NO_SUCH_HERO = 12;
const SERVES = 14;
const SKILL_NOT_LEARNED = 15;
const RAISED = 16;
const TALENT_RAISED = 17;
const TALENT_LOWERED = 18;
const SKILL_CHANGED = 19;
const UNKNOWN = 20;

const PAGES = 5;

interface Page {
  /** Levels of the talents, and the chosen skill of each slot. */
  talents: Record<number, number>;
  choices: Record<number, number>;
}
/**
 * A function, because every page needs its own objects: a shared one would let a talent learned on
 * one page appear on all five.
 */
const emptyPage = (): Page => ({ talents: {}, choices: {} });

const realm = ofPlayer(
  'realm',
  { level: 1, pages: Array.from({ length: PAGES }, emptyPage) },
  tell,
);

export const realmLevel = (player: Player) => realm(player).level;

function tell(player: Player): void {
  const { level, pages } = realm(player);
  const Scheme = pages.map((page, at) => ({
    nIndex: at + 1,
    nPoint: pointsLeft(level, page),
    nCostPoints: spent(page),
    ...learned(level, page),
  }));
  player.send('2.176', { Lev: level, Scheme });
}

/** A page in the format of messages, with the skills that the realm's level has unlocked. */
function learned(level: number, { talents, choices }: Page) {
  const open = CmnTable.GetLBList('jingjieskill_cp').filter(({ nLv }) => nLv <= level);
  return {
    Talent: listed(talents),
    Skill: open.map(({ id }) => ({ itemid: id, itemcount: choices[id] ?? 0 })),
  };
}

// ---- points -------------------------------------------------------------------------------------

/** The table rows of all levels learned on a page. */
const stepsOf = ({ talents }: Page) =>
  CmnTable.GetLBList('jingjietianfu_cp').filter(({ id, lv }) => lv <= (talents[id] ?? 0));
/**
 * A talent at level 3 has its rows for levels 1, 2 and 3 here, so its cost is the sum of all
 * three.
 */
const sum = (steps: ReturnType<typeof stepsOf>) => steps.reduce((all, { xh }) => all + xh, 0);
const spent = (page: Page) => sum(stepsOf(page));
/**
 * Points left are computed, not stored: the table gives the total for the realm's level, and each
 * page subtracts only its own talents. A higher level or a reset therefore needs no further
 * bookkeeping.
 */
const pointsLeft = (level: number, page: Page) =>
  GetLB('jingjielv_cp').getDetail(level)!.jnd - spent(page);

/** Whether enough points are still spent below each tier. */
function isValid(page: Page): boolean {
  const steps = stepsOf(page);
  // For a step with nxh 8, the learned rows with a smaller nxh must cost at least 8 together;
  // points within the same tier do not count. A step with nxh 0 passes by itself, and so does an
  // empty page.
  return steps.every(({ nxh }) => sum(steps.filter((below) => below.nxh < nxh)) >= nxh);
}

const rowOf = (talent: number, level: number) =>
  CmnTable.GetLBList('jingjietianfu_cp').find(({ id, lv }) => id === talent && lv === level);

// ---- actions ---------------------------------------------------------------------------------

const pageOf = (player: Player, number: number) =>
  realm(player).pages[number - 1] ?? refuse(NO_SUCH_PAGE);

/**
 * Each action returns the code of its success; a failed check leaves through refuse with its own
 * code.
 */
const handlers: Record<number, (player: Player, asked: pbBoundaryDataOpt) => number> = {
  [RealmAct.VIEW](player) {
    tell(player);
    return DONE;
  },
  [RealmAct.RAISE](player) {
    const own = realm(player);
    const step = TblUpgradeMgr.getMe().findTblUpgrade(BagUpgradeDefine.JingJie, own.level + 1, 0);
    if (!step) return refuse(IS_HIGHEST);
    // Paid before the level rises, so with too few pills the level stays.
    take(player, BagUpgradeDefine.getCostArr(step)!, TOO_EXPENSIVE);
    own.level++;
    return RAISED;
  },
  [RealmAct.RESET](player, { nPage }) {
    // The chosen skills of the page stay. The points are free again as soon as no talent costs
    // any.
    pageOf(player, nPage).talents = {};
    return DONE;
  },
  [RealmAct.LEARN](player, { nPage, parm1: talent }) {
    const page = pageOf(player, nPage);
    const level = page.talents[talent] ?? 0;
    const next = rowOf(talent, level + 1);
    // A missing next row has two meanings: from level 0 the talent does not exist, from a higher
    // level it is at its end.
    if (!next) refuse(level ? TALENT_IS_HIGHEST : NO_SUCH_TALENT);
    if (next.xh > pointsLeft(realm(player).level, page)) refuse(TOO_FEW_POINTS);
    page.talents[talent] = level + 1;
    // isValid judges the page with the new level, so the level is written before the check.
    if (!isValid(page)) refuse(TOO_FEW_SPENT);
    return TALENT_RAISED;
  },
  [RealmAct.LOWER](player, { nPage, parm1: talent }) {
    const { talents } = pageOf(player, nPage);
    if (!rowOf(talent, 1)) refuse(NOT_LEARNED);
    if (!talents[talent]) return refuse(TALENT_IS_LOWEST);
    talents[talent]--;
    // A talent lowered from 1 leaves no entry, so the page looks like one on which it was never
    // learned.
    if (!talents[talent]) delete talents[talent];
    // Lowering can take away points that a higher tier rests on, so the whole page is checked
    // again.
    if (!isValid(pageOf(player, nPage))) refuse(TOO_FEW_SPENT);
    return TALENT_LOWERED;
  },
  [RealmAct.CHANGE_SKILL](player, { nPage, parm1: slot, parm2: choice }) {
    const row = GetLB('jingjieskill_cp').find(slot);
    if (!row || row.nLv > realm(player).level || !row.jnP[choice]) refuse(SKILL_NOT_LEARNED);
    pageOf(player, nPage).choices[slot] = choice;
    return SKILL_CHANGED;
  },
  [RealmAct.USE](player, { nPage, onlyId }) {
    const hero = heroOf(player, onlyId) ?? refuse(NO_SUCH_HERO);
    // Page 0 takes the current page off. For other numbers, this call is there for its refusal
    // when the page does not exist.
    if (nPage) pageOf(player, nPage);
    // A hero who serves another may still take a page off.
    if (nPage && servesAnother(player, onlyId)) refuse(SERVES);
    hero.BoundaryScheme = nPage;
    return DONE;
  },
};

export const feature: Feature = {
  newTester(player) {
    realm(player).level = 15;
  },

  requests: {
    '2.174': answeredBy(
      '2.175',
      (errorcode, { opttype }) => ({ opttype, errorcode }),
      (player, asked) => {
        if (!isOpen(player, FunctionID.FID_JingJie)) refuse(NOT_OPEN);
        const errorcode = (handlers[asked.opttype] ?? refuse(UNKNOWN))(player, asked);
        return { opttype: asked.opttype, errorcode };
      },
    ),
  },

  grown(player, { BoundaryScheme = 0 }) {
    const { level, pages } = realm(player);
    // Pages are numbered from 1: scheme 2 reads index 1, while 0 reads index -1, which is
    // undefined and gives no gains.
    const page = pages[BoundaryScheme - 1];
    return page ? { gains: realmAttrs(level, learned(level, page)) } : {};
  },
  shows(player) {
    const { level: lev, pages } = realm(player);
    return { BoundaryTalentData: { lev, Scheme: pages.map((page) => learned(lev, page)) } };
  },
};
