/** Events inside the client, by name, with the bodies that they carry; a new one gets its line here. */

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
  /** The versions of all files are known. */
  ChkResDone: Nothing;
  /** How far a step of loading is; one that failed says why in its text. */
  BCShowProGress: {
    desc: string;
    progress: number;
    curDoor: number;
    maxDoor: number;
    failed: boolean;
  };
  BCShowProgressPic: { flag: boolean };
  ViewGBChange: { bgBmd?: unknown };
  /** The loading view comes back for a map. */
  CityLoading: Nothing;
  /** All schemas are in: go on. */
  Spe_LoadingStep2: Nothing;
  /** Program and schemas are loaded: every manager is made now. */
  Spe_MainLoaded: Nothing;
  /** Tables can be read. */
  LogonCmd_ShowEnd: Nothing;
  /** Loading is done: show the start button, begin to log in. */
  goStart: Nothing;
  LoadingStage1Comp: Nothing;
  ChangeState: 'preloading' | 'normal';
  RestartGame: Nothing;

  // ---- Login and connection --------------------------------------------------------------------

  /** What the channel tells of itself. */
  ChannelChk: ChannelInfo;
  Intern_Login: Nothing;
  Spe_CanDoLogin: Nothing;
  /** Another player comes: what the last one has open closes, and may still ask for something. */
  GoResetLogin: Nothing;
  /** All of that is closed. */
  PlayerGone: Nothing;
  /** The game server has let us in. */
  UIE_LoginOK: Nothing;
  /** Connects to a server; the login server wants a first request at once. */
  Spe_TryToGetCon: { ip: string; port: number; btNeedPreLogin: boolean };
  /** Connects and logs in again with what is known. */
  Spe_ReConn: Nothing;
  /** Sends a body; the notice's type is the message code. */
  Spe_Send2Svr: object | undefined;
  /** The connection is lost. */
  SpeSOffLine: Nothing;

  // ---- The platform around the game ------------------------------------------------------------

  SpeAnalyze: { event: number; role?: string; level?: number | string; param1?: string | number };
  UIE_Config_Update: ShowConf;
  UIE_OnGameFocus: Nothing;
  /** Whether one can pay changed. */
  UIE_UpdateCanPay: Nothing;
  /** The window in which one pays has closed, whether he has paid or not. */
  UIE_PaymentClosed: Nothing;
  /** What is paid back, by price. */
  Update_Subsidy: Subsidies;
  Update_AddShortcut: Nothing;
  SubscribeCb: Nothing;
  /** The player's settings came or changed: bit 4 is for sounds, bit 5 for music. */
  Spe_SoundSeting: number;

  // ---- The player ------------------------------------------------------------------------------

  Spe_CreateMainRole: Nothing;
  UIE_Feature: RoleLooks['feature'];
  /** One part of the player's figure is another one now. */
  SpeChangeFeature: { id: number; type: number; model: number; job: number };
  UIE_MainPlayerAttChange: stCretCharBase;
  UIE_UName: { name: string };
  UIE_MainPExp: stCretValueChange;
  UIE_MainPLev: stCretValueChange;
  UIE_PLevChanged: { oldLv: number; curLv: number };
  UIE_VipLevChange: { value: number } | undefined;
  /** The fight score changed. */
  UIE_AbiChange: { role: RecordCret };
  /** The world level changed. */
  glevChange: Nothing;
  Update_Special_Head: Nothing;
  /** Achievements changed. */
  UChengJiuInfo: Nothing;
  /** The record of the player's guild changed. */
  gradedClan: Nothing;

  // ---- Amounts: any at all, then single ones ---------------------------------------------------

  UIE_URes: stCretValueChange;
  UIE_ResNum: { type: number; value: number };
  UpdateBagWealth: { type: number };
  /** The platform's own money. */
  UIE_CaiZuan_Get: Nothing;
  UIE_TTPoint: stCretValueChange;
  /** Amulet points. */
  UIE_Rune: Pick<stCretValueChange, 'finalValue'>;
  UIE_DScoreChange: stCretValueChange;
  UIE_ZZPoint: stCretValueChange;
  /** Fights that the player liked today. */
  UIE_RecThum: stCretValueChange;
  UIE_dwrChange: stCretValueChange;
  UIE_ZhuanPanPoint: stCretValueChange;
  /** Rebirths of heroes today. */
  UIE_DayReburnTime: stCretValueChange;
  UIE_CJCanGet: stCretValueChange;
  /** What the player has recharged changed. */
  Spe_ChongZhiGengxin: stSendVipYB;

  // ---- Items -----------------------------------------------------------------------------------

  /** Uses an item, by its object id. */
  SpeItmUse: EntityItem['i64Id'];
  UIE_ItemsInit: { btPosition: number };
  UIE_EquipIni: Nothing;
  UIE_ItemUpdate: { btPosition: number; item: EntityItem; oldItem?: EntityItem; tplID: number };
  UIE_EquipItem: { item: EntityItem };
  UIE_TakeOffItem: { item: EntityItem };
  UIE_DeleteItemFinal: { dwPos: number; item: EntityItem; dwBaseId: number };
  UIE_DelItemIcon: { item: EntityItem; dwBaseId: number };
  /** The goods in the bag changed: whoever shows a cost draws it anew. */
  itemCmdUpdateBagItem: ItemChange;
  ItmUpdateEquip: ItemChange;
  /** Amulets, fates and ornaments. */
  UIE_RUNEUPDATE: Nothing;
  UIEFateChange: Nothing;
  UIELSSync: Nothing;
  UIELSDel: Nothing;

  // ---- Heroes and formations -------------------------------------------------------------------

  /** Something about the player's heroes changed, such as a level. */
  cardrefresh: Nothing;
  /** The hero panel drew this hero anew. */
  UIE_CARD_REFRESH: EntityCard;
  formatrefresh: Nothing;
  circleUpdate: Nothing;
  /** His heroes changed, or how many he has. Of goods "itemCmdUpdateBagItem" tells. */
  bagRefresh: Nothing;
  equipBagRefresh: Nothing;
  refreshgraph: Nothing;

  // ---- Single features -------------------------------------------------------------------------

  /** The player has looked at goods that he could buy: their dots rest. */
  waresSeen: Nothing;
  /** It is known which features are open. */
  UIE_ConInited: Nothing;
  /** Features say whether their buttons at the bottom are wanted. */
  UIE_UpdateAutoBottomBtn: Nothing;
  /** A tutorial that waits may begin. */
  DoGuideCheck: Nothing;
  /** The tutorial's hand points at this, or no longer at anything. */
  guidePoints: Node | undefined;
  /** A fight begins on this map, or the last one is over. */
  UIE_MapChanged: Row<'fightfuben_cp'> | undefined;
  /** Puts a line into the chat. */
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
