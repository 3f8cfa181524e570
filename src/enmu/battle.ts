/** Numbers used in fight records. */

import type { ValueOf } from './ValueOf';

/** Effects of a skill on its target. */
export const BattleResolveEffDefine = {
  BattleResolveEffDefine_Normal: 0,
  /** Absolute guard. */
  BattleResolveEffDefine_SP: 1,
  BattleResolveEffDefine_ReflectDmg: 2,
  BattleResolveEffDefine_OnlyBuf: 3,
  /** Leech. */
  BattleResolveEffDefine_XI: 4,
  BattleResolveEffDefine_RELIVE: 6,
  /** A puppet takes the blow. */
  BattleResolveEffDefine_Muou: 7,
  /** Splash damage. */
  BattleResolveEffDefine_FenLie: 8,
} as const;
export type BattleResolveEffDefine = ValueOf<typeof BattleResolveEffDefine>;

/** Values of `changetype` in fights: how a status changes. */
export const StatusChange = {
  works: 0,
  begins: 1,
  ends: 2,
  removed: 3,
  stacks: 4,
  lasts: 5,
} as const;

/** Ways to cast a skill. */
export const BattleSkillActDefine = {
  BattleSkillActDefine_Normal: 0,
  BattleSkillActDefine_NPreRound: 1,
  BattleSkillActDefine_SPreRound: 3,
  BattleSkillActDefine_Replace: 4,
} as const;
export type BattleSkillActDefine = ValueOf<typeof BattleSkillActDefine>;

/** Kinds of campaign stages. */
export const BattleType = {
  BattleType_Normal: 0,
  /** Elite. */
  BattleType_JingYing: 2,
  BattleType_NewGay: 5,
  BattleType_LBoss: 6,
} as const;
export type BattleType = ValueOf<typeof BattleType>;

/** Kinds of fights, for listing and labelling replays. */
export const TypeOfFight = {
  /** The most watched replays of all kinds. */
  TF_ONLYHOT: -1,
  /** Arena. */
  TF_JJC: 2,
  /** Guild war. */
  TF_ClanFight: 8,
  /** Championship. */
  TF_GUANJUN: 9,
  /** Ladder. */
  TF_LAD: 16,
  /** Friendly duel. */
  TF_FIGHT: 18,
  TF_XUNXIAN: 19,
  /** Challenge book. */
  TF_TIAOZHANSHU: 20,
  /** Cross-server arena. */
  TF_KUAFUJINGJI: 27,
  TF_WARGOD: 28,
  /** Group arena. */
  TF_GROUPJJ: 34,
  TF_DUOQI: 42,
} as const;
export type TypeOfFight = ValueOf<typeof TypeOfFight>;

/** Dimensions of the battlefield. */
export const BattleDefine = {
  BD_ObjCnt: 10,
  BD_MoveDelta: 160,
  DB_CntFlyDelta: 200,
} as const;

/** Bit mask for the circumstances of damage; the highest bit is the sign of the 32-bit number. */
export class BattleDmgDefine {
  static readonly BattleDmgDefine_Normal = 1;
  /** Dodge. */
  static readonly BattleDmgDefine_SHANBI = 2;
  /** Critical hit. */
  static readonly BattleDmgDefine_BAOJI = 4;
  /** Critical heal. */
  static readonly BAOJIZHILIAO = 8;
  /** Block. */
  static readonly BattleDmgDefine_ZUDANG = 16;
  /** Life leech. */
  static readonly BattleDmgDefine_XI = 32;
  /** Backlash. */
  static readonly BattleDmgDefine_FANSHE = 64;
  static readonly BattleDmgDefine_GREEN = 128;
  static readonly BattleDmgDefine_RED = 128;
  static readonly BattleDmgDefine_NOD_DEF = 256;
  static readonly BattleDmgDefine_NOD_PIGU = 512;
  static readonly BattleDmgDefine_NOD_WUDI = 1024;
  static readonly BattleDmgDefine_NOD_WSZS = 2048;
  static readonly BattleDmgDefine_NOD_LBCY = 4096;
  static readonly BattleDmgDefine_NOD_MYSH = 8192;
  static readonly BattleDmgDefine_NOD_SSWJ = 16384;
  static readonly BattleDmgDefine_Invaild_Ctrl = 32768;
  static readonly BattleDmgDefine_NOD_YZMS = 65536;
  static readonly BattleDmgDefine_NOD_ZZMY = 1 << 17;
  static readonly BattleDmgDefine_ZS = 1 << 18;
  /** Damage from a status effect. */
  static readonly BattleDmgDefine_ZHUANGTAI = 1 << 20;
  static readonly BattleDmgDefine_YUANSU = 1 << 21;
  /** Death. */
  static readonly BattleDmgDefine_SIWANG = 1 << 22;
  /** Revival. */
  static readonly BattleDmgDefine_FUHUO = 1 << 30;
  /** Revival of the second kind. */
  static readonly BattleDmgDefine_HUANYANG = 1 << 31;

  static HaveDamageType(mask: number, flag: number): boolean {
    return (mask & flag) !== 0;
  }

  /** Returns the bit for a fighter's kind of revival; 0 for none. */
  static GetReliveDamageType(kind: number): number {
    if (kind === 1) return BattleDmgDefine.BattleDmgDefine_FUHUO;
    return kind === 2 ? BattleDmgDefine.BattleDmgDefine_HUANYANG : 0;
  }

  /** Whether the target was hit by the skill itself, even if it dodged or is immune. */
  static IsDirectInjury(mask: number): boolean {
    return (
      BattleDmgDefine.HaveDamageType(mask, struck) &&
      !BattleDmgDefine.HaveDamageType(mask, passedOn)
    );
  }
}

const struck =
  BattleDmgDefine.BattleDmgDefine_Normal |
  BattleDmgDefine.BattleDmgDefine_SHANBI |
  BattleDmgDefine.BattleDmgDefine_BAOJI |
  BattleDmgDefine.BattleDmgDefine_ZUDANG |
  BattleDmgDefine.BattleDmgDefine_NOD_DEF |
  BattleDmgDefine.BattleDmgDefine_NOD_PIGU |
  BattleDmgDefine.BattleDmgDefine_NOD_WUDI |
  BattleDmgDefine.BattleDmgDefine_NOD_WSZS |
  BattleDmgDefine.BattleDmgDefine_NOD_LBCY |
  BattleDmgDefine.BattleDmgDefine_NOD_MYSH |
  BattleDmgDefine.BattleDmgDefine_NOD_SSWJ |
  BattleDmgDefine.BattleDmgDefine_NOD_YZMS |
  BattleDmgDefine.BattleDmgDefine_NOD_ZZMY;

/** Damage from status effects, or reflected to the attacker. */
const passedOn =
  BattleDmgDefine.BattleDmgDefine_ZHUANGTAI |
  BattleDmgDefine.BattleDmgDefine_FANSHE |
  BattleDmgDefine.BattleDmgDefine_XI;
