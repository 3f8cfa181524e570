/** A hero's data from the server, under the game's own field names. */

import { classOf, ifThere } from '#classes';
import type {
  pbAmulet,
  pbAssistFightInfo,
  pbDisPlayFormationSingle,
  pbSingleCube,
  pbSisCardInfo,
  stBaseItemInfo,
  stJueXueInfo,
  stSingleCardInfo,
} from '#netData';
import { player } from '#utils/player';
import type { Row } from '../tables/CmnTable';
import { CardLingShi } from './CardLingShi';
import { isCube } from './cubes';
import { isKnown } from './fates';
import { lineUps } from './LineUps';
import { makeEach } from './makeEach';
import { SkyBook } from './SkyBook';

type Own = Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>>;
type Shown = Partial<Omit<pbDisPlayFormationSingle, keyof stSingleCardInfo>>;

/**
 * One of the player's heroes, one shown by another player, or a made-up one:
 * `{ cardid: 1001, lev: 50 }`.
 */
export interface CardRecord extends Own, Shown {
  siscards?: readonly (stBaseItemInfo | pbSisCardInfo)[];
  juexue?: (stJueXueInfo & { lev?: number })[];
  amulets?: (pbAmulet & { tryuse?: boolean })[];
  /** Lent for a limited time. */
  tryUse?: boolean;
  tryUseLB?: Row<'shiyong_cp'> | undefined;
  endtick?: number;
}

/** A unique skill that the hero has learned. */
export interface JueXue {
  skillid: number;
  lev: number;
  pos: number;
}

/** The heroes that a star costs: specific ones, and any of a camp and star. */
export interface StarRecipe {
  cost: readonly { id: number; count: number }[];
  camp: readonly { camp: number; star: number; count: number }[];
  /** How many of them the player has, if already counted. */
  progress?: { have: number; needed: number };
}

const LEVEL = 6;
export const playersLevel = () => player.record!.CoinRes.GetValue(LEVEL);

export class CardData {
  /** The record as sent by the server. */
  readonly record: CardRecord;

  cardid: number;
  cardonlyid: number;
  /** Grade. */
  insqua: number;
  /** Bit mask of completed star tasks. */
  task: number;
  /** Deputies, by object id and slot. */
  siscards: stBaseItemInfo[];
  /** Form of the beast bound to the hero, 0 for none. */
  selgm: number;
  /** By slot; `oid` is 0 in empty ones. */
  cube: NonNullable<CardRecord['cube']>;
  fates: NonNullable<CardRecord['fates']>;
  danyao: NonNullable<CardRecord['danyao']>;
  xinde: NonNullable<CardRecord['xindeinfos']>;
  /** Object id of the linked hero, 0 for none. */
  linkid: number;
  /** Camp that the player chose for the hero that represents them. */
  leaderCamp: number;
  /** The realm plan, 0 for none. */
  jingJiePlanId: number;
  assists: { skillid: number; skilllev: number }[];
  assistLv: number;
  ntalentunlocklev: number;
  vtalentid: number[];
  /** Seat in the glory hall. */
  glory: stBaseItemInfo | undefined;
  /** Inscription page, 0 for none. */
  mingwen: number;
  /** Level of the limit break. */
  uplev: number;
  immortskillid: number;
  immortskilllev: number;
  tryUse: boolean;
  tryUseLB: Row<'shiyong_cp'> | undefined;
  /** Hired from another player. */
  isHire = false;
  /** For previews of the hero at a further star. */
  starTpl: StarRecipe | undefined;

  private level: number;
  // Created lazily: most heroes are never inspected that closely.
  private skills: JueXue[] | undefined;
  private ornaments: CardLingShi[] | undefined;
  private amulets: SkyBook[] | undefined;

  constructor(record: CardRecord = {}) {
    this.record = record;
    this.cardid = record.cardid ?? 0;
    this.cardonlyid = record.cardonlyid ?? 0;
    this.level = record.lev ?? record.cardlev ?? 0;
    this.insqua = record.insqua ?? record.cardqualev ?? 0;
    this.task = record.task ?? record.startask ?? 0;
    this.siscards = record.siscards?.map(deputyOf) ?? [];
    this.selgm = record.selgm ?? 0;
    this.cube = record.cube?.map(knownCube) ?? [];
    this.fates = record.fates?.filter(isKnown) ?? [];
    this.danyao = record.danyao ?? [];
    this.xinde = record.xindeinfos ?? [];
    this.linkid = record.nLinkOid ?? 0;
    this.leaderCamp = record.gmgradelev ?? record.gmgradelv ?? 0;
    this.jingJiePlanId = record.BoundaryScheme ?? 0;
    this.assists = record.assistfightinfo?.skills.map(assistOf) ?? [];
    this.assistLv = record.assistfightinfo?.assistlevel ?? 0;
    this.ntalentunlocklev = record.ntalentunlocklev ?? 0;
    this.vtalentid = record.vtalentid ?? [];
    this.glory = record.gloryhallpos ?? undefined;
    this.mingwen = record.mingwen ?? record.mingwenindex ?? 0;
    this.uplev = record.nBreakLimitLv ?? 0;
    this.immortskillid = record.immortskillid ?? 0;
    this.immortskilllev = record.immortskilllev ?? 0;
    this.tryUse = record.tryUse ?? false;
    this.tryUseLB = record.tryUseLB;
  }

  /**
   * Level 1 heroes fight with the player's level, and show it once they are picked for a line-up.
   */
  get lev(): number {
    if (this.level !== 1 || this.isHire) return this.level;
    return lineUps.chosen.includes(this.cardonlyid) ? playersLevel() : 1;
  }
  set lev(level: number) {
    this.level = level;
  }

  /** Unique skills, at the levels that the player has learned. */
  get juexue(): JueXue[] {
    this.skills ??= (this.record.juexue ?? []).map(({ skillid, lev, pos }) => ({
      skillid,
      lev: lev ?? learnedLevel(skillid),
      pos,
    }));
    return this.skills;
  }
  set juexue(skills: JueXue[]) {
    this.skills = this.record.juexue = skills;
  }
  get lsitms(): CardLingShi[] {
    this.ornaments ??= makeEach(this.record.lsitms ?? [], (worn) => new CardLingShi(worn));
    return this.ornaments;
  }
  get runes(): SkyBook[] {
    this.amulets ??= makeEach(this.record.amulets ?? [], (worn) => new SkyBook(worn, true));
    return this.amulets;
  }
}

/** The level to which the player has learned a unique skill; 0 if unlearned or not loaded yet. */
export function learnedLevel(skill: number): number {
  return ifThere(classOf('TuShuGuan'))?.getMe().getSkillLev(skill) ?? 0;
}

function deputyOf(deputy: stBaseItemInfo | pbSisCardInfo): stBaseItemInfo {
  if ('itemid' in deputy) return deputy;
  return { itemid: deputy.siscardonlyid, itemcount: deputy.gridindex };
}

/** Returns an empty slot for a cube that only newer clients know, so that the others keep theirs. */
function knownCube(cube: pbSingleCube): pbSingleCube {
  return isCube(cube.cubeidx) ? cube : { ...cube, oid: 0, cubeidx: 0 };
}

function assistOf({ skillid, level }: pbAssistFightInfo['skills'][number]) {
  return { skillid, skilllev: level };
}
