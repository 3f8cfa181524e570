/** Types that describe what skills do in a fight. */

/** When a skill works: `cast` is the turn of a rage skill, `always` means permanently. */
export type Moment =
  | 'cast'
  | 'always'
  | 'start'
  | 'roundStart'
  | 'roundEnd'
  | 'normalAttack'
  | 'attack'
  | 'critical'
  /** Before a blow takes effect. */
  | 'aimedAt'
  | 'struck'
  | 'struckBack'
  | 'dying'
  | 'dead'
  | 'foeFell'
  | 'partnerFell'
  | 'someoneFell';

/** Targets: `other` is the unit that caused the moment, `another` is one of its partners. */
export type Whom =
  | { side: 'foes' | 'own'; which: Which; count: number; camp?: number }
  | 'self'
  | 'other'
  | 'another';
export type Which =
  'all' | 'front' | 'back' | 'facing' | 'column' | 'random' | 'weakest' | 'healthiest' | 'fiercest';

export type Deed =
  /** Deals a share of the attack as damage. */
  | 'strike'
  | 'heal'
  | 'shield'
  /** Raises or lowers an attribute. */
  | 'change'
  /** Applies a status, such as stunned or burning. */
  | 'afflict'
  /** Heals every round. */
  | 'regrow'
  /** Removes a bad status. */
  | 'cleanse'
  /** Makes the target act last. */
  | 'delay'
  /** Costs life. */
  | 'pay'
  /** Makes normal attacks ignore a share of the defence. */
  | 'pierce'
  /** Cancels the damage of a blow. */
  | 'avoid'
  /** Takes over a share of the damage to a partner. */
  | 'guard'
  | 'immune'
  /** Makes control end a round earlier. */
  | 'shorten'
  /** Acts before all others in the first round. */
  | 'lead'
  /** Casts the rage skill already in the first turn. */
  | 'enrage'
  /** Moves a good status from a foe to the partner with the highest attack. */
  | 'steal';

export interface Part {
  deed: Deed;
  whom: Whom;
  /** As shares of 1. */
  value: number;
  chance: number;
  /** The attribute that changes, or the status that is applied. */
  of?: number;
  /** Duration of a status. By default it lasts for the whole fight. */
  rounds?: number;
  /** Special properties of a blow. */
  pierce?: number;
  ofLife?: number;
  fellsBelow?: number;
  breaksShields?: boolean;
  againOnKill?: boolean;
  onCritical?: boolean;
}

/** When a skill works, or how many times it counts. */
export interface Condition {
  below?: number;
  above?: number;
  shielded?: boolean;
  /** Only against foes with this status. */
  against?: number;
  /** Only against foes in the back row. */
  behind?: boolean;
  /** Only in every nth round. */
  every?: number;
  /** Counts once for each tenth of life lost, each controlled foe, or each camp in the team. */
  per?: 'tenthLost' | 'controlledFoe' | 'camp';
}

export interface Skill {
  id: number;
  level: number;
  moment: Moment;
  parts: Part[];
  /** Maximum number of uses per fight. */
  times: number;
  /** Maximum number of stacks. */
  maxStacks: number;
  condition?: Condition;
}
