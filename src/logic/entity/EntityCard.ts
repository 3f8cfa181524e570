/**
 * A hero: one of the player's own, another player's, or one made up to be shown. The player's own stay the same objects
 * as long as he has them.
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

/** The row of a hero; that of a monster has fewer fields, and a level. */
export type CardTemplate = Row<'cards_cp'> & { level?: number };

/** What a mode knows of a hero besides: its hit points, and whose it is when it is hired. */
interface Ext {
  hpnow?: number;
  hpMax?: number;
  /** The same in other modes. */
  nowHP?: number;
  maxHP?: number;
  hireOnlyId?: OnlyId;
  hireScoreVal?: number;
}

export class EntityCard {
  /** One of the player's own. */
  isOwn = false;
  locked = false;
  /** The player whose hero it is, when it isn't one's own. */
  playerOnlyID: OnlyId = 0;
  /** The skin, 0 for none. */
  m_ShiZhuang = 0;
  /** Neighbours in the list through which panels go. */
  Left: EntityCard | undefined;
  Right: EntityCard | undefined;
  /** For marks that a screen puts on the hero. */
  objData: Record<string, unknown> = {};

  private m_CData: CardData;
  private _Lb: CardTemplate | undefined;
  private m_Ext: Ext | undefined;
  private m_FScore2: number | undefined;
  /** The frame in which the fight score was worked out. */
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

  // ---- the record ------------------------------------------------------------------------------

  get Data(): CardData {
    return this.m_CData;
  }
  set Data(data: CardData) {
    this.m_CData = data;
  }

  /** Takes a new record; a new star is a new template. */
  UpdateHeroInfo(record: CardRecord | CardData) {
    const { cardid } = this.m_CData;
    this.m_CData = dataOf(record);
    if (this.m_CData.cardid !== cardid) this._Lb = templateOf(this.m_CData.cardid);
    this.m_FScore2 = undefined;
  }

  /** The object id; 0 for a hero that is made up. */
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
    // Who has stayed at home for some levels catches up as soon as he is placed.
    const catchesUp = this.isOwn && !this.m_CData.isHire && lineUps.chosen.includes(this.OnlyID);
    return catchesUp ? Math.max(level, playersLevel()) : level;
  }
  /** The grade. */
  get GLev(): number {
    return this.m_CData.insqua;
  }
  /** A bit for each star task that is done. */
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
  /** The rise skill that the player chose. */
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

  // ---- the template ----------------------------------------------------------------------------

  /** The hero's row. Its star is a part of it: each star has a row of its own. */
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
  /** The aptitude. */
  get strength(): number {
    return this._Lb?.zizhi ?? 0;
  }
  get job(): number {
    return this._Lb?.job ?? 0;
  }
  /** What all stars of a hero have in common. */
  get Sign(): number {
    return this._Lb?.sign ?? 0;
  }
  get Camp(): number {
    return this._Lb?.camp ?? 0;
  }
  /** The camp that the hero is shown in; the player chooses that of his own. */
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

  /** One's own heroes wear the skin that the player gave them, others the one that they were made with. */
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

  /** The skills that the hero is shown with; those of a higher grade than its own are there, but not active. */
  get showSkills(): EntitySkill[] {
    return skillsIn(this._Lb?.showSkills).map(([id, level, grade]) => {
      const skill = new EntitySkill(id, level).readTbl();
      skill.act = !this.OnlyID || isSkillOpen(this.Tpl, this.GLev, grade);
      return skill;
    });
  }
  /** What the hero fights with. */
  get skills(): EntitySkill[] {
    return skillsIn(this._Lb?.skills).map(([id, level]) => new EntitySkill(id, level).readTbl());
  }

  get JueXue(): JueXue[] {
    return this.m_CData.juexue;
  }
  /** Takes over the levels that the player has learned since. */
  updateSkills() {
    for (const skill of this.JueXue) skill.lev = learnedLevel(skill.skillid) || skill.lev;
  }
  getSkillById(id: number): JueXue | undefined {
    return this.JueXue.find(({ skillid }) => skillid === id);
  }
  isCommendLearn(id: number): boolean {
    return !!id && !!this._Lb?.commendLearn?.includes(String(id));
  }

  /** The amulets that the hero wears. */
  get rune(): SkyBook[] {
    return this.m_CData.runes;
  }
  UpdateBook(amulet: SkyBook) {
    const place = this.rune.findIndex(({ onlyid }) => onlyid === amulet.onlyid);
    if (place >= 0) this.rune[place] = amulet;
  }

  // ---- strength --------------------------------------------------------------------------------

  /** All that the hero is and has got, as panels list it. */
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

  /** The fight score, worked out at most once a frame. */
  get Cp(): number {
    if (this.m_lastUpdate !== mainTimer.frame) void this.Attrs;
    return this.CP2;
  }
  /** The fight score as it was last worked out; by it lists are sorted. */
  get CP2(): number {
    if (this.m_FScore2 === undefined) void this.Attrs;
    return this.m_FScore2!;
  }
  set CP2(score: number) {
    this.m_FScore2 = score;
  }

  // ---- what may be done with it ----------------------------------------------------------------

  /** The hero that stands for the player. */
  isLeader(): boolean {
    return !!this.OnlyID && this.OnlyID === player.record?.LeaderID;
  }

  /** 0 when the hero may be had for a `Purpose`, else why not; see `refusal`. */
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

/** "1001_1_0|1002_1_3" as numbers. */
function skillsIn(cell = ''): number[][] {
  const groups = cell.split('|').map((skill) => skill.split('_').map(Number));
  return groups.filter(([id]) => id);
}
