/**
 * The line-up that the player is working on: who is put where, under which shape and lord. Nothing of it counts until it
 * is saved and the server has sent it back. Whoever changes it redraws the editor.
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

/** A hero in his place. */
export interface Placed extends pbFormationUnitDB {
  /** A hero whom a mode has put there, and whom the player need not own. */
  spe?: boolean;
  card?: EntityCard;
  isNull?: boolean;
}

type Arranged = Pick<LineUp, 'heroes' | 'assists' | 'lord' | 'shape'>;

const ASSISTS_ARE_FULL = 210023;
const FIRST_SHAPE = 1;

export const MOST_HEROES = 5;
export const MOST_ASSISTS = 3;
export const PLACES = 9;
const allPlaces = Array.from({ length: PLACES }, (_, place) => place);
const assistSlots = Array.from({ length: MOST_ASSISTS }, (_, slot) => slot);

export class Draft {
  kind = 0;
  /** By their places. */
  heroes: Record<number, Placed> = {};
  assists: Record<number, pbAssistFightUnit> = {};
  lord = 0;
  shape = FIRST_SHAPE;
  /** The places of the shape, in the order in which they are given out. */
  private places: readonly number[] = [];
  /** With what the player has begun. */
  private begun: Arranged | undefined;

  constructor(private readonly editor: MgrFormation) {}

  /** Begins with those of a line-up who may stand there now. */
  load(kind: number, { heroes, assists, lord, shape }: LineUp = beginningOf(kind)) {
    this.kind = kind;
    this.heroes = { ...heroes };
    this.assists = { ...assists };
    this.keepAble();
    this.lord = lord;
    this.arrange(shape);
    this.begin();
  }
  /** From here on it is the player who changes it. */
  begin() {
    const { heroes, assists, lord, shape } = this;
    this.begun = { heroes: { ...heroes }, assists: { ...assists }, lord, shape };
  }
  /** Whoever may not stand there any more leaves it. */
  keepAble() {
    const able = this.fitting(this.heroesOf(this.ids)).map(({ OId }) => OId);
    for (const id of this.ids) if (!able.includes(id)) removeFrom(this.heroes, id);
    for (const id of this.assistIds) if (!this.editor.getCard(id)) removeFrom(this.assists, id);
  }
  /** Those who may stand together: first come, first served. */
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

  // ---- who stands in it ----------------------------------------------------------------------------

  /** Object ids of those in places, and of those who wait to help. */
  get ids(): number[] {
    return Object.values(this.heroes).map(({ cardonlyid }) => cardonlyid);
  }
  get assistIds(): number[] {
    return Object.values(this.assists).map(({ cardonlyid }) => cardonlyid);
  }
  /** All of them. */
  get everybody(): EntityCard[] {
    return this.heroesOf([...this.ids, ...this.assistIds]);
  }
  /** Who stands where. */
  get team(): Record<number, EntityCard> {
    const units = Object.values(this.heroes);
    return Object.fromEntries(
      units.map(({ cardonlyid, postype }) => [postype, this.editor.getCard(cardonlyid)!]),
    );
  }
  /** The families of those in places: of each, one may come. */
  get families(): number[] {
    return this.heroesOf(this.ids).map(({ Sign }) => Sign);
  }

  /** Heroes of this camp don't fight in the line; they wait to help. */
  isAssist({ Camp }: EntityCard): boolean {
    return assists(Camp) && this.hasAssists;
  }
  get hasAssists(): boolean {
    return this.editor.showsAssists && GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
  }

  /** Why a hero can't join those who stand there; nothing when he can. */
  whyNot(hero: EntityCard): Reason | undefined {
    if (this.isAssist(hero)) return undefined;
    return whyNot(this.editor.joinerOf(hero), this.joinersOf(this.heroesOf(this.ids)));
  }

  // ---- changes -------------------------------------------------------------------------------------

  /** Whether there is a place for the hero, or a slot if he is one who assists. */
  hasRoomFor(hero: EntityCard): boolean {
    if (this.isAssist(hero)) return this.assistIds.length < MOST_ASSISTS;
    return this.ids.length < this.editor.most && this.freePlaces().length > 0;
  }

  /** False when the hero may not join, or there is no room for him: that the player is told. */
  add(hero: EntityCard, place?: number): boolean {
    const { OId: cardonlyid } = hero;
    const isAssist = this.isAssist(hero);
    if ([...this.ids, ...this.assistIds].includes(cardonlyid) || this.whyNot(hero)) return false;
    if (!this.hasRoomFor(hero)) {
      TipMsg.messageLocal(isAssist ? ASSISTS_ARE_FULL : this.editor.isFull, [this.editor.most]);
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
   * Those who come first take the places, apart from those that are kept, and those who assist their slots. Where nobody
   * could come, those who are there stay.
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

  /** Two places exchange what stands on them. */
  swap(from: number, to: number) {
    const { [from]: one, [to]: other, ...rest } = this.heroes;
    this.heroes = rest;
    if (one) this.heroes[to] = { ...one, postype: to };
    if (other) this.heroes[from] = { ...other, postype: from };
  }

  // ---- the shape -----------------------------------------------------------------------------------

  isClosed(place: number): boolean {
    return !this.places.includes(place);
  }
  private freePlaces(): number[] {
    return this.places.filter((place) => !this.heroes[place]);
  }

  /** Takes a shape, and brings those whose places it doesn't have to free ones. */
  arrange(shape: number) {
    this.shape = shape || FIRST_SHAPE;
    const ofShape = StrUtils.GetNumArr(GetLB('zhenxing_cp').getDetail(this.shape)?.fmts ?? '', '|');
    this.places = this.editor.onAll ? [...new Set([...ofShape, ...allPlaces])] : ofShape;
    const free = this.freePlaces();
    for (const { postype } of Object.values(this.heroes)) {
      if (this.isClosed(postype) && free.length) this.swap(postype, free.shift()!);
    }
  }

  // ---- saving --------------------------------------------------------------------------------------

  /** It isn't saved as it is now. */
  get isChanged(): boolean {
    return this.differsFrom(lineUps.of(this.kind));
  }
  /** The player has changed it himself. */
  get isTouched(): boolean {
    return !!this.begun && this.differsFrom(this.begun);
  }
  private differsFrom({ heroes, assists, lord, shape }: Arranged): boolean {
    return (
      !isSame(this.heroes, heroes) ||
      !isSame(this.assists, assists) ||
      this.lord !== lord ||
      this.shape !== shape
    );
  }

  /** On request it holds for all other line-ups, too. Where nobody waits for it, the editor shows it if it is open by then. */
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
      // The lord brings the one that he was given.
      zhenfatype: lord?.m_ZhenFa ?? 0,
      zhenxingindex: this.shape,
    };
    GlobalRef.send2svr('7.2', lineUp, handler(this.editor, saved));
  }
}

/** Arena, towers, territories and the tea party fight with the main line-up until they have one of their own. */
const LIKE_MAIN: readonly number[] = [
  CardFormatDefine.CardFormatDefine_PVP_ATTACK,
  CardFormatDefine.CardFormatDefine_PVP_DEFENSE,
  CardFormatDefine.CardFormatDefine_LianYuTa,
  CardFormatDefine.CardFormatDefine_ShiLianTa,
  CardFormatDefine.NCFT_SF_ATTACK,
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

/** Whether the same heroes stand in the same places. */
function isSame(one: Units, other: Units): boolean {
  const places = Object.keys({ ...one, ...other }).map(Number);
  return places.every((place) => one[place]?.cardonlyid === other[place]?.cardonlyid);
}
