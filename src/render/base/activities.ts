/** Actions of the activity icons. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Taps } from '#views';

/** The limited of two windows with random offers. */
const LIMITED = 1;

/**
 * Tap handlers by the name of the icon, typed against the scene actIcons; the mixed capitals in
 * the keys are part of those names. Each handler looks up its manager in GlobalRef at the time of
 * the tap, so loading this module needs none of them to exist.
 */
export const activities: Taps<'actIcons'> = {
  btnFund: () => GlobalRef.s_FoundMgr.TurnOn(),
  btnLuxFirst: () => GlobalRef.s_HaoHuaSC.TurnOn(),
  btnDayFirst: () => GlobalRef.s_DayShouChong.TurnOn(),
  // This window and the limited one below belong to different managers but share the way they are
  // opened: 0 is passed here, LIMITED there.
  btnHitRwd: () => GlobalRef.s_QiYu.OpenByOnce(0),
  btnHitRwd2: () => GlobalRef.s_QiYuLimit.OpenByOnce(LIMITED),
  btnLimitShop: () => GlobalRef.s_LimitShop.TurnOn(),
  BtnOrderGift: () => GlobalRef.s_LoopGift.TurnOn(),
  BtnDayRecharge: () => GlobalRef.s_HD_Recharge.TurnOn(),

  btnAddLog: () => GlobalRef.s_HD_TotalLogin.TurnOn(),
  btnlimithdt: () => GlobalRef.s_HD_LimitZhu.TurnOn(),
  btnNewRank: () => GlobalRef.s_HD_NewSvr.TurnOn(),
  btnSevenDay: () => GlobalRef.s_FlyMgr.TurnOn(),
  // Two icons lead to the same manager, here and in the line below, so a change of the target has
  // to be made in both.
  btnChlgBook1: () => GlobalRef.s_FightBook.TurnOn(),
  btnChlg2: () => GlobalRef.s_FightBook.TurnOn(),
  btnFest: () => GlobalRef.s_HD_Fest.TurnOn(),
  btnFree: () => GlobalRef.s_FreeSumonMgr.TurnOn(),
  fateupBtn: () => GlobalRef.s_LieMingMgr.TurnOn(),
  btnraceRank: () => GlobalRef.s_ReceRank.TurnOn(),
  btnJewels: () => GlobalRef.s_ZhuBaoMgr.TurnOn(),
  btnFateRank: () => GlobalRef.s_LieMingRank.TurnOn(),
  // Another pair with one target: this name and the next differ in their capitals and the final
  // letter.
  btnNewCard: () => GlobalRef.s_NewCardsHD.TurnOn(),
  BtnNewCards: () => GlobalRef.s_NewCardsHD.TurnOn(),
  btnHefu: () => GlobalRef.s_HefuHD.TurnOn(),
  btnOptionFanPai: () => GlobalRef.s_ChoseFanPai.TurnOn(),
  btnFate: () => GlobalRef.a_fateTrea.TurnOn(),
  btnKaoShang: () => GlobalRef.s_KaoShang.TurnOn(),
  btnShake: () => GlobalRef.s_Shake.TurnOn(),
  btnLuckyBox: () => GlobalRef.s_luckyBox.TurnOn(),
  BtnHades: () => GlobalRef.s_Hades.TurnOn(),
  BtnOpenServe: () => GlobalRef.s_HD_OpenSvr.TurnOn(),
  BtnBossFight: () => GlobalRef.s_bossmain.TurnOn(),
  btnLimit: () => GlobalRef.s_HD_Limit.TurnOn(),
  btnThousand: () => GlobalRef.s_ThousandSummon.TurnOn(),
  btnLegentSummon: () => GlobalRef.s_legendSummon.TurnOn(),
  BtnXinChun: () => GlobalRef.s_HD_XinChun.TurnOn(),
};
