/**
 * Writes the player's data from the server into the record, and raises the local events that inform
 * features of changes. After a reconnect the server sends everything again.
 */

import { classOf, ifThere } from '#classes';
import { handler, http } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { CmnModuleContext } from '#frame/CmnModuleContext';
import type { Sent } from '#frame/Notice';
import { makeItem } from '#logic/entity/ItemTool';
import type {
  pbNormalResources,
  stCretCharBase,
  stCretDeleteItem,
  stCretUserConfig,
  stCretValueChange,
  stServerBaseInfo,
  stSyncFightScore,
  stVipLevelYB,
} from '#netData';
import { beginOf, dayOf } from '#utils/calendar';
import { gameArgs } from '#utils/gameArgs';
import { player, serverSeconds } from '#utils/player';
import { DAY, HOUR, MINUTE } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import type { BagContents, ItemUpdate, RoleLooks } from '../cusCmd/adapters';
import { CardUtils } from '../entity/CardUtils';
import { EntityCardMgr } from '../entity/EntityCardMgr';
import { EntityItem } from '../entity/EntityItem';
import { ItemUtils } from '../entity/ItemUtils';
import { lineUps } from '../entity/LineUps';
import { makeEach } from '../entity/makeEach';
import { wornEquipment } from '../entity/wornEquipment';
import type { OnlyId } from '../net/onlyId';
import { GetLB } from '../tables/CmnTable';
import { game as tables } from '../tables/game';
import { type Ability, GlobalData } from './GlobalData';
import type { LogicMsgHandler } from './LogicMsgHandler';
import type { RecordBag } from './RecordBag';
import type { Looks, RecordCret } from './RecordCret';
import { RecordData } from './RecordData';
import { ValueChangeType as Value } from './ValueChangeType';

/** Type of creature. */
const PLAYER = 1;

const MAIN = CardFormatDefine.CardFormatDefine_Normal;

/** Positions of items, as numbered in messages. */
const WORN = 1;
const VAULT = 2;
const BAG = 3;
const TREASURE = 4;

/** Amounts that are part of the player's base data. */
const baseAmounts = {
  [Value.VCT_LEVEL]: 'dwLevel',
  [Value.VCT_NOWEXP]: 'i64NowExp',
  [Value.VCT_MAXEXP]: 'i64MaxExp',
  [Value.VCT_NOWGOLD]: 'dwGold',
  [Value.VCT_YB]: 'dwZhuGold',
  [Value.VCT_FSHIP]: 'dwFship',
  [Value.VCT_EXPEDITION_POINTS]: 'EPVal',
  [Value.VCT_JJ_POINTS]: 'jjpoints',
  [Value.VCT_PARTNER_SPIRIT]: 'partnerspirit',
  [Value.VCT_EXPERIENCE]: 'experience',
  [Value.VCT_SHENGWANG]: 'shengwang',
  [Value.VCT_TAKEAWAY]: 'takeawayVal',
  [Value.VCT_XZPOINTS]: 'xzpoints',
  [Value.VCT_DWR_PLAYVAL]: 'dwrplayval',
  [Value.VCT_ZPPOINTS]: 'zppoints',
  [Value.VCT_CONTRIBUTION]: 'contribution',
} as const;

/** Amounts with a separate event for changes. */
const amountEvents: Record<number, AmountEvent> = {
  [Value.VCT_NOWEXP]: 'UIE_MainPExp',
  [Value.VCT_MAXEXP]: 'UIE_MainPExp',
  [Value.VCT_TIANTIPOINT]: 'UIE_TTPoint',
  [Value.VCT_AMULETPOINT]: 'UIE_Rune',
  [Value.VCT_NORMAL_HORN]: 'UIE_DScoreChange',
  [Value.VCT_WAR_HORN]: 'UIE_ZZPoint',
  [Value.VCT_RECORDTHUMBUP]: 'UIE_RecThum',
  [Value.VCT_DWR]: 'UIE_dwrChange',
  [Value.VCT_DWR_PLAYVAL]: 'UIE_dwrChange',
  [Value.VCT_ZPPOINTS]: 'UIE_ZhuanPanPoint',
  [Value.VCT_REBORN_TIMES]: 'UIE_DayReburnTime',
  [Value.VCT_CHARTACH_AWARD_DOT]: 'UIE_CJCanGet',
};
type AmountEvent = {
  [Event in keyof LocalEvents]: stCretValueChange extends LocalEvents[Event] ? Event : never;
}[keyof LocalEvents];

/**
 * Sets when the character was created. The server only sends the number of days, so a more precise
 * known time is kept.
 */
function setCreationTime(days: number, now: number) {
  const latest = now - days * DAY;
  const known = LoginDefine.s_LoginRoleCT;
  if (known > latest || known <= latest - DAY) LoginDefine.s_LoginRoleCT = latest;
}

export class LogicMgr {
  static m_Handler: LogicMsgHandler;
  static m_Rec: RecordData;

  readonly fps = 60;
  private m_bRoleAdded = false;
  private readonly rec = new RecordData();
  /** The player whose amounts and bags are in the record. */
  private owner: OnlyId = 0;
  /** The last announced level. The new one may come with the looks before it is announced. */
  private level = 0;
  /** Start of the next full hour by the server's clock, in seconds. */
  private nextHour = 0;
  private readonly untilHour = new TimerOfSvr();

  constructor(
    private readonly leader: LogicMsgHandler,
    readonly m_Con: CmnModuleContext,
  ) {}

  created() {
    LogicMgr.m_Handler = this.leader;
    LogicMgr.m_Rec = this.rec;
    player.record = this.rec;
    CardUtils.bindBaseAttrs();
    tables.makeItem = makeItem;
    tables.openDay = () => this.rec.SvrOpenDay;
    tables.jobOfHero = jobOfHero;
    this.untilHour.ListenFun = handler(this, (left) => left || this.hourBegins());
  }

  // ---- character -------------------------------------------------------------------------------

  /**
   * Updates a creature's appearance. The first update for the player's own creates the character.
   */
  OnSvrFeature({ dwTmpId, feature }: RoleLooks) {
    const isMain = feature.i64OnlyId === LoginDefine.s_LoginOnlyID;
    const creature = isMain ? this.rec.OpCret : this.rec.CretObj.get(dwTmpId);
    if (!creature) return;
    const before = creature.feature;
    const idBefore = creature.tmpID;
    creature.sv('tmpId', dwTmpId);
    creature.sv('feature', feature);
    creature.sv('level', feature.dwLevel);
    if (!isMain) return;
    creature.sv('name', LoginDefine.s_LoginRoleStr);

    this.rec.CretObj.delete(idBefore ?? 0);
    this.rec.CretObj.set(dwTmpId, creature);
    this.rec.CoinRes.sv(Value.VCT_LEVEL, feature.dwLevel);
    this.level ||= feature.dwLevel;
    this.publish('UIE_Feature', feature);
    if (!this.m_bRoleAdded) this.addRole(creature, feature);
    else if (before?.btCretType === PLAYER) this.compareFigures(creature, before, feature);
  }

  private addRole(role: RecordCret, { btVipLev, Feature }: Looks) {
    role.sv('class', Feature.job);
    this.rec.classes.set(Feature.job, role);
    this.rec.sv('vipTpl', GetLB('vipbase_cp').getDetail(btVipLev));
    this.publish('Spe_CreateMainRole');
    this.publish('UIE_VipLevChange');
    this.m_bRoleAdded = true;
  }

  /** Publishes an event for each part of the figure that has changed. */
  private compareFigures(creature: RecordCret, before: Looks, now: Looks) {
    const { arModels, job } = now.Feature;
    arModels.forEach((model, type) => {
      if (model === before.Feature.arModels[type]) return;
      this.publish('SpeChangeFeature', { id: creature.tmpID!, type, model, job });
    });
  }

  /** The chosen head and body. The server may not send the new looks besides. */
  OnSettings({ headId, bodyId }: stCretUserConfig) {
    const looks = this.rec.OpCret.feature;
    if (!looks) return;
    const head = headId || looks.head;
    const model = bodyId || looks.model;
    if (head === looks.head && model === looks.model) return;
    Object.assign(looks, { head, model, HeadId: head, BodyId: model });
    this.publish('UIE_Feature', looks);
  }

  OnVipChange({ dwVipLevel }: stVipLevelYB) {
    if (this.rec.GetVipLB?.level === dwVipLevel) return;
    this.rec.sv('vipTpl', GetLB('vipbase_cp').getDetail(dwVipLevel));
    const looks = this.rec.OpCret.feature;
    if (looks) looks.btVipLev = dwVipLevel;
    this.publish('UIE_VipLevChange', { value: dwVipLevel });
  }

  SyncBaseInfo(body: stCretCharBase) {
    const { rec } = this;
    const worldLevel = rec.WorldLevel;
    rec.Only64ID = body.onlyid;
    rec.LeaderID = body.selmaincard;
    rec.SvrSecs = body.dwSvrTime;
    this.awaitHour();
    rec.CreateRole = body.rolecreatetime;
    setCreationTime(body.rolecreatetime, body.dwSvrTime);
    rec.WorldLevel = body.worldlev;
    rec.BagSize = body.finalherobagsize;
    rec.BagBuyTime = body.buyherobagcount;
    rec.ReNameTime = body.changenametime;
    rec.arenaWorT = body.arenamobaitime;
    rec.CSGJSWorT = body.csgjsmobai;
    rec.ActPGoldOpen = body.djopen;
    rec.PlatStr = body.platform;
    rec.PlatFormID = body.platformid;
    rec.OpCret.sv('level', body.dwLevel);
    this.level = body.dwLevel;
    for (const [id, field] of Object.entries(baseAmounts)) rec.CoinRes.sv(Number(id), body[field]);
    this.publish('UIE_MainPlayerAttChange', body);
    if (worldLevel && worldLevel !== rec.WorldLevel) this.publish('glevChange');
  }

  OnSvrSync(body: stServerBaseInfo) {
    const { rec } = this;
    rec.IsHefu = body.isMeragedZone;
    rec.HefuTime = body.meragezonetime;
    rec.PlatFormID = body.platid;
    rec.SvrOpenTime = body.svropendate;
    rec.SvrSecs = body.dwSystemTime;
    this.awaitHour();
  }
  /**
   * Waits for the next full hour. It begins immediately if a correction has moved the clock beyond
   * it.
   */
  private awaitHour() {
    const now = serverSeconds();
    const next = HOUR * (Math.floor(now / HOUR) + 1);
    this.nextHour = Math.min(this.nextHour || next, next);
    this.untilHour.StartRun(Math.max(0, this.nextHour - now) * 1000, HOUR * 1000);
  }
  /**
   * Modes open and close at full hours. What the server sends then may arrive while our clock still
   * shows the hour before.
   */
  private hourBegins() {
    this.nextHour = 0;
    this.awaitHour();
    this.publish('UIE_Hour');
  }

  /** The client's clock may be a little late, and would take the new day for yesterday. */
  dayBegins() {
    const { rec } = this;
    const midnight = beginOf(dayOf(rec.SvrSecs) + 1);
    if (midnight - rec.SvrSecs < MINUTE) rec.SvrSecs = midnight;
    this.awaitHour();
  }

  /** The score of the main line-up is the player's power. */
  OnLineUpScores(body: stSyncFightScore) {
    const before = lineUps.scoreOf(MAIN);
    lineUps.syncScores(body);
    EntityCardMgr.getMe().forgetScores();
    const FightScore = lineUps.scoreOf(MAIN);
    if (!before || FightScore !== before) this.OnUpdateAbi({ ...GlobalData.Ability, FightScore });
  }

  OnUpdateAbi(ability: Ability) {
    const role = this.rec.OpCret;
    GlobalData.Ability = ability;
    role.sv('combatPower', ability.FightScore);
    role.sv('ability', ability.Ability);
    role.sv('sysAttrRate', ability.sysAttrRate);
    this.publish('UIE_AbiChange', { role });
  }

  // ---- amounts ---------------------------------------------------------------------------------

  /**
   * Another player starts with nothing, as the server may only send what he has. After a reconnect,
   * the player's amounts stay until new ones replace them.
   */
  reset() {
    const { rec } = this;
    if (this.owner === LoginDefine.s_LoginOnlyID) return;
    this.owner = LoginDefine.s_LoginOnlyID;
    this.level = 0;
    for (const type of Object.values(Value)) if (!(type in baseAmounts)) rec.CoinRes.sv(type, 0);
    for (const type of Object.keys(rec.coinCotainer)) rec.coinCotainer[Number(type)] = 0;
    for (const bag of [rec.Vault, rec.treasure]) bag.fill([]);
  }

  ResCoinChange(body: stCretValueChange) {
    const { type, finalValue } = body;
    this.rec.CoinRes.sv(type, finalValue);
    this.publish('UIE_URes', body);
    const event = amountEvents[type];
    if (event) this.publish(event, body);
    if (type !== Value.VCT_LEVEL) return;
    const oldLv = this.level;
    this.level = finalValue;
    this.rec.OpCret.sv('level', finalValue);
    this.publish('UIE_MainPLev', body);
    if (oldLv && finalValue > oldLv) this.publish('UIE_PLevChanged', { oldLv, curLv: finalValue });
  }

  /** The wheels report their points in a message of their own. */
  setWheelPoints(finalValue: number) {
    this.ResCoinChange({ type: Value.VCT_ZPPOINTS, finalValue, changed: 0, doFlyNum: 0 });
  }

  /** Amounts of resources without a `ValueChangeType`. */
  ResChange({ infos }: pbNormalResources) {
    for (const { resid: type, value } of infos) {
      this.rec.coinCotainer[type] = value;
      this.publish('UIE_ResNum', { type, value });
    }
  }

  /** Requests the balance of the platform's own currency. */
  getCaiZuan() {
    const address = gameArgs.get('getCaiZuanUrl');
    if (!address || !this.rec.Only64ID) return;
    const query = {
      oid: this.rec.Only64ID,
      pf: BootStartorDefine.s_ClientVerStr,
      zoneid: LoginDefine.sid,
    };
    http.post(address, query, { answer: 'json', done: handler(this, this.gotCaiZuan) });
  }

  private gotCaiZuan(answer: { surplus?: number | string } | null) {
    const amount = Number(answer?.surplus ?? Number.NaN);
    if (Number.isNaN(amount)) return;
    this.rec.CoinRes.sv(Value.VCT_RAINBOW_DIAMOND, amount);
    this.publish('UIE_CaiZuan_Get');
  }

  // ---- items -----------------------------------------------------------------------------------

  OnInitBag({ btPosition, arItems }: BagContents) {
    this.bagAt(btPosition)?.fill(makeEach(arItems, ItemUtils.GetItemData));
    this.publish('UIE_ItemsInit', { btPosition });
  }

  /** An item was added, changed or moved. */
  ItemUpdate({ btPosition, item: sent }: ItemUpdate) {
    // Updates may omit what the item is.
    sent.dwBaseId ||= this.bagAt(btPosition)?.items.get(sent.i64Id)?.dwBaseId ?? 0;
    const [told] = makeEach([sent], ItemUtils.GetItemData);
    if (!told) return;
    const id = told.i64Id;
    const place = this.bagAt(btPosition);
    const before = [BAG, VAULT, TREASURE, WORN].find((one) => this.bagAt(one)?.items.has(id));
    if (before && before !== btPosition) this.OnItemDel({ btPosition: before, i64Id: id });

    // Screens hold references to items, so an existing object is updated instead of replaced.
    const held = place?.items.get(id);
    const oldItem = held && Object.assign(new EntityItem(), held);
    if (held) place?.delRef(held);
    const item = held ? Object.assign(held, told) : told;
    place?.add(item);

    const change = { btPosition, item, tplID: item.dwBaseId };
    this.publish('UIE_ItemUpdate', oldItem ? { ...change, oldItem } : change);
    if (before === BAG && btPosition === WORN) this.publish('UIE_EquipItem', { item });
    if (before === WORN && btPosition === BAG) this.publish('UIE_TakeOffItem', { item });
  }

  /** Applies the new state of an item, worn or in the bag, that an answer has brought. */
  changeItem(id: OnlyId, state: Partial<EntityItem>) {
    const btPosition = wornEquipment.pieces.has(id) ? WORN : BAG;
    const item = this.bagAt(btPosition)!.items.get(id);
    if (item) this.ItemUpdate({ btPosition, item: Object.assign(new EntityItem(), item, state) });
  }

  OnItemDel({ btPosition, i64Id }: stCretDeleteItem) {
    const item = this.bagAt(btPosition)?.remove(i64Id);
    if (!item) return;
    this.publish('UIE_DeleteItemFinal', { dwPos: btPosition, item, dwBaseId: item.dwBaseId });
  }

  /** Commands from screens to the record. */
  OnUICmd<Name extends 'SpeItmUse'>(_command: Name, item: LocalEvents[Name]) {
    GlobalRef.send2svr('2.21', { i64id: item, dwCretTmpId: 0 });
  }

  private bagAt(position: number): RecordBag | undefined {
    if (position === BAG) return this.rec.GetBag;
    if (position === VAULT) return this.rec.Vault;
    if (position === WORN) return wornEquipment.bag;
    return position === TREASURE ? this.rec.treasure : undefined;
  }

  private publish<Event extends keyof LocalEvents>(event: Event, ...body: Sent<Event>) {
    RenderMgr._this.HandlerCmdLogic(event, ...body);
  }
}

/**
 * Returns the job of a hero: the given one, or the one in the hero panel, or the wearer of the
 * equipment.
 */
function jobOfHero(hero: unknown, equipment: unknown): number | undefined {
  const shown = ifThere(classOf('MgrHeroLay'))?.getMe().currID;
  const wearer = wornEquipment.wearerOf(equipment as OnlyId);
  const ids = [hero, shown, wearer].map(Number);
  return CardUtils.getCard(ids.find((id) => id > 0) ?? 0)?.job;
}
