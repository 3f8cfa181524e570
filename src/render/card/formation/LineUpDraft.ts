/**
 * The line-up that the player is working on: who is put where, under which shape, lord and array. Nothing of it counts
 * until it is saved and the server has sent it back.
 */

import { CardCampType } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbAssistFightUnit, pbFormationUnitDB } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { TipMsg } from '../../tips/TipMsg';
import { LineUps } from './LineUps';

/** A hero in his place. */
export interface Placed extends pbFormationUnitDB {
  /** The editor that he stands in. */
  man: LineUpDraft;
  /** A hero whom a mode has put there, and whom the player need not own. */
  spe?: boolean;
  card?: EntityCard;
  isNull?: boolean;
}

const SAVED = 0;
const IS_FULL = 210022;
const ASSISTS_ARE_FULL = 210023;
const FIRST_SHAPE = 1;

export abstract class LineUpDraft extends LineUps {
  static readonly s_MaxCards = 5;
  static readonly s_PosMax = 9;
  readonly AssistMax = 3;

  /** The kind of line-up that is edited. */
  _type = 0;
  /** Who stands where. */
  m_SaveInfo: Record<number, Placed> = {};
  m_SaveAssist: Record<number, pbAssistFightUnit> = {};
  m_LordTemp = 0;
  m_ZhenfaV = 0;
  m_ZhenXing = 0;
  /** The places of the shape, in the order in which they are given out. */
  m_BPos: readonly number[] = [];
  /** An assist came or went since their list was drawn. */
  protected AsDiff = false;

  // ---- what the screen shows of it -----------------------------------------------------------------

  abstract UpdateBox(place?: number, isSkipped?: boolean): void;
  abstract RefreshLord(): void;
  abstract RefreshTopInfo(): void;
  abstract RefreshMyFormation(): void;
  abstract RefZF(): void;
  /** Shows on the heroes to choose from who stands and who can't. */
  protected abstract refreshMarks(): void;
  protected abstract showShape(shape: Row<'zhenxing_cp'>): void;
  protected abstract get isForAll(): boolean;
  abstract OnSetFormationRet(code: string, result: number, body: { nParam1: number }): void;

  // ---- who stands in it ----------------------------------------------------------------------------

  /** All of them, assists included. */
  get heroes(): EntityCard[] {
    const ids = [...this.SaveFormations, ...this.SaveAssistHero];
    return ids.flatMap((id) => this.getCard(id) ?? []);
  }
  /** Object ids of those in places. */
  get SaveFormations(): number[] {
    return Object.values(this.m_SaveInfo).map(({ cardonlyid }) => cardonlyid);
  }
  /** Their families: of each, one may come. */
  get SaveCard(): number[] {
    return this.SaveFormations.flatMap((id) => this.getCard(id)?.Sign ?? []);
  }
  get SaveAssistHero(): number[] {
    return Object.values(this.m_SaveAssist).map(({ cardonlyid }) => cardonlyid);
  }

  /** Heroes of this camp don't fight in the line; they wait to help. */
  isAssist({ Camp }: EntityCard): boolean {
    return Camp === CardCampType.CardCampType_HUNDUN && this.hasAssists;
  }
  protected get hasAssists(): boolean {
    return GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
  }

  /** Takes the saved line-up as it is. */
  protected load() {
    const units = Object.values(this._data[this._type] ?? {});
    const known = units.filter(({ cardonlyid }) => this.getCard(cardonlyid));
    this.m_SaveInfo = Object.fromEntries(
      known.map((unit) => [unit.postype, { ...unit, man: this }]),
    );
    this.m_SaveAssist = { ...this.m_afinfos[this._type] };
    this.AsDiff = false;
  }

  // ---- changes -------------------------------------------------------------------------------------

  /** Whether a hero may join now; one that may not is grey, and is left out when places are filled. */
  canAdd2Formamtion(_hero: EntityCard): boolean {
    return true;
  }

  /** False when there is no room for the hero, or for one more of his family. */
  Add(hero: EntityCard, place = -1): boolean {
    if (!this.uiView) return false;
    const isPut = this.isAssist(hero) ? this.addAssist(hero) : this.put(hero, place);
    if (isPut) this.changed(hero);
    return isPut;
  }

  private addAssist({ OId }: EntityCard): boolean {
    if (this.SaveAssistHero.includes(OId)) return false;
    const slots = Array.from({ length: this.AssistMax }, (_, slot) => slot);
    const slot = slots.find((one) => !this.m_SaveAssist[one]);
    if (slot === undefined) return refuse(ASSISTS_ARE_FULL);
    this.m_SaveAssist[slot] = { cardonlyid: OId, afpostype: slot };
    return true;
  }

  private put({ OId, Sign }: EntityCard, wanted: number): boolean {
    if (this.SaveCard.includes(Sign)) return false;
    const isFull = this.SaveFormations.length >= LineUpDraft.s_MaxCards;
    const place = wanted >= 0 ? wanted : this.freePlaces()[0];
    if (isFull || place === undefined) return refuse(IS_FULL);
    this.m_SaveInfo[place] = {
      cardonlyid: OId,
      belongtype: this._type,
      postype: place,
      man: this,
    };
    return true;
  }

  /** Another kind of line-up than this one is the business of editors that show several. */
  Del(hero: EntityCard, otherType = -1): boolean {
    if (otherType >= 0) return false;
    const isGone = remove(this.m_SaveInfo, hero.OId) || remove(this.m_SaveAssist, hero.OId);
    if (isGone) this.changed(hero);
    return isGone;
  }

  private changed(hero: EntityCard) {
    this.AsDiff ||= this.isAssist(hero);
    this.refreshMarks();
    this.UpdateBox();
    this.RefreshMyFormation();
  }

  /** Takes a hero over from another line-up of the same editor. */
  replaceCard(id: number, otherType: number) {
    const hero = this.getCard(id);
    if (hero && this.Add(hero)) this.Del(hero, otherType);
  }

  /** Two places exchange what stands on them. */
  Swap(from: number, to: number, redraw = true) {
    const { [from]: one, [to]: other, ...rest } = this.m_SaveInfo;
    this.m_SaveInfo = rest;
    if (one) this.m_SaveInfo[to] = { ...one, postype: to };
    if (other) this.m_SaveInfo[from] = { ...other, postype: from };
    if (redraw) this.UpdateBox();
  }

  /** A line-up without anybody gets the hero who stands for the player. */
  addLeader() {
    const leader = this.getCard(GlobalData.data.LeaderID);
    if (leader && !this.SaveFormations.length) this.Add(leader);
  }

  // ---- shape, lord and array -----------------------------------------------------------------------

  IsBanned(place: number): boolean {
    return !this.m_BPos.includes(place);
  }
  private freePlaces(): number[] {
    return this.m_BPos.filter((place) => !this.m_SaveInfo[place]);
  }

  get saveFmtShape(): number {
    return this.m_ZhenXing || FIRST_SHAPE;
  }
  set saveFmtShape(shape: number) {
    this.m_ZhenXing = shape || FIRST_SHAPE;
    this.RefreshZhenXing();
  }

  /** Brings those whose places the shape doesn't have to free ones. */
  RefreshZhenXing() {
    const shape = GetLB('zhenxing_cp').getDetail(this.saveFmtShape);
    if (!shape) return;
    this.m_BPos = StrUtils.GetNumArr(shape.fmts, '|');
    const free = this.freePlaces();
    for (const { postype } of Object.values(this.m_SaveInfo)) {
      if (this.IsBanned(postype) && free.length) this.Swap(postype, free.shift()!, false);
    }
    this.UpdateBox();
    this.RefreshTopInfo();
    this.showShape(shape);
  }

  get Relic1(): number {
    return this.m_LordTemp;
  }
  set Relic1(lord: number) {
    this.m_LordTemp = lord;
    this.RefreshLord();
  }
  SetLord(_type: number, lord: number) {
    this.Relic1 = lord;
  }

  get zhenFa(): number {
    return this.m_ZhenfaV;
  }
  set zhenFa(array: number) {
    this.m_ZhenfaV = array;
    this.RefZF();
  }

  // ---- saving --------------------------------------------------------------------------------------

  /** What is saved already counts as saved at once. */
  Op_Save() {
    const { _type } = this;
    if (!this.isChanged()) return this.OnSetFormationRet('7.3', SAVED, { nParam1: _type });
    this.m_Reqed = true;
    this.send2svr('7.2', {
      ftype: _type,
      cardids: Object.values(this.m_SaveInfo).map(({ cardonlyid, postype }) => ({
        cardonlyid,
        belongtype: _type,
        postype,
      })),
      afinfos: Object.values(this.m_SaveAssist),
      godweaponindex: this.Relic1 && GlobalRef.s_Lord.getData(this.Relic1).index,
      zhenfatype: this.zhenFa,
      zhenxingindex: this.saveFmtShape,
      syncother: this.isForAll,
    });
  }

  private isChanged(): boolean {
    const { _type } = this;
    return (
      !isSame(this.m_SaveInfo, this._data[_type]) ||
      !isSame(this.m_SaveAssist, this.m_afinfos[_type]) ||
      this.Relic1 !== this.GetLord(_type) ||
      this.zhenFa !== this.getZhenfa(_type) ||
      this.saveFmtShape !== this.m_ZXIdx[_type]
    );
  }
}

function refuse(reason: number): false {
  TipMsg.messageLocal(reason);
  return false;
}

type Units = Record<number, { cardonlyid: number }>;

function remove(units: Units, id: number): boolean {
  const place = Object.keys(units).find((one) => units[Number(one)]!.cardonlyid === id);
  if (place === undefined) return false;
  delete units[Number(place)];
  return true;
}

/** Whether the same heroes stand in the same places. */
function isSame(one: Units, other: Units = {}): boolean {
  const places = Object.keys({ ...one, ...other }).map(Number);
  return places.every((place) => one[place]?.cardonlyid === other[place]?.cardonlyid);
}
