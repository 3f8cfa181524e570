/**
 * The line-up that the player is editing: heroes and their places, shape and lord. Changes have no
 * effect until they are saved and the server has sent them back. The caller redraws the editor
 * after each change.
 */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { assists } from '#logic/entity/assists';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { fitting, type Joiner, type Reason, whyNot } from '#logic/entity/joining';
import { type LineUp, lineUps } from '#logic/entity/LineUps';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbAssistFightUnit, pbFormationUnitDB } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { TipMsg } from '../../tips/TipMsg';
import type { MgrFormation } from '../MgrFormation';

/** A hero in a place. */
export interface Placed extends pbFormationUnitDB {
  /** Set for heroes placed by the game mode, which the player may not own. */
  spe?: boolean;
  card?: EntityCard;
  isNull?: boolean;
}

type Arranged = Pick<LineUp, 'heroes' | 'assists' | 'lord' | 'shape'>;

const FIRST_SHAPE = 1;

export const MAX_HEROES = 5;
export const MAX_ASSISTS = 3;
export const PLACES = 9;
const allPlaces = Array.from({ length: PLACES }, (_, place) => place);
const assistSlots = Array.from({ length: MAX_ASSISTS }, (_, slot) => slot);

export class Draft {
  kind = 0;
  /** By place. */
  heroes: Record<number, Placed> = {};
  assists: Record<number, pbAssistFightUnit> = {};
  lord = 0;
  shape = FIRST_SHAPE;
  /** The places of the shape, in the order in which they are filled. */
  private places: readonly number[] = [];
  /** The line-up as it was before the player changed anything. */
  private initial: Arranged | undefined;

  constructor(private readonly editor: MgrFormation) {}

  /** Starts with a saved line-up, without heroes that may no longer join it. */
  load(kind: number, { heroes, assists, lord, shape }: LineUp = beginningOf(kind)) {
    this.kind = kind;
    this.heroes = { ...heroes };
    this.assists = { ...assists };
    this.removeUnable();
    this.lord = lord;
    this.arrange(shape);
    this.begin();
  }
  /** Takes the present state as the starting point for `isTouched`. */
  begin() {
    const { heroes, assists, lord, shape } = this;
    this.initial = { heroes: { ...heroes }, assists: { ...assists }, lord, shape };
  }
  /** Removes heroes that may no longer join. */
  removeUnable() {
    const able = this.fitting(this.heroesOf(this.ids)).map(({ OId }) => OId);
    for (const id of this.ids) if (!able.includes(id)) removeFrom(this.heroes, id);
    for (const id of this.assistIds) if (!this.editor.getCard(id)) removeFrom(this.assists, id);
  }
  /** Filters heroes that can fight together. Earlier ones have priority. */
  fitting(ranked: readonly EntityCard[]): EntityCard[] {
    const able = new Set(fitting(this.joinersOf(ranked)).map(({ id }) => id));
    return ranked.filter(({ OId }) => able.has(OId));
  }

  private joinersOf(heroes: readonly EntityCard[]): Joiner[] {
    return heroes.map((hero) => this.editor.joinerOf(hero));
  }
  private heroesOf(ids: readonly number[]): EntityCard[] {
    return ids.flatMap((id) => this.editor.getCard(id) ?? []);
  }

  // ---- members ----------------------------------------------------------------------------------

  /** Ids of the heroes in places, and of the assists. */
  get ids(): number[] {
    return Object.values(this.heroes).map(({ cardonlyid }) => cardonlyid);
  }
  get assistIds(): number[] {
    return Object.values(this.assists).map(({ cardonlyid }) => cardonlyid);
  }
  /** Heroes and assists. */
  get everybody(): EntityCard[] {
    return this.heroesOf([...this.ids, ...this.assistIds]);
  }
  /** Heroes by place. */
  get team(): Record<number, EntityCard> {
    const units = Object.values(this.heroes);
    return Object.fromEntries(
      units.map(({ cardonlyid, postype }) => [postype, this.editor.getCard(cardonlyid)!]),
    );
  }
  /** Families of the heroes in places. Only one hero of each family can join. */
  get families(): number[] {
    return this.heroesOf(this.ids).map(({ Sign }) => Sign);
  }

  /** Heroes of this camp don't take a place, but assist. */
  isAssist({ Camp }: EntityCard): boolean {
    return assists(Camp) && this.hasAssists;
  }
  get hasAssists(): boolean {
    return this.editor.showsAssists && GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
  }

  /** The reason why a hero can't join the line-up, or undefined. */
  whyNot(hero: EntityCard): Reason | undefined {
    if (this.isAssist(hero)) return undefined;
    return whyNot(this.editor.joinerOf(hero), this.joinersOf(this.heroesOf(this.ids)));
  }

  // ---- changes ----------------------------------------------------------------------------------

  /** Whether there is a free place for the hero, or a free assist slot. */
  hasRoomFor(hero: EntityCard): boolean {
    if (this.isAssist(hero)) return this.assistIds.length < MAX_ASSISTS;
    return this.ids.length < this.editor.most && this.freePlaces().length > 0;
  }

  /** Returns false if the hero can't join. If the line-up is full, also tells the player. */
  add(hero: EntityCard, place?: number): boolean {
    const { OId: cardonlyid } = hero;
    const isAssist = this.isAssist(hero);
    if ([...this.ids, ...this.assistIds].includes(cardonlyid) || this.whyNot(hero)) return false;
    if (!this.hasRoomFor(hero)) {
      TipMsg.message(isAssist ? '助战的位置已满' : this.editor.isFull);
      return false;
    }
    if (isAssist) {
      const afpostype = assistSlots.find((slot) => !this.assists[slot])!;
      this.assists[afpostype] = { cardonlyid, afpostype };
    } else {
      const postype = place ?? this.freePlaces()[0]!;
      this.heroes[postype] = { cardonlyid, belongtype: this.kind, postype };
    }
    return true;
  }

  /**
   * Fills the places with the first heroes of a ranking, and the assist slots likewise. Heroes in
   * `kept` stay, as do all heroes if the ranking has none of their type.
   */
  fill(ranked: readonly EntityCard[], kept: readonly number[] = []) {
    const kinds = new Set(ranked.map((hero) => this.isAssist(hero)));
    for (const hero of this.everybody) {
      if (kinds.has(this.isAssist(hero)) && !kept.includes(hero.OId)) this.remove(hero);
    }
    for (const hero of ranked) if (this.hasRoomFor(hero)) this.add(hero);
  }

  remove({ OId }: EntityCard): boolean {
    return removeFrom(this.heroes, OId) || removeFrom(this.assists, OId);
  }

  /** Swaps the contents of two places. */
  swap(from: number, to: number) {
    const { [from]: moved, [to]: replaced, ...rest } = this.heroes;
    this.heroes = rest;
    if (moved) this.heroes[to] = { ...moved, postype: to };
    if (replaced) this.heroes[from] = { ...replaced, postype: from };
  }

  // ---- the shape --------------------------------------------------------------------------------

  isClosed(place: number): boolean {
    return !this.places.includes(place);
  }
  private freePlaces(): number[] {
    return this.places.filter((place) => !this.heroes[place]);
  }

  /** Changes the shape, and moves heroes whose places it lacks to free ones. */
  arrange(shape: number) {
    this.shape = shape || FIRST_SHAPE;
    const ofShape = StrUtils.GetNumArr(GetLB('zhenxing_cp').getDetail(this.shape)?.fmts ?? '', '|');
    this.places = this.editor.onAll ? [...new Set([...ofShape, ...allPlaces])] : ofShape;
    const free = this.freePlaces();
    for (const { postype } of Object.values(this.heroes)) {
      if (this.isClosed(postype) && free.length) this.swap(postype, free.shift()!);
    }
  }

  // ---- saving -----------------------------------------------------------------------------------

  /** Whether the draft differs from the saved line-up. */
  get isChanged(): boolean {
    return this.differsFrom(lineUps.of(this.kind));
  }
  /** Whether the player has changed anything. */
  get isTouched(): boolean {
    return !!this.initial && this.differsFrom(this.initial);
  }
  differsFrom({ heroes, assists, lord, shape }: Arranged): boolean {
    return (
      !isSame(this.heroes, heroes) ||
      !isSame(this.assists, assists) ||
      this.lord !== lord ||
      this.shape !== shape
    );
  }

  /**
   * Saves the line-up, with `syncother` also over all others. By default the editor handles the
   * answer, if it is still open.
   */
  save(syncother = false, saved: (answer: OperResult) => void = this.editor.savedBefore) {
    const lord = this.lord ? EntityLeadroleMgr.getMe().getData(this.lord) : undefined;
    const lineUp = {
      syncother,
      ftype: this.kind,
      cardids: Object.values(this.heroes).map(({ cardonlyid, postype }) => ({
        cardonlyid,
        belongtype: this.kind,
        postype,
      })),
      afinfos: Object.values(this.assists),
      godweaponindex: lord?.index ?? 0,
      // Each lord has a war formation.
      zhenfatype: lord?.m_ZhenFa ?? 0,
      zhenxingindex: this.shape,
    };
    GlobalRef.send2svr('7.2', lineUp, handler(this.editor, saved));
  }
}

/**
 * These modes use the main line-up until they have their own: arena, gem dungeon, towers,
 * territories, guild war and the tea party.
 */
const LIKE_MAIN: readonly number[] = [
  CardFormatDefine.CardFormatDefine_PVP_ATTACK,
  CardFormatDefine.CardFormatDefine_PVP_DEFENSE,
  CardFormatDefine.CardFormatDefine_TEMP_GEM,
  CardFormatDefine.CardFormatDefine_LianYuTa,
  CardFormatDefine.CardFormatDefine_ShiLianTa,
  CardFormatDefine.NCFT_SF_ATTACK,
  CardFormatDefine.CardFormatDefine_ClanFight,
  CardFormatDefine.CardFormatDefine_Beauty,
];

function beginningOf(kind: number): LineUp {
  const saved = lineUps.of(kind);
  const isNew = !Object.keys(saved.heroes).length;
  return isNew && LIKE_MAIN.includes(kind)
    ? lineUps.of(CardFormatDefine.CardFormatDefine_Normal)
    : saved;
}

type Units = Readonly<Record<number, { cardonlyid: number }>>;

function removeFrom(units: Record<number, { cardonlyid: number }>, id: number): boolean {
  const place = Object.keys(units).find((one) => units[Number(one)]!.cardonlyid === id);
  if (place === undefined) return false;
  delete units[Number(place)];
  return true;
}

/** Whether both have the same heroes in the same places. */
function isSame(a: Units, b: Units): boolean {
  const places = Object.keys({ ...a, ...b }).map(Number);
  return places.every((place) => a[place]?.cardonlyid === b[place]?.cardonlyid);
}
