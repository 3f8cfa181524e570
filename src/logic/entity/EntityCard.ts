/**
 * A hero: the player's own, another player's, or one made up for display. The player's own heroes
 * keep their object for as long as the player has them.
 */

import { ifThere } from '#classes';
import { mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import { CretKind } from '#enmu/role/CretKind';
import { player } from '#utils/player';
import { GlobalRef } from '../cmn/GlobalRef';
import type { OnlyId } from '../net/onlyId';
import { GetLB, type Row } from '../tables/CmnTable';
import { AttrUtils } from './AttrUtils';
import { CardData, type CardRecord, type JueXue, learnedLevel, playersLevel } from './CardData';
import { Purpose } from './duties';
import { EntitySkill } from './EntitySkill';
import { refusal } from './heroDuties';
import { lineUps } from './LineUps';
import type { SkyBook } from './SkyBook';
import { isSkillOpen } from './starRules';

/** Row of a hero or monster; monsters have fewer fields, and a level. */
export type CardTemplate = Row<'cards_cp'> & { level?: number };

/** Data that a mode adds to a hero: hit points, and the owner of a hired hero. */
interface Ext {
  hpnow?: number;
  hpMax?: number;
  /** Other modes use these names. */
  nowHP?: number;
  maxHP?: number;
  hireOnlyId?: OnlyId;
  hireScoreVal?: number;
}

export class EntityCard {
  /** Belongs to the player. */
  isOwn = false;
  locked = false;
  /** Owner, if it is another player's hero. */
  playerOnlyID: OnlyId = 0;
  /** Skin, 0 for none. */
  m_ShiZhuang = 0;
  /** Neighbours in the list that a panel pages through. */
  Left: EntityCard | undefined;
  Right: EntityCard | undefined;
  /** Marks that screens set on the hero. */
  objData: Record<string, unknown> = {};

  private m_CData: CardData;
  private _Lb: CardTemplate | undefined;
  private m_Ext: Ext | undefined;
  private m_FScore2: number | undefined;
  /** Frame in which the fight score was last computed. */
  private m_lastUpdate = -1;

  constructor(record?: CardRecord | CardData, template?: Row<'cards_cp'> | Row<'guaiwu_cp'>) {
    this.m_CData = dataOf(record);
    this._Lb = (template ?? templateOf(this.m_CData.cardid)) as CardTemplate | undefined;
  }

  get Prev(): EntityCard | undefined {
    return this.Left;
  }
  set Prev(hero: EntityCard | undefined) {
    this.Left = hero;
  }
  get Next(): EntityCard | undefined {
    return this.Right;
  }
  set Next(hero: EntityCard | undefined) {
    this.Right = hero;
  }

  // ---- record ----------------------------------------------------------------------------------

  get Data(): CardData {
    return this.m_CData;
  }
  set Data(data: CardData) {
    this.m_CData = data;
  }

  get EntityCardData(): CardData {
    return this.m_CData;
  }
  set EntityCardData(data: CardData) {
    this.m_CData = data;
  }

  /** Replaces the record. A new star means a new template. */
  UpdateHeroInfo(record: CardRecord | CardData) {
    const { cardid } = this.m_CData;
    this.m_CData = dataOf(record);
    if (this.m_CData.cardid !== cardid) this._Lb = templateOf(this.m_CData.cardid);
    this.forgetScore();
  }

  /** Object id; 0 for made-up heroes. */
  get OnlyID(): number {
    return this.m_CData.cardonlyid;
  }
  set OnlyID(id: number) {
    this.m_CData.cardonlyid = id;
  }
  get OId(): number {
    return this.OnlyID;
  }
  set OId(id: number) {
    this.OnlyID = id;
  }
  get CardID(): number {
    return this.m_CData.cardid;
  }
  get ECardID(): number {
    return this.m_CData.cardid;
  }

  get Lev(): number {
    const level = this.m_CData.lev || this._Lb?.level || 0;
    // The player's own heroes reach the player's level as soon as they are placed; hired and lent
    // ones keep theirs.
    const { isHire, tryUse } = this.m_CData;
    const catchesUp = this.isOwn && !isHire && !tryUse && lineUps.chosen.includes(this.OnlyID);
    return catchesUp ? Math.max(level, playersLevel()) : level;
  }
  get GLev(): number {
    return this.m_CData.insqua;
  }
  get Insqua(): number {
    return this.m_CData.insqua;
  }
  /** Bit mask of completed star tasks. */
  get Task(): number {
    return this.m_CData.task;
  }

  get Assists() {
    return this.m_CData.assists;
  }
  get assistLv() {
    return this.m_CData.assistLv;
  }
  get XinDe() {
    return this.m_CData.xinde;
  }
  get Fates() {
    return this.m_CData.fates;
  }
  get lsitms() {
    return this.m_CData.lsitms;
  }
  get selgm() {
    return this.m_CData.selgm;
  }
  get cube() {
    return this.m_CData.cube;
  }
  get sisCards() {
    return this.m_CData.siscards;
  }
  get link() {
    return this.m_CData.linkid;
  }
  get leaderCamp() {
    return this.m_CData.leaderCamp;
  }
  get isTryUse() {
    return this.m_CData.tryUse;
  }
  get TryUseLb() {
    return this.m_CData.tryUseLB;
  }
  get endtick() {
    return this.m_CData.record.endtick ?? 0;
  }
  get cardjb() {
    return this.m_CData.record.pbAcJB ?? [];
  }
  get badge() {
    return this.m_CData.record.badge ?? [];
  }
  get upLev() {
    return this.m_CData.uplev;
  }
  get graph() {
    return this.m_CData.mingwen;
  }
  get jingJiePlanId() {
    return this.m_CData.jingJiePlanId;
  }
  get ntalentunlocklev() {
    return this.m_CData.ntalentunlocklev;
  }
  get vtalentid() {
    return this.m_CData.vtalentid;
  }
  get glory() {
    return this.m_CData.glory;
  }
  /** The rise skill chosen by the player. */
  get FlySkill() {
    const { immortskillid, immortskilllev } = this.m_CData;
    return { dwBaseId: immortskillid, dwLevel: immortskilllev };
  }

  get ext(): Ext | undefined {
    return this.m_Ext;
  }
  set ext(ext: Ext | undefined) {
    this.m_Ext = ext;
    this.m_CData.isHire = !!ext?.hireOnlyId;
  }

  // ---- template --------------------------------------------------------------------------------

  /** The hero's row; each star has its own. */
  get LB(): CardTemplate {
    return this._Lb as CardTemplate;
  }
  get Tpl(): CardTemplate {
    return this._Lb as CardTemplate;
  }
  get Name(): string {
    return this._Lb?.name ?? '';
  }
  get Star(): number {
    return this._Lb?.star ?? 0;
  }
  get XingLev(): number {
    return this.Star;
  }
  get Quality(): number {
    return this._Lb?.quality ?? 0;
  }
  /** Aptitude. */
  get strength(): number {
    return this._Lb?.zizhi ?? 0;
  }
  get job(): number {
    return this._Lb?.job ?? 0;
  }
  /** Shared by all stars of a hero. */
  get Sign(): number {
    return this._Lb?.sign ?? 0;
  }
  get Camp(): number {
    return this._Lb?.camp ?? 0;
  }
  /** The camp to display; players choose that of the hero that represents them. */
  get FakeCamp(): number {
    const chosen = this.isLeader() && this.leaderCamp;
    return chosen || (this._Lb?.fakecamp ?? 0);
  }
  get HonourAttr(): string {
    return this._Lb?.HonourAttr ?? '';
  }

  get ModelUI(): string {
    return this.modelOf('GetUIMod', 'modelUI', 'uiModel');
  }
  get ModelScene(): string {
    return this.modelOf('GetSceneMod', 'modelScene', 'sceneModel');
  }

  /** The player's own heroes wear their current skin, others the one they were created with. */
  private modelOf(
    service: 'GetUIMod' | 'GetSceneMod',
    ofSkin: 'modelUI' | 'modelScene',
    own: 'uiModel' | 'sceneModel',
  ): string {
    const worn = this.OnlyID && ifThere(GlobalRef.s_CardDisTip)?.[service](this._Lb);
    const skin = this.m_ShiZhuang && GetLB('shizhuang_cp').getDetail(this.m_ShiZhuang)?.[ofSkin];
    return worn || skin || (this._Lb?.[own] ?? '');
  }

  // ---- skills ----------------------------------------------------------------------------------

  /** Skills to display; those that need a higher grade are included, but inactive. */
  get showSkills(): EntitySkill[] {
    return skillsIn(this._Lb?.showSkills).map(([id, level, grade]) => {
      const skill = new EntitySkill(id, level).readTbl();
      skill.act = !this.OnlyID || isSkillOpen(this.Tpl, this.GLev, grade);
      return skill;
    });
  }
  /** Skills used in fights. */
  get skills(): EntitySkill[] {
    return skillsIn(this._Lb?.skills).map(([id, level]) => new EntitySkill(id, level).readTbl());
  }

  get JueXue(): JueXue[] {
    return this.m_CData.juexue;
  }
  /** Updates the levels to those that the player has learned since. */
  updateSkills() {
    for (const skill of this.JueXue) skill.lev = learnedLevel(skill.skillid) || skill.lev;
  }
  getSkillById(id: number): JueXue | undefined {
    return this.JueXue.find(({ skillid }) => skillid === id);
  }
  /** Puts a unique skill into a slot, where it replaces the current one. */
  addJuexue(skillid: number, lev: number, pos: number) {
    const others = this.JueXue.filter((worn) => worn.pos !== pos);
    this.m_CData.juexue = [...others, { skillid, lev, pos }];
  }
  removeJueXue(id: number) {
    this.m_CData.juexue = this.JueXue.filter(({ skillid }) => skillid !== id);
  }
  isCommendLearn(id: number): boolean {
    return !!id && !!this._Lb?.commendLearn?.includes(String(id));
  }

  /** Amulets worn by the hero. */
  get rune(): SkyBook[] {
    return this.m_CData.runes;
  }
  UpdateBook(amulet: SkyBook) {
    const place = this.rune.findIndex(({ onlyid }) => onlyid === amulet.onlyid);
    if (place >= 0) this.rune[place] = amulet;
  }

  // ---- attributes and power --------------------------------------------------------------------

  /** The hero's total attributes, as listed in panels. */
  get Attrs(): Attr[] {
    const attrs = this.workOutAttrs();
    this.m_FScore2 = Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
    this.m_lastUpdate = mainTimer.frame;
    return attrs;
  }
  get AttrFull(): Attr[] {
    return this.Attrs;
  }

  protected workOutAttrs(): Attr[] {
    if (this.isOwn) return AttrUtils.getFinalAttr(AttrDefine.CARD, this.OnlyID);
    const { cardid, task } = this.m_CData;
    const shown = { cardid, cardlev: this.Lev, cardqualev: this.GLev, startask: task };
    return AttrUtils.getBaseAttr(AttrDefine.OBS_CARD, shown);
  }

  /** Fight score, computed at most once per frame. */
  get Cp(): number {
    if (this.m_lastUpdate !== mainTimer.frame) void this.Attrs;
    return this.CP2;
  }
  /** Fight score as last computed, for sorting lists. */
  get CP2(): number {
    if (this.m_FScore2 === undefined) void this.Attrs;
    return this.m_FScore2!;
  }
  set CP2(score: number) {
    this.m_FScore2 = score;
  }

  forgetScore() {
    this.m_FScore2 = undefined;
  }

  // ---- permissions -----------------------------------------------------------------------------

  /** Whether this hero represents the player. */
  isLeader(): boolean {
    return !!this.OnlyID && this.OnlyID === player.record?.LeaderID;
  }

  /** Returns 0 if the hero is available for a `Purpose`, otherwise the reason; see `refusal`. */
  DisMiss(tell = false, purpose: number = Purpose.GIVE_UP, freed?: () => void): number {
    return refusal(this, tell, purpose, freed);
  }
}

function dataOf(record: CardRecord | CardData | undefined): CardData {
  return record instanceof CardData ? record : new CardData(record);
}

function templateOf(id: number): CardTemplate | undefined {
  return id ? (CretKind.GetCardOrMonLoaderBase(id) as CardTemplate | undefined) : undefined;
}

/** Parses "1001_1_0|1002_1_3". */
function skillsIn(cell = ''): number[][] {
  const groups = cell.split('|').map((skill) => skill.split('_').map(Number));
  return groups.filter(([id]) => id);
}
