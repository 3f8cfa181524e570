/**
 * Opens features by number, as used by tasks, tutorials, icons, item sources and links in the chat:
 * `GameAction.doAction(118)` opens the mall.
 */

import { type ClassName, classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { managers } from '#logic/cmn/managers';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { composeAll } from '#logic/entity/gems';
import type { Lacked } from '#logic/entity/lackedHero';
import { onlyId } from '#logic/net/onlyId';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import {
  whoBecomes,
  whoCanStrengthen,
  whoGainsByEquipment,
  whoGainsByGrade,
  whoGainsByStar,
  whoIsDressed,
  whoIsForged,
  whoWearsOrnaments,
} from '../card/whoGains';
import { StageMgr } from '../StageMgr';
import { hasTenOrders } from '../summon/tickets';
import { TipMsg } from '../tips/TipMsg';

/**
 * Receives the value of the link or record, and the item or hero that the player is looking for.
 */
interface Action {
  (value: string, thing?: number, lacked?: Lacked): void;
  /** Feature that it opens, if another one unlocks it. */
  feature?: number;
  /** Whether the player is let in, if that takes more than the unlocked feature. */
  letsIn?: () => boolean;
}

/** Managers that open without data. */
type Page = {
  [Field in keyof typeof managers]: (typeof GlobalRef)[Field] extends { TurnOn(): unknown }
    ? Field
    : never;
}[keyof typeof managers];

const open =
  (field: Page): Action =>
  () =>
    GlobalRef[field].TurnOn();

/** Opens a panel that isn't in the registry. */
const panel =
  (name: ClassName): Action =>
  () =>
    classOf(name).getMe().TurnOn();

/** Tab of the hero panel. */
const ORNAMENTS = 6;

/** If the panel is open already, closes windows that would cover it, and puts it above pages. */
function uncoveredHeroPanel() {
  const panel = classOf('MgrHeroLay').getMe();
  if (panel.isOpen) {
    StageMgr.GetMe().closeWindows();
    panel.TurnOn();
  }
  return panel;
}

const heroPage =
  (tab: number, page?: number): Action =>
  () =>
    uncoveredHeroPanel().OpenCardTab(tab, page);

/** Opens a page for the hero who benefits from it now, or for the leader. */
const pageOf =
  (find: () => EntityCard | undefined, page: number): Action =>
  () => {
    const panel = uncoveredHeroPanel();
    const hero = find();
    if (hero) panel.OpenCardTabByOid(hero.OId, 0, page);
    else panel.OpenCardTab(0, page);
  };

/** Opens an upgrade that is available now, or else a hero with equipment to upgrade. */
function growSomebody(): Action {
  if (whoCanStrengthen()) return pageOf(whoCanStrengthen, 3);
  if (whoGainsByGrade()) return pageOf(whoGainsByGrade, 1);
  if (whoGainsByStar()) return pageOf(whoGainsByStar, 2);
  if (composeAll(GlobalRef.s_GemMgr.GetGemBag()).size) return bag('BT_Gem');
  return pageOf(whoIsDressed, 3);
}

const heroList: Action = () => GlobalRef.s_CardBagMgr.openByReset(true);

const bag =
  (tab: 'BT_Itm' | 'BT_Equip' | 'BT_SuiPian' | 'BT_Book' | 'BT_Gem'): Action =>
  () =>
    GlobalRef.s_Bag.OpenBagByType(classOf('MgrBag')[tab]);

const forge =
  (page: keyof typeof managers): Action =>
  () =>
    GlobalRef.s_CombineMgr.openMan(GlobalRef[page]);

/** Shops of the mall are unlocked by the features that bring their points. */
const mall = (page: number, shop?: number): Action => {
  const action: Action = (_, thing) => GlobalRef.s_ShopMgr.OpenType(page, shop, thing);
  action.feature = FunctionID.FID_Shangdian;
  return action;
};

/** Tells the player why a feature is locked. */
const isOpen = (feature: number) => GlobalRef.s_FOpen.LayCanOpen(feature);

const notYet: Action = () => TipMsg.messageLocal(201147);

const actions: Record<number, Action> = {
  // ---- city and services -----------------------------------------------------------------------
  2: goHunting,
  84: () => {
    GlobalRef.s_FunEntry.Change2Home();
    GlobalRef.s_KFMgr.TurnOn();
  },
  102: goHome,
  105: goHome,
  19: open('s_FriendMgr'),
  50: () => GlobalRef.s_DayTask.OpenType(0),
  305: () => GlobalRef.s_DayTask.OpenType(1),
  81: (value) => GlobalRef.s_SomeMgr.QueryTarDetail(onlyId(value)),
  190: open('s_ChatMgr'),

  // ---- heroes and formations -------------------------------------------------------------------
  9: open('s_FormationMgr'),
  17: heroList,
  60: pageOf(whoGainsByEquipment, 3),
  61: heroPage(0, 4),
  62: heroPage(0),
  63: () => isOpen(FunctionID.FID_beast) && heroPage(6)(''),
  64: heroPage(3),
  306: () => isOpen(FunctionID.FID_FuJiang) && heroPage(8)(''),
  251: heroPage(5),
  300: open('s_helperHero'),
  301: pageOf(whoGainsByGrade, 1),
  303: (value) => growSomebody()(value),
  304: pageOf(whoIsForged, 3),
  302: (value, _, lacked) => {
    const hero = lacked ? whoBecomes(lacked) : whoGainsByStar();
    // Raising a star takes duplicates, so the summons help if the player can pay for ten.
    const elsewhere = !lacked && hasTenOrders() ? actions[4]! : heroList;
    (hero ? pageOf(() => hero, 2) : elsewhere)(value);
  },

  // ---- campaign and fights ---------------------------------------------------------------------
  3: open('s_QHunt'),
  38: () => GlobalRef.s_WCStepRwd.openShop(),
  145: open('s_WCStepRwd'),
  100: (value) => {
    const fight = GlobalRef.s_RoleViewMgr.fightInfo[Number(value)];
    if (fight?.fightrecord) GlobalRef.s_HandleFight.ParseFightMsg(fight.fightrecord, true);
  },
  144: () => GlobalRef.s_Combat.ReqZhengZhan(),
  265: () => GlobalRef.s_Fight5.celebrateHero(),
  188: () => classOf('TipsStageBoss').getMe().autoOpen(),

  // ---- items and equipment ---------------------------------------------------------------------
  14: forge('s_EquipMerage'),
  20: forge('s_BookMerage'),
  241: forge('s_BookMerage'),
  86: forge('s_LingBaoMerage'),
  141: forge('s_LingBaoMerage'),
  167: forge('s_EquipResolve'),
  53: bag('BT_Gem'),
  54: bag('BT_SuiPian'),
  109: bag('BT_Book'),
  160: bag('BT_Equip'),
  219: bag('BT_Itm'),
  240: bag('BT_Itm'),
  271: () => {
    const hero = whoWearsOrnaments();
    if (hero) uncoveredHeroPanel().OpenCardTabByOid(hero.OId, ORNAMENTS);
  },
  31: open('s_GemIns'),
  57: panel('SelectRunePanel'),
  138: () => {
    GlobalRef.s_Lingshiop.TurnOff();
    GlobalRef.s_JunXu.TurnOn();
  },
  196: () => {
    GlobalRef.s_Lingshiop.TurnOff();
    GlobalRef.s_EquipResolve.TurnOn();
  },

  // ---- summons and lords -----------------------------------------------------------------------
  55: () => GlobalRef.s_SummonMgr.OpenByIdx(1),
  48: () => GlobalRef.s_SummonMgr.OpenByIdx(2),
  4: () => GlobalRef.s_SummonMgr.OpenByIdx(3),
  27: (_, thing) => GlobalRef.s_XuYuanSummon.openFor(thing),
  74: open('s_XuYuanSummon'),
  252: open('s_SummonLimit'),
  257: () => GlobalRef.s_SummonLimit.openGiftLay(),
  11: open('s_Lord'),
  25: open('s_Lord'),
  165: open('m_LordSkill'),
  166: open('s_LongShen'),
  245: () => {
    if (GlobalRef.s_BeautyField.OpenByFighting()) return;
    if (GlobalRef.m_LordLev.HasPass) GlobalRef.s_GirlFriend.TurnOn();
    else if (isOpen(FunctionID.FID_beast) && PlatformInterface.getMe().canPay())
      panel('TipBeautyBoss')('');
  },
  246: () => {
    if (GlobalRef.s_BeautyField.OpenByFighting()) return;
    if (GlobalRef.m_LordLev.HasPass) GlobalRef.s_GirlFriend.OpenTab();
    else notYet('');
  },

  // ---- hero upgrades ---------------------------------------------------------------------------
  56: open('s_CardBack'),
  164: open('s_CardRecovery'),
  28: open('s_LieMing'),
  143: open('s_LieMing'),
  83: open('s_ShenDianUStar'),
  104: panel('TuShuGuan'),
  168: open('s_Crystal'),
  163: () => GlobalRef.s_Crystal.OpenByIdx(1),
  213: () => isOpen(FunctionID.FID_Cube) && classOf('LayCubeChange').getMe().OpenLay(),
  217: Object.assign(open('s_BeastFight'), { letsIn: () => GlobalRef.s_BeastFight.hasBeast }),
  247: open('s_YiTi'),
  253: panel('MgrUnBindHero'),

  // ---- towers, dungeons and bosses -------------------------------------------------------------
  7: open('m_TowerMgr'),
  211: open('m_TowerLianYu'),
  239: open('m_TowerTongTian'),
  8: (_, thing) => GlobalRef.m_DayInsMgr.openFor(thing),
  39: () => GlobalRef.m_DayInsMgr.OpenType(0),
  40: () => GlobalRef.m_DayInsMgr.OpenType(1),
  41: () => GlobalRef.m_DayInsMgr.OpenType(2),
  42: () => GlobalRef.m_DayInsMgr.OpenType(3),
  43: () => GlobalRef.m_DayInsMgr.OpenType(4),
  44: () => GlobalRef.m_InsMgr.SwitchOnOff(),
  99: open('m_InsMgr'),
  236: () => isOpen(FunctionID.FID_RiChangIns) && GlobalRef.m_InsMgr.TurnOn(),
  47: () => {
    const expedition = GlobalRef.s_YuanZhengMgr;
    if (expedition.stageLev > 0) return expedition.TurnOn();
    // Opens the mine first, as it would close the window otherwise.
    GlobalRef.m_InsMgr.openThen(handler(expedition, expedition.CanChoose));
  },
  34: open('s_WuJingMgr'),
  65: open('s_Baozi'),
  68: panel('LayCYTop'),
  88: panel('LayCYBoss'),
  131: open('s_KF_City'),
  157: open('s_KF_City'),
  132: open('s_WSjisi'),
  133: open('s_KF_GodFight'),
  152: open('s_JunXu'),
  147: open('s_BossList'),
  169: open('s_PBoss'),
  187: open('s_FightBook'),
  208: open('s_Grab'),
  234: () => GlobalRef.jieDouManager.open(),
  155: () => isOpen(FunctionID.FID_GXHJ) && GlobalRef.s_Adventure.TurnOn(),

  // ---- arenas and other players ----------------------------------------------------------------
  6: open('s_RaceMgr'),
  10: () => GlobalRef.s_PK1Mgr.OpenIdx(),
  13: Object.assign(() => GlobalRef.s_KF_Race.enter(), {
    letsIn: () => GlobalRef.s_KF_Race.isOpenToday,
  }),
  33: (whose) => {
    if (whose) classOf('LayChaoFanSeasonInfo').getMe().openOf(onlyId(whose));
    else GlobalRef.s_KingRoad.TurnOn();
  },
  69: open('s_KF_Chapion'),
  90: (value) => GlobalRef.s_Video.replay(16, Number(value), 2),
  101: (value) => {
    const [id = '', type = 0] = value.split('_');
    GlobalRef.s_Video.replay(Number(type), onlyId(id), 2);
  },
  75: (value) => {
    const hero = GlobalRef.s_ChatMgr.displayByChatMsg(Number(value));
    if (hero) classOf('MgrCardInfo').getMe().OpenCardLay(hero);
  },

  // ---- guild -----------------------------------------------------------------------------------
  1: (value) => GlobalRef.send2svr('6.6', { clanID: Number(value) }),
  15: open('s_ClanSkill'),
  16: panel('PanelClanDonate'),
  21: open('s_ClanMgr'),
  22: open('s_ClanBoss'),
  32: open('s_clanFightEnroll'),
  198: (value) => GlobalRef.s_fm.reqJoin(onlyId(value)),
  242: () => {
    GlobalRef.s_ClanMgr.TurnOn();
    mainTimer.once(200, actions, openSealing);
  },
  248: () => {
    const battle = GlobalRef.s_ClanBattleMgr;
    if (!ClanDataMgr.CalnId) GlobalRef.s_ClanMgr.SwitchOnOff();
    else GlobalRef.s_FunEntry.SwitchOnOffMgr(battle.isOpen ? battle : GlobalRef.s_ClanMgr);
  },

  // ---- welfare and events ----------------------------------------------------------------------
  261: () => GlobalRef.s_FuLi_Sign.openID(1),
  174: () => GlobalRef.s_FuLi_Sign.openID(2),
  177: () => GlobalRef.s_FuLi_Sign.openID(3),
  175: open('s_ZLMgr'),
  176: open('s_MonthFound'),
  189: open('s_GoldMgr'),
  249: open('s_WorShip1'),
  5: open('s_ZhuanPan'),
  46: () => GlobalRef.s_ZhuanPan.OpenByIdx(1),
  192: () => GlobalRef.s_ZhuanPan.OpenByIdx(2),
  263: () => GlobalRef.s_ZhuanPan.OpenByIdx(3),
  114: () => GlobalRef.s_HD_Fest.OpenType(11, 65),
  181: open('s_HD_Limit'),
  182: open('a_fateTrea'),
  250: open('s_OpenBox'),

  // ---- shops -----------------------------------------------------------------------------------
  118: mall(0),
  130: (_, thing) => GlobalRef.s_ShopMgr.OpenLay(thing),
  224: mall(3),
  26: mall(0),
  129: mall(2),
  115: mall(2, 2),
  37: mall(1, 1),
  121: mall(1, 3),
  256: mall(1, 3),
  122: mall(1, 4),
  238: mall(1, 4),
  123: mall(1, 5),
  111: mall(1, 6),
  120: mall(1, 6),
  255: mall(1, 6),
  124: mall(1, 7),
  125: mall(1, 8),
  126: mall(1, 9),
  127: mall(1, 11),
  161: mall(1, 11),
  162: mall(1, 12),
  195: mall(1, 14),
  215: mall(1, 17),
  269: mall(1, 24),
  254: mall(1, 25),
  173: open('s_LimitShop'),
  112: () => isOpen(FunctionID.FID_Xianshishangdian) && GlobalRef.s_LimitShop.openByTag('week'),
  113: () => isOpen(FunctionID.FID_Xianshishangdian) && GlobalRef.s_LimitShop.openByTag('twoWeek'),
  24: open('s_YBShopMgr'),
  172: open('s_SpeRightShop'),
  191: open('s_VipMgr'),
  194: open('m_RShop'),
  237: open('s_TabExchange'),

  // ---- item sources ----------------------------------------------------------------------------
  266: open('s_TabMarket'),
  267: mall(0, 1),
  268: (_, thing) => showOwner(thing),
  270: (_, thing = 0) => classOf('TipExchangeBox').getMe().openFor(thing),
  272: panel('RecastPanel'),
  273: () => {
    goHunting();
    GlobalRef.s_ActIcons.unfold();
  },

  // ---- others ----------------------------------------------------------------------------------
  35: open('s_SMShop'),
  36: open('s_RandYuanZheng'),
  67: open('s_Garden'),
  264: () => isOpen(FunctionID.FID_TianFu) && GlobalRef.s_JiXingGaoZhao.TurnOn(),
  199: open('f_Belief'),
  243: open('f_Belief'),
  200: () => GlobalRef.f_Belief.OpenById(0),
  201: () => GlobalRef.f_Belief.OpenById(1),
  202: () => GlobalRef.f_Belief.OpenById(2),
  203: () => GlobalRef.f_Belief.OpenById(3),
  204: () => GlobalRef.f_Belief.OpenById(4),
  // The panels of these actions don't exist.
  58: notYet,
  116: notYet,
};

function goHome() {
  GlobalRef.s_FunEntry.Change2Home(true);
}
function goHunting() {
  // If the hunt is open already, only closes the panels above it.
  if (GlobalRef.s_Guaji.isOpen) StageMgr.GetMe().CloseFloats();
  else GlobalRef.s_FunEntry.Turn2Combat();
  if (GlobalRef.s_Lord.isOpen) GlobalRef.s_Lord.TurnOff();
}
/** Opens the hero that a treasure belongs to or, if the player lacks them, the ways to get them. */
function showOwner(treasure = 0) {
  const sign = GetLB('lingbaobase_cp').find(treasure)?.card ?? 0;
  const [hero] = CardUtils.getCardsBySign(sign);
  const [template] = GetLB('cards_cp').where({ sign });
  if (hero) uncoveredHeroPanel().OpenCardTabByOid(hero.OId, 0);
  else if (template) classOf('GetWayTip').getMe().openHero({ template: template.id });
}
function openSealing() {
  GlobalRef.s_fm.TurnOn();
}

/**
 * Actions allowed for links in messages of players: they only display something, and never act on
 * behalf of the player who taps them.
 */
const SHOWING = [33, 75, 81, 100, 101, 198];
const APPLY_TO_GUILD = 1;
/** One number, or two joined by "_". */
const NUMBERS = /^\d+(_\d+)?$/;

/** Author of a message with a link. */
interface Origin {
  /** Written by a player, not by the server or the client. */
  isFromPlayer: boolean;
  /** A guild's recruiting message. */
  isRecruiting?: boolean;
}

interface Purpose {
  value?: string;
  thing?: number | undefined;
  lacked?: Lacked | undefined;
}

export class GameAction {
  /** Returns the feature to which a way to get an item leads; 0 for none. */
  static featureOf({ id, funid }: Row<'tujing_cp'>): number {
    return actions[id]?.feature ?? funid;
  }

  /** Whether a way to get an item is open to the player now. */
  static isOpen({ id, funid }: Row<'tujing_cp'>): boolean {
    const isUnlocked = !funid || GlobalRef.s_FOpen.LayCanOpen(funid, false);
    return isUnlocked && (actions[id]?.letsIn?.() ?? true);
  }

  /** Always returns true. Unknown ids have no effect. */
  static doAction(id: number, { value = '', thing, lacked }: Purpose = {}): boolean {
    actions[id]?.(value, thing, lacked);
    return true;
  }

  /**
   * Follows a link such as "101?3_16". Links written by players are limited to the actions above.
   */
  static followLink(target: string, { isFromPlayer, isRecruiting }: Origin) {
    const [, id, value = ''] = /^(\d+)(?:\?(.*))?$/s.exec(target) ?? [];
    const mayAct = SHOWING.includes(Number(id)) || (isRecruiting && Number(id) === APPLY_TO_GUILD);
    if (isFromPlayer && !(mayAct && NUMBERS.test(value))) return;
    if (id) GameAction.doAction(Number(id), { value });
  }
}
