/**
 * What the server tells of the player's line-ups: who stands where in each kind, and how strong they are. Every editor
 * keeps a copy of its own; the main one answers for all others.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { LogicMsgHandler } from '#logic/data/LogicMsgHandler';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { resPath } from '#logic/loader/resTypes';
import type {
  pbAssistFightUnit,
  pbDisPlayFormationSingle,
  pbFormation,
  pbFormationTeam,
  pbFormationUnitDB,
  pbFullDataFormationInfo,
  stSyncFightScore,
} from '#netData';
import type { Views } from '#views';
import { holderOf } from '../../eff/animate/AniSKBase';
import { MgrCmn } from '../../MgrCmn';

/** By the kind of line-up, see `CardFormatDefine`. */
type ByKind<T> = Record<number, T>;
/** By the place on the ground, from 0 to 8, or by the slot of an assist. */
type ByPlace<T> = Record<number, T>;

const MAIN = 0;

export abstract class LineUps extends MgrCmn<Views['yingxiongbuzhen']> {
  /** Heroes who stand in the open editor, saved or not. */
  static m_selectedCardsId: readonly number[] = [];

  _data: ByKind<ByPlace<pbFormationUnitDB>> = {};
  m_afinfos: ByKind<ByPlace<pbAssistFightUnit>> = {};
  /** Lords, 0 for none. */
  m_LordObj: ByKind<number> = {};
  /** The whole record, for its array. */
  _zhenfa: ByKind<pbFormationTeam> = {};
  /** Shapes, see the table "zhenxing_cp". */
  m_ZXIdx: ByKind<number> = {};
  /** Who belongs to each, assists included. */
  m_IdInType: ByKind<ReadonlySet<number>> = {};
  _cp: ByKind<number> = {};
  /** The highest scores ever reached. */
  m_OldScore: ByKind<number> = {};
  /** Heroes as modes show them that have heroes of their own. */
  private readonly m_cardsDisplay = new Map<number, pbDisPlayFormationSingle>();

  /** Files of the main line-up's figures, which are kept ready for the idle scene. */
  private m_LastRefs: string[] | undefined;
  /** A line-up was sent since those were taken. */
  protected m_Reqed = false;

  // ---- questions -----------------------------------------------------------------------------------

  get Data() {
    return this._data;
  }
  get Relic() {
    return this.m_LordObj;
  }
  get selectedCardsId(): readonly number[] {
    return LineUps.m_selectedCardsId;
  }

  /** Whether a hero stands in any line-up, or has been put into the open editor. */
  IsInFormation(id: number): boolean {
    return this.isSelected(id) || this.GetHeroInFmt(id).length > 0;
  }
  IsInFormationType(id: number, type: number): boolean {
    return this.isSelected(id) || !!this.m_IdInType[type]?.has(id);
  }
  private isSelected(id: number): boolean {
    return LineUps.m_selectedCardsId.includes(id);
  }
  GetAllFmt() {
    return this.m_IdInType;
  }
  /** The kinds of line-ups in which a hero stands. */
  GetHeroInFmt(id: number): number[] {
    const kinds = Object.keys(this.m_IdInType).map(Number);
    return kinds.filter((type) => this.m_IdInType[type]!.has(id));
  }
  isAssistCard(id: number): boolean {
    const assists = Object.values(this.m_afinfos).flatMap((slots) => Object.values(slots));
    return assists.some(({ cardonlyid }) => cardonlyid === id);
  }

  /** The heroes of a saved line-up; by place, the list has holes. */
  GetHerosInType(type: number, byPlace = false, _more?: unknown): EntityCard[] {
    const heroes: EntityCard[] = [];
    for (const { cardonlyid, postype } of Object.values(this._data[type] ?? {})) {
      const hero = this.getCard(cardonlyid, type);
      if (hero) heroes[byPlace ? postype : heroes.length] = hero;
    }
    return heroes;
  }
  /** Their places and the camps that they are shown in. */
  getFormationCards(type: number): { pos: number; camp: number }[] {
    return this.GetHerosInType(type, true).flatMap(({ FakeCamp }, pos) => ({
      pos,
      camp: FakeCamp,
    }));
  }
  /** Modes with heroes of their own look there first. */
  getCard(id: number, _type = -1): EntityCard | undefined {
    return CardUtils.getCard(id);
  }
  getCardDisplay(id: number): pbDisPlayFormationSingle | undefined {
    return this.m_cardsDisplay.get(id);
  }

  GetLord(type: number): number {
    return this.m_LordObj[type] ?? 0;
  }
  getZhenfa(type: number): number {
    return this._zhenfa[type]?.zhenfatype ?? 0;
  }
  GetScore(type: number): number {
    return this._cp[type] ?? 0;
  }
  GetOldScore(type: number): number {
    return this.m_OldScore[type] ?? 0;
  }
  getMaxHisScore(): number {
    return Math.max(0, ...Object.values(this.m_OldScore));
  }

  // ---- what the server tells -----------------------------------------------------------------------

  /** All line-ups ("7.1"), in the order of their kinds. */
  updateData({ teams }: pbFormation) {
    teams.forEach((team, type) => {
      const { infos, afinfos } = team;
      this._data[type] = Object.fromEntries(infos.map((unit) => [unit.postype, unit]));
      this.m_afinfos[type] = Object.fromEntries(afinfos.map((unit) => [unit.afpostype, unit]));
      this.m_LordObj[type] = team.godweapon;
      this._zhenfa[type] = team;
      this.m_ZXIdx[type] = team.zhenxingindex;
      this.m_IdInType[type] = new Set([...infos, ...afinfos].map(({ cardonlyid }) => cardonlyid));
    });
    if (this.isMain) this.UpdateHRef();
  }

  /** How strong they are ("2.60"). */
  protected SyncAbi({ scores, topscores }: stSyncFightScore) {
    const score = scores[MAIN];
    const isNews = score !== undefined && (!this._cp[MAIN] || score !== this._cp[MAIN]);
    Object.assign(this._cp, scores);
    Object.assign(this.m_OldScore, topscores);
    if (isNews && this.isMain) {
      LogicMsgHandler.logicmgr?.OnUpdateAbi({ ...GlobalData.Ability, FightScore: score });
    }
  }

  /** Heroes of the modes that have their own ("7.5"). */
  protected updateCardsDisplay({ allformation }: pbFullDataFormationInfo) {
    for (const { cardinfo } of allformation.flatMap(({ cardinfos }) => cardinfos)) {
      if (cardinfo) this.m_cardsDisplay.set(cardinfo.cardonlyid, cardinfo);
    }
  }

  /** Of all copies, this one speaks to the rest of the game. */
  protected get isMain(): boolean {
    return (this as unknown) === GlobalRef.s_FormationMgr;
  }

  /** Keeps the figures of the main line-up in memory, as it is after the login and after each change by the player. */
  private UpdateHRef() {
    if (this.m_LastRefs && !this.m_Reqed) return;
    const before = this.m_LastRefs ?? [];
    const heroes = this.GetHerosInType(MAIN);
    this.m_LastRefs = heroes.map(({ Tpl }) =>
      resPath('avatar', Tpl.sceneModel, `${Tpl.sceneModel}.sk`),
    );
    for (const url of this.m_LastRefs) {
      holderOf(url).checkAddRef(this);
      LoaderTaskFactory.me.GetLoader('avatar').RunWithUrl(url);
    }
    for (const url of before) if (!this.m_LastRefs.includes(url)) holderOf(url).checkDelRef(this);
    this.m_Reqed = false;
  }
}
