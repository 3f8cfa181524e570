/** Bosses: those whom each player fights alone, and those who stand against all. */

import { againstAll, alone, BOSSES, fights, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';
import { dayOfStage } from '#logic/entity/bosses';

/** Players have the level of the last one after more than a year. */
const PERSONAL = 50;
const FIRST_LEVEL = 11;

/** The player's level that one asks for. */
export const levelFor = (number: number) => (number === 1 ? FIRST_LEVEL : 5 * (number + 1));
const nameOf = (number: number) => BOSSES[(number - 1) % BOSSES.length]!;

const BY_NIGHT = 20;
/**
 * Each stands where his chapter of the campaign lies: the first ten by day, the next by night, then
 * by day again.
 */
export const personal = fights(InsMapType.IMT_BossGeren, PERSONAL, (number) => ({
  name: nameOf(number),
  ground: ((number - 1) % BY_NIGHT) + 1,
  foes: alone(nameOf(number), levelFor(number)),
}));

/** One for each VIP level, who is always the same toad. */
export const VIP_LEVELS = 15;
export const levelForVip = (number: number) => 15 + 5 * number;
export const vip = fights(InsMapType.IMT_BossVip, VIP_LEVELS, (number) => ({
  name: '金蟾老爷',
  ground: 12,
  foes: alone('金蟾老爷', levelForVip(number)),
}));

// ---- against all --------------------------------------------------------------------------------

/**
 * Those who come back are stronger with each stage, as players are by then; after a year they stay
 * as they are.
 */
const STAGES = 47;

/** Of several grounds each name has its own. */
function forAll(
  map: number,
  names: readonly string[],
  grounds: readonly number[],
  attacks: number,
) {
  const levelAt = (number: number) =>
    regularOn(dayOfStage(Math.floor((number - 1) / names.length)) + 1);
  const who = (number: number) => names[(number - 1) % names.length]!;
  const foes = (number: number) => againstAll(who(number), levelAt(number), attacks);
  const all = fights(map, STAGES * names.length, (number) => ({
    name: who(number),
    ground: grounds[(number - 1) % grounds.length]!,
    foes: foes(number),
  }));
  return { ...all, lifeOf: (number: number) => foes(number)[0]!.life! };
}

export const world = forAll(
  InsMapType.IMT_WordBoss,
  ['吞灯饕餮', '覆海相柳', '夜啼九婴'],
  [12, 14, 20],
  60,
);
export const many = forAll(InsMapType.IMT_DuoRenBoss, ['搬山力士'], [19], 400);

/** With a price on their heads: on the evenings when they are hunted, one follows the other. */
export const WANTED = ['偷月贼王', '假财神', '百面客', '催眠先生'];
export const bounties = forAll(InsMapType.IMT_XuanShangBoss, WANTED, [35], 40);

export const bosses = [personal, vip, world, many, bounties];

export default bosses.flatMap(({ instances }) => instances);
