/** What creatures, heroes and monsters alike, are made of. */

import type { ValueOf } from './ValueOf';

/** Keys of a creature's values. */
export const CretAttrNames = {
  COMBAT_POWER: 'combatPower',
  CUR_FURY: 'curRage',
  MAX_FURY: 'maxRage',
  MODEL: 'model',
  MAX_SHIELD: 'maxShield',
  CUR_E_SHIELD: 'curEShield',
  TEMP_ID: 'tmpId',
  LEVEL: 'level',
  SKILLS: 'skills',
  HUNT_SKILL: 'huntSkill',
  STATES: 'states',
  PARALYSIS: 'paralysis',
  BEATEN_DOWN: 'beatenDown',
  ABILITY: 'ability',
  SYS_ATTR_RATE: 'sysAttrRate',
  ON_COMBAT: 'onCombat',
  REBIRTH_GRADE: 'rebirthGrade',
  INS_DATA: 'insData',
  NAME: 'name',
  LIFE_STATE: 'lifeState',
  FEATURE: 'feature',
  INDEX: 'index',
  MAX_HP: 'maxHP',
  CUR_HP: 'curHP',
  CUR_SHIELD: 'curShield',
} as const;

/** Further keys of the player's own role. */
export const RoleAttrNames = {
  RA_Equip: 'equipment',
  RA_Skill: 'skills',
  RA_Class: 'class',
  GRADE: 'grade',
} as const;

/** Whose attributes the server is asked for. */
export const AttrDefine = {
  /** A hero. */
  CARD: 1,
  /** A lord. */
  RELIC: 2,
  /** Another player's hero. */
  OBS_CARD: 3,
  /** Another player's lord. */
  OBS_RELIC: 4,
} as const;
export type AttrDefine = ValueOf<typeof AttrDefine>;

/** Lists of heroes that a mode keeps apart. */
export const HeroListKind = {
  HK_YuanZheng: 0,
  HK_WuJing: 1,
} as const;
export type HeroListKind = ValueOf<typeof HeroListKind>;

/** Steps of a scene in a fight. */
export const LvlStepType = {
  ST_Speak: 1,
  /** Revive. */
  ST_Fuhuo: 2,
  ST_RAlter: 3,
  ST_Skill: 4,
  /** Effect. */
  ST_Eff: 5,
  ST_Talk: 6,
} as const;
export type LvlStepType = ValueOf<typeof LvlStepType>;

/** Raised when the looks of the player's role change. */
export const AvatarCmd = { AC_ChangeFeature: 'SpeChangeFeature' } as const;
