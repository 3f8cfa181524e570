/** Files of interface sounds and music. */

export const ESoundNames = {
  ESoundNames_UIOAndC: 'ravo_kaiguan.mp3',
  /** A light or pointer moves to the next field. */
  ESoundNames_Wheel: 'wheel.mp3',
  ESoundNames_Dice: 'dice.mp3',
  /** A tap on a button. */
  ESoundNames_BtnSound: 'ravo_dianji.mp3',
  /** Victory. */
  ESoundNames_Succ: 'ravo_shengli.mp3',
  /** Music of the city. */
  ESoundNames_ZhuCheng: 'sgbg_zhucheng.mp3',
  ESoundNames_LevUp: 'ravo_shengji.mp3',
  ESoundNames_GotItem: 'ravo_huode.mp3',
  /** Music of the idle hunt. */
  ESoundNames_AutoHunt: 'sgbg_PVE.mp3',
  /** Music of the guild war. */
  ESoundNames_ClanFight: 'sgbg_clanfight.mp3',
  /** Empty names are silent, as there is no sound file yet. */
  ESoundNames_TaskDone: '',
  /** Defeat. */
  ESoundNames_ShiBai: 'ravo_shibai.mp3',
  ESoundNames_ZhaoHuanStart: '',
  ESoundNames_ZhaoHuanMiddle: '',
  ESoundNames_ZHaoHuanEnd: '',
  ESoundNames_ZhaoHuanOpen: '',
  ESoundNames_XuYuan: '',
  ESoundNames_MERGE_SUC: 'ravo_hechengzb.mp3',
  /** Summons. */
  ZM_PAPER: 'ravo_zhaomu1.mp3',
  ZM_VIDEO: 'ravo_zhaomu2.mp3',
  ZM_SINGLE: 'ravo_zhaomudan.mp3',
  ZM_TEN: 'ravo_zhaomuduo.mp3',
  ZM_RARE_SP: 'ravo_zhaomufanpaiXY2.mp3',
  CLICK_TUJIAN: 'ravo_huode.mp3',
  ESoundNames_TowerDoor: 'ravo_shilianta.mp3',
  ESoundNames_WishEff: 'ravo_xuyuanshu.mp3',
  ESoundNames_HeroDesc: 'ravo_jianjiezhi.mp3',
  ESoundNames_RideUpgrade: 'ravo_zuiqijinjie.mp3',
  ESoundNames_FlagMove: 'ravo_qiziyidong.mp3',
  ESoundNames_YZGONEXT: 'ravo_xuanwo.mp3',
  ESoundNames_UPSTAR: 'ravo_yxshengxing.mp3',
  ESoundNames_UPLEV: 'ZORE_shengji.mp3',
  BGM_GECAO: 'ZORE_bj.mp3',
  ESoundNames_GCBOOM: 'ZORE_baozha.mp3',
  ESoundNames_GCWARN1: 'ZORE_jingbao1.mp3',
  ESoundNames_GCWARN2: 'ZORE_jingbao2.mp3',
  ESoundNames_GCHIT: 'ZORE_pengzhuang.mp3',
  ESoundNames_GCUP: 'ZORE_shengji.mp3',
  ESoundNames_GCITM: 'ZORE_shiqu.mp3',
  ESoundNames_GCDEAD: 'ZORE_siwang.mp3',
  ZM_NOR: 'ravo_zhaomufanpaiPT.mp3',
  ZM_SP: 'ravo_zhaomufanpaiXY.mp3',
} as const;
