/**
 * Line-up editor for modes in which heroes stay wounded and can be hired. This class serves the
 * expedition, `MgrWuJinFormation` the endless trial. The mode passes the available heroes:
 *
 *   GlobalRef.s_YZFormationMgr.OpenByFmt(FullFormationDef.FF_YuanZheng, heroes, handler(this, this.saved));
 */

import type { Handler } from '#engine';
import { CardFormatDefine, FullFormationDef } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { FALLEN, type Joiner } from '#logic/entity/joining';
import { type LineUp, lineUps, OF_MODES } from '#logic/entity/LineUps';
import { standIns } from '#logic/entity/standIns';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbFullDataFormationInfo, pbSingleFullDataFormationInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { MgrFormation } from '../card/MgrFormation';
import { lifeOf } from './woundedHeroes';

const MAIN = CardFormatDefine.CardFormatDefine_Normal;
const LORDS_PLACE = -1;
const SAVED = 0;

export class MgrYZFormation extends MgrFormation {
  override readonly isAlone = true;
  override readonly takesLent = false;
  /** The displayed line-up. */
  protected m_FormationType = 0;
  /** Called after each save. */
  protected saved: Handler | undefined;
  /** Available heroes by line-up and id. */
  private readonly heroes = new Map<number, ReadonlyMap<number, EntityCard>>();

  protected override takes(): Takes {
    return { ...super.takes(), '7.5': this.sync };
  }

  private sync({ allformation }: pbFullDataFormationInfo) {
    for (const one of allformation) lineUps.syncOfMode(keyOf(one.formationType), read(one));
    if (this === GlobalRef.s_YZFormationMgr) this.RpcTo('formatrefresh');
    this.showChanged();
    // A hired hero has left, and the one that he replaced has returned.
    if (this.isOpen && this.draft.ids.some((id) => !this.getCard(id))) {
      this.ChangeFormationType(this.draft.kind);
    }
  }

  // ---- available heroes -------------------------------------------------------------------------

  SetDic(type: number, heroes: readonly EntityCard[]) {
    this.heroes.set(type, new Map(heroes.map((hero) => [hero.OId, hero])));
    this.Refresh();
  }
  /** The modes don't send assists, as these can't be wounded. */
  override get m_CardCondVec(): readonly EntityCard[] {
    const fighters = this.heroes.get(this.m_FormationType)?.keys() ?? [];
    const assists = EntityCardMgr.getMe().Cards.filter((hero) => this.draft.isAssist(hero));
    const ids = new Set([...fighters, ...assists.map(({ OId }) => OId)]);
    return [...ids].flatMap((id) => this.getCard(id) ?? []);
  }
  /** A hero as the mode knows him. Own heroes must still exist. */
  override getCard(id: number, type = -1): EntityCard | undefined {
    const own = super.getCard(id);
    const hero = this.heroes.get(type < 0 ? this.m_FormationType : type)?.get(id);
    return hero && (own || hero.ext?.hireOnlyId) ? hero : own;
  }

  override joinerOf(hero: EntityCard): Joiner {
    const joiner = super.joinerOf(hero);
    return lifeOf(hero) ? joiner : { ...joiner, against: FALLEN };
  }
  override GetZFScore(hero: EntityCard, fmt?: number): number {
    return hero.ext?.hireScoreVal || super.GetZFScore(hero, fmt);
  }

  // ---- queries from other screens ---------------------------------------------------------------

  /** Whether anyone in the line-up can still fight. */
  canFight(type: number): boolean {
    return this.GetHerosInType(type).some((hero) => lifeOf(hero) > 0);
  }
  protected override savedOf(type: number): LineUp {
    return savedOrMain(type);
  }
  /** The server sends no power of these line-ups, so it is added up. */
  override GetScore(type: number): number {
    const kind = keyOf(type);
    const { heroes, lord } = lineUps.of(kind);
    const scores = Object.values(heroes).map(({ cardonlyid }) => {
      const hero = this.getCard(cardonlyid, type);
      return hero ? this.GetZFScore(hero, kind) : 0;
    });
    return scores.reduce((sum, score) => sum + score, this.powerOf(lord));
  }

  // ---- opening and closing ----------------------------------------------------------------------

  OpenByFmt(type: number, heroes: readonly EntityCard[], saved?: Handler) {
    this.m_FormationType = type;
    this.SetDic(type, heroes);
    this.saved = saved;
    this.Open(keyOf(type));
  }

  override Opened() {
    super.Opened();
    this.uiView!.labTitle.text = FullFormationDef.getName(this.m_FormationType);
  }
  override Closed() {
    super.Closed();
    this.saved = undefined;
  }

  override ChangeFormationType(kind: number) {
    this.draft.load(kind, savedOrMain(this.m_FormationType));
    this.DrawUI();
  }

  // ---- saving -----------------------------------------------------------------------------------

  /** Sends what the player has changed, and always the first line-up, as servers may need one. */
  override Op_Save() {
    const { isTouched, kind } = this.draft;
    const isReady = lineUps.idsIn(kind).length > 0 && this.canFight(this.m_FormationType);
    if (isTouched || !isReady) this.send(this.inThisOpening(this.runSaved));
    else this.saved?.run();
  }
  private runSaved({ dwRet }: OperResult) {
    if (dwRet === SAVED) this.saved?.run();
  }
  /** A save was answered after the editor had closed: refresh it if it was reopened. */
  override savedBefore({ dwRet }: OperResult) {
    if (dwRet === SAVED) this.showSaved();
  }
  protected override keep() {
    this.send(this.inThisOpening(this.kept));
  }
  private send(answered: (answer: OperResult) => void) {
    const { heroes, assists, lord, shape: zhenxingindex } = this.draft;
    const { Only64ID: own } = GlobalData.data;
    const ownerOf = (id: number) => this.getCard(id)?.ext?.hireOnlyId || own;
    const fighters = Object.values(heroes).map(({ cardonlyid, postype: cardpos }) => {
      return { playeronlyid: ownerOf(cardonlyid), cardonlyid, cardpos };
    });
    const helpers = Object.values(assists).map(({ cardonlyid, afpostype: cardpos }) => {
      return { playeronlyid: own, cardonlyid, cardpos, isafcard: true };
    });
    const leads = { playeronlyid: own, cardonlyid: lord, cardpos: LORDS_PLACE };
    const lineUp = {
      formationtype: this.m_FormationType,
      setinfos: [...fighters, ...helpers, ...(lord ? [leads] : [])],
      zhenfatype: lord ? (EntityLeadroleMgr.getMe().getData(lord)?.m_ZhenFa ?? 0) : 0,
      zhenxingindex,
    };
    this.send2svr('7.4', lineUp, answered);
  }
}

const keyOf = (type: number) => type + OF_MODES;

/**
 * The saved line-up, or a copy of the main one with lent heroes replaced by those they stand in
 * for.
 */
function savedOrMain(type: number): LineUp {
  const saved = lineUps.of(keyOf(type));
  if (Object.keys(saved.heroes).length) return saved;
  const main = lineUps.of(MAIN);
  const units = Object.values(main.heroes).map((unit) => {
    const cardonlyid = standIns.ownOf[unit.cardonlyid] ?? unit.cardonlyid;
    return [unit.postype, { ...unit, cardonlyid }] as const;
  });
  return { ...main, heroes: Object.fromEntries(units) };
}

/** The server doesn't store the formation, so use the first one that has these places. */
function read({ formationType, leadcard, cardinfos }: pbSingleFullDataFormationInfo): LineUp {
  const units = cardinfos.map(({ cardinfo, cardpos, isafcard }) => {
    return { cardonlyid: cardinfo!.cardonlyid, cardpos, isafcard };
  });
  const fighters = units.filter(({ isafcard }) => !isafcard);
  const places = fighters.map(({ cardpos }) => cardpos);
  const shape = CmnTable.GetLBList('zhenxing_cp').find(({ fmts }) => {
    const free = StrUtils.GetNumArr(fmts, '|');
    return places.every((place) => free.includes(place));
  });
  return {
    heroes: Object.fromEntries(
      fighters.map(({ cardonlyid, cardpos: postype }) => {
        return [postype, { cardonlyid, postype, belongtype: keyOf(formationType) }];
      }),
    ),
    assists: Object.fromEntries(
      units
        .filter(({ isafcard }) => isafcard)
        .map(({ cardonlyid, cardpos: afpostype }) => [afpostype, { cardonlyid, afpostype }]),
    ),
    lord: leadcard?.godweaponindex ?? 0,
    array: 0,
    shape: shape?.id ?? 0,
  };
}
