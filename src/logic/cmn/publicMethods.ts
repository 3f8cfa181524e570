/**
 * Public members that nothing in this repository calls. Other subsystems, hosts and scripts call
 * them by name, so they must stay; the compiler reports those that were renamed or deleted.
 */

import type { Classes } from '../../../build/types/classes';

/** Enumerations have functions, too, but aren't in the class registry. */
interface Known extends Classes {
  /**
   * `typeof import(...)` is the type of the exported value, whose keys include the functions
   * attached to the enumeration; the plain type `AttrKind` would stand for its values instead. As
   * a type query, it loads no module at run time. Functions of a further enumeration can be
   * compared only once it has a line here.
   */
  AttrKind: typeof import('#enmu/AttrKind').AttrKind;
  ColorDyeAide: typeof import('#enmu/ColorDyeAide').ColorDyeAide;
  GroupDefine: typeof import('#enmu/GroupDefine').GroupDefine;
  GuanJunStateDef: typeof import('#enmu/GuanJunStateDef').GuanJunStateDef;
  EquipDefine: typeof import('#enmu/item/EquipDefine').EquipDefine;
  QualityDefine: typeof import('#enmu/item/QualityDefine').QualityDefine;
  ModelDefine: typeof import('#enmu/role/ModelDefine').ModelDefine;
  SexKind: typeof import('#enmu/role/SexKind').SexKind;
  LoginDefine: typeof import('#enmu/startor/LoginDefine').LoginDefine;
  YZTypeDef: typeof import('#enmu/YZTypeDef').YZTypeDef;
}
/**
 * Joins the keys of the class object, its statics, with those of its instances, taken from
 * `prototype`. Without a `prototype` the second half is `never` and drops out of the union.
 * `keyof` sees only public members, including inherited ones: making a listed member private
 * counts as removing it, while deleting an override passes if the base class still has the member.
 */
type MembersOf<Class> = keyof Class | (Class extends { prototype: infer One } ? keyof One : never);
/**
 * The constraint does the checking; the alias then returns `Names` unchanged, so the literal names
 * survive for readers of the type. Without the `?`, each class in `Known` would need an entry.
 * Only names are compared, so a change of parameters or result has to be checked against the
 * callers by hand.
 */
type Checked<Names extends { [Name in keyof Known]?: MembersOf<Known[Name]> }> = Names;

/**
 * For example, the class object of `ChatShareUtils` has the key `getMsg`, so the entry fits. If
 * the method were renamed to `toText`, 'getMsg' would no longer be assignable, and the error would
 * appear at this type argument even if nothing imports `PublicMethods`. All of it is a type and
 * adds nothing to the running program.
 */
export type PublicMethods = Checked<{
  AttrKind:
    | 'getAttrsStrDirect'
    | 'AddAttrsByArray1'
    | 'AddObjAttr'
    | 'copyBaseAttr'
    | 'AttrTypeToJobAttr'
    | 'AttrTypeFromJobAttrType'
    | 'GetSameEquipIndex';
  ColorDyeAide: 'GetCFilter';
  GroupDefine: 'getGroupName';
  GuanJunStateDef:
    | 'GetPeriodResPath'
    | 'GetSubPeriodPathRes'
    | 'GetRoundPeriodResPath'
    | 'GetTextByperiod';
  EquipDefine: 'GetWeightWithInten';
  QualityDefine: 'GetQuaColorStr' | 'GetStarColorResByQua' | 'GetCardBgByStar';
  ModelDefine: 'GetOnlyCardSceneModel';
  SexKind: 'GetSelfSexIcon' | 'GetIconByHead' | 'SetIconByHead';
  LoginDefine: 'SrvName';
  YZTypeDef: 'GetEvtResPath';
  /**
   * `getState` is listed here and for `MgrStage`. Each entry is compared with its own class, so
   * one can't stand in for the other.
   */
  CmnModule:
    | 'getState'
    | 'isDead'
    | 'getBundleID'
    | 'getSymbolicName'
    | 'getRequireBundles'
    | 'end';
  CmnModuleContext: 'setProperties' | 'printProperties' | 'suspend' | 'resume' | 'sleep';
  ModuleManager: 'isActive';
  Notice: 'getName' | 'getBody';
  TotemMgr: 'DestoryTot';
  MgrStage:
    | 'getSky'
    | 'getMaploader'
    | 'getModule'
    | 'getDebug'
    | 'getState'
    | 'setState'
    | 'LockDis'
    | 'UnLockDis';
  /**
   * A static method that returns undefined for content types other than 1, 2 and 3, so callers
   * must be ready for a missing text.
   */
  ChatShareUtils: 'getMsg';
  /**
   * A static getter that asks `ResTypeEm` at each read. Callers read it without parentheses;
   * turning it into a method would keep the name, and so pass this check, but break them.
   */
  ClanDataMgr: 'MyContribute';
  /**
   * This getter forwards to `ClanDataMgr.ClanName`, so it follows changes of `ClanData` without
   * being updated itself.
   */
  GlobalData: 'MyClanName';
  LogicMsgHandler: 'ExUICmd';
  RecordBag: 'getItemsByBaseId';
  /**
   * `keyof` treats fields, accessors and methods alike, so data can be listed as well. It must be
   * declared on the class, however: a property merely attached at run time has no key here.
   */
  RecordCret:
    | 'common'
    | 'name'
    | 'cp'
    | 'ability'
    | 'skills'
    | 'huntSkill'
    | 'rebirthGrade'
    | 'paralysis'
    | 'lifeState'
    | 'stopMove'
    | 'autoDelBuf';
  RecordData:
    | 'IsOper'
    | 'NowStageId'
    | 'OpenServerTimeDelta'
    | 'ExParagS'
    | 'ExParagM'
    | 'jjcPassDay';
  RecordWealth: 'YB';
  CardUtils:
    | 'getBaseAttr'
    | 'getStarTasks'
    | 'getInsAttrByID'
    | 'getNumByCard'
    | 'getZhenfa'
    | 'getRiseTxt';
  EntityCard:
    | 'EntityCardData'
    | 'Insqua'
    | 'endtick'
    | 'cardjb'
    | 'badge'
    | 'HonourAttr'
    | 'addJuexue'
    | 'removeJueXue'
    | 'UpdateBook';
  EntityLeadroleMgr: 'findEntOid';
  FeatureUtils: 'setPortBorderByDis';
  ItemUtils: 'GetCretLB';
  ItemTool: 'splitFromIdCount' | 'querySrvItems' | 'srv2Client';
  LoaderTaskFactory: 'DelLoader';
  NGetter: 'GResPath' | 'inKtxDic';
  TaskLoader: 'DelTaskRef_Once' | 'haveResRef';
  MgrTabLeader: 'view';
  TipReLinkNew: 'reconnectCount' | 'chkRelink' | 'isLogining';
  /**
   * The literals of a union must all be assignable, so a single stale name in this long list fails
   * the whole of `PublicMethods`.
   */
  PlatformHooks:
    | 'updatePakName'
    | 'PlatEvt_LevUp'
    | 'PlatEvt_PlayerInfo'
    | 'PlatEvt_ScoreUp'
    | 'PlatEvt_UserPoint'
    | 'PlatEvt_BackHome'
    | 'PlatEvt_Error'
    | 'PlatEvt_LogOut'
    | 'onEntryVis'
    | 'submitChat'
    | 'AddDest'
    | 'CheckPlatLogin'
    | 'CheckFCM'
    | 'bindPhone'
    | 'authRealName'
    | 'getAppID'
    | 'GetPlatMoney'
    | 'showSVIP'
    | 'showSdkView'
    | 'onConfigUpdate'
    | 'SetShareCfg'
    | 'createClubButton'
    | 'subcribeMessage'
    | 'startRec'
    | 'stopRec'
    | 'shareRec'
    | 'showRwdVideo'
    | 'showBannerAD'
    | 'hideBannerAD'
    | 'showInsertAD'
    | 'showCusAD'
    | 'hideCusAD'
    | 'platGC'
    | 'loadMiniGame'
    | 'disposeMiniGame';
  PlatformInter: 'GetUserData';
  PlatformInterface:
    | 'configGameArgs'
    | 'follow'
    | 'queryFollowState'
    | 'unSrvName'
    | 'platSubscribe'
    | 'isChange'
    | 'hdTranGear'
    | 'PGameIcon'
    | 'query'
    | 'ShareParms'
    | 'GetAdByPos'
    | 'Added2Desk';
  PlatformPayment: 'getPfMoneyStr' | 'isFromBuy';
  PlatformPublisher: 'PlatEvt_LevUp';
  PlatformTavroAZ: 'onConfigUpdate';
  PlatformTavroKS: 'loadSubpack';
  /**
   * The literals follow the spelling of the members. Respelling one both here and on the class
   * would satisfy the check and still break callers that use the old string.
   */
  PlatformTavroWX: 'doCopy' | 'subcribeMessage';
  PlatformWxImpl: 'loadSubpack';
  BootStartor: 'handleCommand';
  LogonMsgHandler: 'OnHistroyGetError';
  ViewLogonToken: 'layTipBoxCB';
  AttrPair: 'isItem' | 'parseToDict';
  IntPair: 'genDictFirst2Obj';
  MgrKHXuanShang: 'Day';
  ManagerActFrame: 'checkActOpen';
  ManagerActivity: 'isBlock';
  MgrSingleActBase: 'm_Info';
  MgrFanPaiAct: 'IsTips';
  MgrNewYearFP: 'IsTips';
  ManagerBossMain: 'view';
  MgrAd: 'randBoxTime' | 'shopTime' | 'checkADLoop';
  MgrJingjichang: 'GetBots';
  MgrBag: 'm_FragDic' | 'GetFragCnt' | 'GetLingshiBag' | 'getSelectItemsByScore' | 'sortCubes';
  MgrActEntry: 'SetBtnRecordState' | 'RecordState';
  MgrActIcons: 'removeBtnCall';
  MgrDiLan: 'tween2Hide';
  MgrFunOpen: 'SamDay';
  FProcMgr: 'GetAtkCampArr' | 'GetTarCampArr';
  MgrFightStatic: 'showStatisticses';
  MgrGuaJi: 'change1';
  MgrGuaJiAbove: 'lay';
  MgrQFight: 'lay';
  RTFightStage: 'posIndex' | 'moved' | 'toFloat' | 'playGirlEff';
  MgrGirlContact: 'selidx';
  MgrBossList: 'TurnOnLast';
  MgrTabBourse: 'view';
  LayCubeUpGrade: 'Del' | 'Delidx';
  MgrCardList: 'GetCardBaseAttrByDisplay';
  MgrCardStore: 'CardDic' | 'GetCardsByLBId' | 'GetCardsByCamp' | 'SortShowArr' | 'maxStar';
  MgrFormation:
    | 'selectedCardsId'
    | 'IsInFormation'
    | 'IsInFormationType'
    | 'GetHeroInFmt'
    | 'isAssistCard'
    | 'GetScore'
    | 'GetOldScore'
    | 'getMaxHisScore'
    | 'GetLord'
    | 'getZhenfa'
    | 'FilterByCamp';
  MgrHeroLay: 'lev' | 'star' | 'getCardFlag';
  MgrLeaderRemould: 'levs';
  TipHeroFashion: 'GetSceneMod';
  MgrChat: 'isAllChannle' | 'GetTarUnRead';
  MgrClanFight: 'isEnrolled' | 'getStateIcon';
  MgrXiaoFeiGun: 'Fmt';
  MgrMingGe: 'getOACost';
  AniEff: 'dir' | 'ChangeRes';
  AniRole: 'init' | 'dir' | 'config' | 'stop' | 'dispose';
  AniSKBase: 'Change' | 'resRef';
  BuffRoleState: 'updateTime';
  EffUtils: 'playBtnEff';
  LayMGEatChoose: 'refreshRadio';
  MgrFateUpGrade: 'openLay';
  MgrMingGeEquip: 'GetAllBag' | 'GetMGLb' | 'GetItmLB' | 'GetAbiByOID' | 'OpenByOID';
  LayMakeEquip: 'GetMe' | 'CardOid';
  MgrLayADPrize: 'Open';
  MgrOnlineRwd: 'canShow';
  MgrOrderGifts: 'currentRound';
  Guide: 'isSysGuide';
  LayGuideTalk: 'isFinish';
  MgrYZFormation: 'GetScore';
  GridBase: 'model' | 'setClickFunciton';
  IconGrid: 'getItemGridL' | 'getGridLByItem' | 'updateCount1' | 'setCostNum' | 'setSwhislevPos';
  ImgApe: 'uiLoading';
  MgrGemChange: 'Open';
  MgrLingBaoInten: 'GetLingBaoScore';
  MgrGodWeaponEquip: 'FindLbGodWeapon' | 'GetAbiByOID';
  MgrHeroEquip: 'UpdateOneEquip' | 'GetAbiByOID' | 'GetScore' | 'ChkRDLs';
  MgrBook: 'GetAbi' | 'getBounsAttr' | 'getSkillsExtraByID' | 'getSkillsExtraByFmt';
  TipItm: 'Open';
  JueXueTips: 'canUpOrQH';
  JueXueUse: 'getMData';
  TuShuGuan: 'getSkillByLev';
  MgrKFJJ: 'GetLBDetail';
  MgrLordLv: 'getImgRes' | 'islrdLvOp' | 'checkRD';
  MgrTabBeauty: 'view';
  MgrShop: 'setIndexBtn' | 'setIndexBtn1';
  MgrRoleSubFun:
    | 'ChkWealthUpdateBinder'
    | 'RAddItmCnt'
    | 'RDelItmCnt'
    | 'getValByType'
    | 'QueryHandUpLv'
    | 'BotIcon'
    | 'SetBotBorder'
    | 'ToPlatName';
  MgrTabMarket: 'view' | 'UI';
  MgrCmn: 'LApe' | 'DelRegMsg' | 'RegCmdEncode' | 'RegCmdParse';
  GraphManager: 'checkTip';
  MessageBoxTime: 'Limit';
  MgrAutoGetTask: 'SelIdx';
  MgrBounty: 'isSending';
  ManagerCardPalace: 'ui';
  MgrHuiTuiAndJiChen: 'ui';
  LayFriendSupport: 'type';
  MgrPrivilegeShop: 'checkJiHuo' | 'checkSta' | 'CanJump' | 'GetValueBySPType' | 'GetTimesBySPType';
  MgrRechargeMain: 'view';
  MgrVipPrivilege: 'DailyGot';
  MgrDailyTask: 'GetCJInfo';
  AvatarHandler: 'GetPlayerUIRole' | 'GetPlayerRole';
  MgrLord: 'findTblChar';
  RoleBase:
    | 'relive'
    | 'changeModel'
    | 'AddState_Eff'
    | 'DelState_Eff'
    | 'haveAddedEff'
    | 'changeTitle'
    | 'AddEff_Star';
  RuneTipSkillBox: 'realH';
  CardGrid: 'getStarNum' | 'getStarRes' | 'getStarResBig' | 'getDescNum';
  CostHtml: 'Icon1';
  EffBox: 'playMotion';
  FormatNumBox: 'refreshModel';
  GridBox: 'Row' | 'fold';
  ImgDesc: 'text';
  RTDelayShowList: 'remainedRenderTimer';
  TickHtml: 'tickHtml';
  CardRecommBox: 'GetIsFullStyle' | 'SetOppositeStyle';
  MgrLianYuTaMain: 'max_completed_Floor';
  MgrTowerTabNav: 'OpenIdx';
  MgrShuiJing: 'SlotResType' | 'SlotItmLb';
  /**
   * `closeOffers` needs no entry, because `ClanDataMgr.dispose` calls it in typed code, where a
   * rename is reported at the call. A member belongs in this list when no such call exists.
   */
  StageMgr: 'IsLayTweening' | 'CloseLayInStack' | 'distroyBottomLays' | 'dianjiRange';
  CardProbSummon: 'OpenType';
  SumAniPanel: 'ChangeJump';
  /**
   * Keys are case-sensitive: `GetMe` is a different member from the `getMe` that typed code calls
   * on this class, so neither name covers the other.
   */
  LayRecomHero: 'GetMe' | 'OpenLay';
  MgrSummonTabNav: 'view';
  MgrPushTips: 'openCarry';
  HeroRetTips: 'ui';
  PanelIntro: 'adaptShow';
  TipMsg: 'AddMsgExec';
  MgrCyMain: 'GetPeriodStr';
  MgrMonthCards: 'ActedMonthCard';
  JieDouManager: 'getEarn';
  EconomySrv: 'parseJsonRet';
  LHelp: 'toNextDayTime' | 'ChkNewObj';
  Logger: 'reslog';
  RichTextUtils: 'translateEscapeCode';
  StrUtils:
    | 'rwdGetStr'
    | 'GetNumObj2'
    | 'FmtHtmDetail'
    | 'CheckResID'
    | 'leaveChangeName'
    | 'GetWithDots';
  /**
   * Names match as a whole: `GetCountDownColSimple` doesn't cover `GetCountDownCol`, so both are
   * listed.
   */
  TimerOfSvr: 'GetCountDownCol' | 'GetCountDownColSimple' | 'GetDayStartTime';
}>;
