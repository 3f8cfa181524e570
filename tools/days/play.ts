/**
 * A session of the simulated player: spends what he has, and fights campaign stages until he gets
 * stuck.
 */

import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../../server/core/accounts';
import { quests } from '../../server/features/quests';
import { starsOf } from '../../server/player/heroes';
import { bestPower } from '../../server/player/lineUps';
import { stagesWon } from '../../server/player/stages';
import { chosenHeroes } from './chosen';
import { collect } from './collect';
import { playModes } from './modes';
import type { Regular } from './Regular';
import { shop } from './shop';
import { strengthen } from './strengthen';
import { rowOf, summon, team } from './summon';

/** Duration of a fight in seconds, and number of defeats after which he stops. */
const FIGHT = 45;
const ENOUGH = 3;
/** Number of victories between upgrades. */
const OFTEN = 5;
const CHALLENGE = 2;
const CAMPAIGN = 1;

/** Returns the stages he has lost. */
export function play(regular: Regular, seconds: number): number[] {
  const lostAt: number[] = [];
  const end = regular.world.now + seconds;
  regular.comeIn();
  improve(regular);
  playModes(regular);
  let { level } = role(regular.player);
  improve(regular);
  for (let fights = 1; regular.world.now < end && lostAt.length < ENOUGH; fights++) {
    const stage = stagesWon(regular.player) + 1;
    if (!regular.ledger.as('campaign', () => fight(regular))) break;
    regular.pass(FIGHT);
    const hasLost = stagesWon(regular.player) < stage;
    if (hasLost) lostAt.push(stage);
    if (hasLost || fights % OFTEN === 0) improve(regular);
    // The new level may have unlocked something.
    if (role(regular.player).level === level) continue;
    level = role(regular.player).level;
    playModes(regular);
  }
  playModes(regular);
  return lostAt;
}

/** Returns false after the last stage. */
const fight = (regular: Regular) =>
  regular.ask('7.14', { opttype: CHALLENGE }) && regular.ask('7.12', { fighttype: CAMPAIGN });

function improve(regular: Regular) {
  const { ledger } = regular;
  collect(regular);
  ledger.as('shop', () => shop(regular));
  ledger.as('summons', () => {
    summon(regular);
    chosenHeroes(regular);
  });
  ledger.as('growth', () => strengthen(regular));
}

export function standing(regular: Regular): string {
  const { player } = regular;
  const { task } = quests(player);
  const quest = CmnTable.GetLBList('renwu_cp').find(({ id }) => id === task)?.name ?? 'all done';
  const { level } = role(player);
  const heroes = team(regular).map((hero) => `${rowOf(hero).name}${starsOf(hero)}`);
  return `level ${level}, stage ${stagesWon(player)}, power ${bestPower(player)}, ${heroes.join(' ')}, ${quest}`;
}
