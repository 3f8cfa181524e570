/** What skills do in a fight. */

/** When a skill works: `cast` is a rage skill's own turn, `always` needs no moment. */
export type Moment =
  | 'cast'
  | 'always'
  | 'start'
  | 'roundStart'
  | 'roundEnd'
  | 'normalAttack'
  | 'attack'
  | 'critical'
  /** Before a blow does anything. */
  | 'aimedAt'
  | 'struck'
  | 'struckBack'
  | 'dying'
  | 'dead'
  | 'foeFell'
  | 'partnerFell'
  | 'someoneFell';

/** To whom something is done; `other` is whom the moment is about, `another` somebody beside him. */
export type Whom =
  | { side: 'foes' | 'own'; which: Which; count: number; camp?: number }
  | 'self'
  | 'other'
  | 'another';
export type Which =
  'all' | 'front' | 'back' | 'facing' | 'column' | 'random' | 'weakest' | 'healthiest' | 'fiercest';

export type Deed =
  /** A blow of so much of the attack. */
  | 'strike'
  | 'heal'
  | 'shield'
  /** Raises or lowers an attribute. */
  | 'change'
  /** Stuns, burns and the like. */
  | 'afflict'
  /** Heals every round. */
  | 'regrow'
  /** Takes a bad status away. */
  | 'cleanse'
  /** Makes others act first. */
  | 'delay'
  /** Costs life. */
  | 'pay'
  /** Normal attacks go through so much of the defence. */
  | 'pierce'
  /** Damage does nothing. */
  | 'avoid'
  /** Takes so much of the damage that a partner would suffer. */
  | 'guard'
  /** A status can't touch him. */
  | 'immune'
  /** What controls him is over so many rounds earlier. */
  | 'shorten'
  /** Acts before all others in the first round. */
  | 'lead'
  /** Casts the rage skill in the first turn already. */
  | 'enrage'
  /** Takes a good status from a foe for the fiercest partner. */
  | 'steal';

export interface Part {
  deed: Deed;
  whom: Whom;
  /** Shares of 1. */
  value: number;
  chance: number;
  /** The attribute that changes, or the status. */
  of?: number;
  /** How many rounds a status holds; without them it stays. */
  rounds?: number;
  /** What makes a blow special. */
  pierce?: number;
  ofLife?: number;
  fellsBelow?: number;
  breaksShields?: boolean;
  againOnKill?: boolean;
  onCritical?: boolean;
}

/** When a skill counts, or how many times. */
export interface Condition {
  below?: number;
  above?: number;
  shielded?: boolean;
  /** Only against foes with this status. */
  against?: number;
  /** Only against foes in the back row. */
  behind?: boolean;
  /** Only in every so many rounds. */
  every?: number;
  /** Once for each tenth of the life that is gone, each foe who is controlled, each camp in the team. */
  per?: 'tenthLost' | 'controlledFoe' | 'camp';
}

export interface Skill {
  id: number;
  level: number;
  moment: Moment;
  parts: Part[];
  /** How many times it works in a fight. */
  times: number;
  /** How often its changes add up. */
  most: number;
  condition?: Condition;
}
