/** Data of creatures, which are heroes and monsters. */

import type { ValueOf } from './ValueOf';

/** Keys of a creature's data. */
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

/** Additional keys of the player's own character. */
export const RoleAttrNames = {
  RA_Equip: 'equipment',
  RA_Skill: 'skills',
  RA_Class: 'class',
  GRADE: 'grade',
} as const;

/** Subjects whose attributes can be computed. */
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

/** Separate hero lists of single modes. */
export const HeroListKind = {
  HK_YuanZheng: 0,
  HK_WuJing: 1,
} as const;
export type HeroListKind = ValueOf<typeof HeroListKind>;

/** Steps of a dialogue during a fight. */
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

/** Emitted when the player's appearance changes. */
export const AvatarCmd = { AC_ChangeFeature: 'SpeChangeFeature' } as const;
