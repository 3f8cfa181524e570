/** Ways of holding things, each with its own attack in `motions.ts`. */

export type Attack = 'swing' | 'stab' | 'shoot' | 'cast' | 'punch';

interface Weapon {
  /**
   * Picks the blow from `attacks` in `motions.ts`, so every weapon with the same value moves
   * alike.
   */
  attack: Attack;
  /** Angle in degrees by which it leans forward when drawn. */
  lean: number;
}
/**
 * Checks the attack's name in each row below, while the table keeps its exact keys for the type
 * checker.
 */
const weapon = (attack: Attack, lean: number): Weapon => ({ attack, lean });

/**
 * Sword and sabre share one motion and differ only in their lean, 38 and 42. Empty hands are an
 * entry too, with a punch and no lean.
 */
export const weapons = {
  none: weapon('punch', 0),
  sword: weapon('swing', 38),
  sabre: weapon('swing', 42),
  greatsword: weapon('swing', 30),
  spear: weapon('stab', 14),
  halberd: weapon('swing', 14),
  trident: weapon('stab', 14),
  axe: weapon('swing', 26),
  hammer: weapon('swing', 24),
  club: weapon('swing', 30),
  staff: weapon('cast', 10),
  bow: weapon('shoot', 8),
  crossbow: weapon('shoot', 88),
  fan: weapon('cast', 30),
  featherFan: weapon('cast', 24),
  flute: weapon('cast', 70),
  lute: weapon('cast', 24),
  brush: weapon('cast', 20),
  whisk: weapon('cast', 30),
  book: weapon('cast', 12),
  orb: weapon('cast', 0),
  umbrella: weapon('cast', 14),
  lantern: weapon('cast', 60),
  gourd: weapon('cast', 20),
  claws: weapon('punch', 78),
  dagger: weapon('stab', 70),
  scythe: weapon('swing', 10),
  broom: weapon('swing', 16),
  ring: weapon('swing', 20),
};
