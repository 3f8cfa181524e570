/**
 * Events within the client, by name, with the type of their body. New events must be added here.
 */

import type { Node } from '#engine';
import type { RoleLooks } from '#logic/cusCmd/adapters';
import type { RecordCret } from '#logic/data/RecordCret';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { ChannelInfo } from '#logic/plat/channelInfo';
import type { ShowConf } from '#logic/plat/PlatformInterface';
import type { Subsidies } from '#logic/plat/PlatformPayment';
import type { Row } from '#logic/tables/CmnTable';
import type { stCretCharBase, stCretChat, stCretValueChange, stSendVipYB } from '#netData';

type Nothing = undefined;

export interface LocalEvents {
  // ---- Loading ---------------------------------------------------------------------------------

  LoadingStep0: { showStory?: boolean };
  /** The versions of all files are loaded. */
  ChkResDone: Nothing;
  /** Progress of a loading step; the text has the reason if it failed. */
  BCShowProGress: {
    desc: string;
    progress: number;
    curDoor: number;
    maxDoor: number;
    failed: boolean;
  };
  BCShowProgressPic: { flag: boolean };
  ViewGBChange: { bgBmd?: unknown };
  /** Shows the loading screen again for a map. */
  CityLoading: Nothing;
  /** All schemas are loaded; continues loading. */
  Spe_LoadingStep2: Nothing;
  /** Program and schemas are loaded; all managers are created now. */
  Spe_MainLoaded: Nothing;
  /** Tables are loaded. */
  LogonCmd_ShowEnd: Nothing;
  /** Loading is complete; shows the start button and starts the login. */
  goStart: Nothing;
  LoadingStage1Comp: Nothing;
  /** Opens the city: on a new device, character creation has its pictures by now. */
  OpenCity: Nothing;
  ChangeState: 'preloading' | 'normal';
  RestartGame: Nothing;

  // ---- Login and connection --------------------------------------------------------------------

  /** Data from the channel. */
  ChannelChk: ChannelInfo;
  Intern_Login: Nothing;
  Spe_CanDoLogin: Nothing;
  /**
   * Switches to another player: the current one's windows and data are closed, which may still send
   * requests.
   */
  GoResetLogin: Nothing;
  /** Everything of the previous player is closed. */
  PlayerGone: Nothing;
  /** The login on the game server succeeded. */
  UIE_LoginOK: Nothing;
  /**
   * Connects to a server; `btNeedPreLogin` sends the first request of the login server immediately.
   */
  Spe_TryToGetCon: { ip: string; port: number; btNeedPreLogin: boolean };
  /** Reconnects and logs in again with the stored credentials. */
  Spe_ReConn: Nothing;
  /** Sends a message; the notice's type is its code. */
  Spe_Send2Svr: object | undefined;
  /** The request with this code was answered. Listeners have received the answer. */
  UIE_Answered: string;
  /** The connection is lost. */
  SpeSOffLine: Nothing;

  // ---- The platform around the game ------------------------------------------------------------

  SpeAnalyze: { event: number; role?: string; level?: number | string; param1?: string | number };
  UIE_Config_Update: ShowConf;
  UIE_OnGameFocus: Nothing;
  /** Whether payments are possible has changed. */
  UIE_UpdateCanPay: Nothing;
  /** An order was refused, or a payment window was closed, with or without a payment. */
  UIE_PaymentClosed: Nothing;
  /** Refunds by price. */
  Update_Subsidy: Subsidies;
  Update_AddShortcut: Nothing;
  SubscribeCb: Nothing;
  /** The player's settings arrived or changed: bit 4 is for sounds, bit 5 for music. */
  Spe_SoundSeting: number;

  // ---- The player ------------------------------------------------------------------------------

  Spe_CreateMainRole: Nothing;
  UIE_Feature: RoleLooks['feature'];
  /** A part of the player's figure changed. */
  SpeChangeFeature: { id: number; type: number; model: number; job: number };
  UIE_MainPlayerAttChange: stCretCharBase;
  UIE_UName: { name: string };
  UIE_MainPExp: stCretValueChange;
  UIE_MainPLev: stCretValueChange;
  UIE_PLevChanged: { oldLv: number; curLv: number };
  UIE_VipLevChange: { value: number } | undefined;
  /** A full hour has begun by the server's clock: modes open and close then. */
  UIE_Hour: Nothing;
  /** The fight score changed. */
  UIE_AbiChange: { role: RecordCret };
  /** The world level changed. */
  glevChange: Nothing;
  Update_Special_Head: Nothing;
  /** Achievements changed. */
  UChengJiuInfo: Nothing;
  /** The data of the player's guild changed. */
  gradedClan: Nothing;

  // ---- Amounts: the general event, then single ones --------------------------------------------

  UIE_URes: stCretValueChange;
  UIE_ResNum: { type: number; value: number };
  UpdateBagWealth: { type: number };
  /** The platform's own currency. */
  UIE_CaiZuan_Get: Nothing;
  UIE_TTPoint: stCretValueChange;
  /** Amulet points. */
  UIE_Rune: Pick<stCretValueChange, 'finalValue'>;
  UIE_DScoreChange: stCretValueChange;
  UIE_ZZPoint: stCretValueChange;
  /** Number of replays that the player liked today. */
  UIE_RecThum: stCretValueChange;
  UIE_dwrChange: stCretValueChange;
  UIE_ZhuanPanPoint: stCretValueChange;
  /** Number of heroes reborn today. */
  UIE_DayReburnTime: stCretValueChange;
  UIE_CJCanGet: stCretValueChange;
  /** The player's total payments changed. */
  Spe_ChongZhiGengxin: stSendVipYB;

  // ---- Items -----------------------------------------------------------------------------------

  /** Uses an item, given by its object id. */
  SpeItmUse: EntityItem['i64Id'];
  UIE_ItemsInit: { btPosition: number };
  UIE_EquipIni: Nothing;
  UIE_ItemUpdate: { btPosition: number; item: EntityItem; oldItem?: EntityItem; tplID: number };
  UIE_EquipItem: { item: EntityItem };
  UIE_TakeOffItem: { item: EntityItem };
  UIE_DeleteItemFinal: { dwPos: number; item: EntityItem; dwBaseId: number };
  UIE_DelItemIcon: { item: EntityItem; dwBaseId: number };
  /** The goods in the bag changed; displayed costs must be updated. */
  itemCmdUpdateBagItem: ItemChange;
  ItmUpdateEquip: ItemChange;
  /** Amulets, fates and ornaments. */
  UIE_RUNEUPDATE: Nothing;
  UIEFateChange: Nothing;
  UIELSSync: Nothing;
  UIELSDel: Nothing;

  // ---- Heroes and formations -------------------------------------------------------------------

  /** Data of the player's heroes changed, such as a level. */
  cardrefresh: Nothing;
  /** The hero panel has redrawn this hero. */
  UIE_CARD_REFRESH: EntityCard;
  formatrefresh: Nothing;
  circleUpdate: Nothing;
  /**
   * The player's heroes or their number changed. Changes of goods are sent as
   * "itemCmdUpdateBagItem".
   */
  bagRefresh: Nothing;
  equipBagRefresh: Nothing;
  refreshgraph: Nothing;

  // ---- Single features -------------------------------------------------------------------------

  /** The list of unlocked features is loaded. */
  UIE_ConInited: Nothing;
  /** Features report whether their buttons at the bottom are visible. */
  UIE_UpdateAutoBottomBtn: Nothing;
  /** A pending tutorial may start. */
  DoGuideCheck: Nothing;
  /** The node that the tutorial's hand points at, or undefined. */
  guidePoints: Node | undefined;
  /** The map of a fight that starts, or undefined when it has ended. */
  UIE_MapChanged: Row<'fightfuben_cp'> | undefined;
  /** Adds a message to the chat. */
  putNInChat: { notice: Partial<stCretChat> };
  UIE_UpdateChatList: Nothing;
  UIEtowerChange: Nothing;
  UIEtowerLyChange: Nothing;
  UIEtowerTTChange: Nothing;
  /** A privilege changed. */
  spchange: Nothing;
  lecgiftchange: Nothing;
  mrjxchange: Nothing;
}

interface ItemChange {
  type: 'ItmSubInit' | 'ItmSubUpdateOrAdd' | 'ItmSubWear' | 'ItmSubOff' | 'ItmSubDel';
  /** -1 for all. */
  tplID?: number;
  opItem?: EntityItem;
  oldItem?: EntityItem;
}
