/*
 * Plays one player through the skill library over the real request `2.7`, whose first number
 * selects learning (1), strengthening (2) or wearing (3). The steps build on each other: the level
 * rises from 31 to 35, books pay for the skill, and only then can the leader wear it. Power is
 * compared before learning, after learning and after wearing.
 */
import { expect, test } from 'vitest';
import { role } from '../core/accounts';
import { countOf, give } from '../goods';
import { heroOf, leaderOf } from '../player/heroes';
import { powerOf } from '../player/lineUps';
import { teamOf } from '../player/team';
import { enter, start } from '../testClient';
import { library } from './uniqueSkills';

const BOOKS = 480011;
const [SWORD, BELL] = [20001, 20002];

test('a skill is learned once and strengthens all heroes, and those who wear it also use it in fights', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const codeOf = (thequerytype: number, parm1: number, parm2 = 0, parm3 = 0) =>
    ann.codeOf('2.7', { thequerytype, parm1, parm2, parm3 });
  world.run(() => {
    role(player).level = 31;
    library(player).learned = [];
  });

  expect(await codeOf(1, SWORD)).toBe(4);
  world.run(() => {
    role(player).level = 35;
    give(player, `${BOOKS}_18`);
  });
  const id = leaderOf(player);
  const power = () => powerOf(player, heroOf(player, id)!);
  const plain = power();
  const had = countOf(player, BOOKS);
  expect(await codeOf(2, SWORD)).toBe(1);
  expect([await codeOf(1, SWORD), await codeOf(1, SWORD)]).toEqual([0, 1]);
  // Of the two attempts to learn, only the successful one may cost books.
  expect(countOf(player, BOOKS)).toBe(had - 9);
  expect(await codeOf(2, SWORD), 'the next level asks for a higher player').toBe(11);
  const learned = power();
  expect(learned).toBeGreaterThan(plain);

  // The bell was never learned, and the leader lacks the stars for slot 1, so the two refusals
  // have different codes.
  expect([await codeOf(3, id, BELL), await codeOf(3, id, SWORD, 1)]).toEqual([2, 11]);
  expect(await codeOf(3, id, SWORD)).toBe(0);
  expect(power()).toBeGreaterThan(learned);
  const skills = () =>
    teamOf(player, 0).fighters.flatMap((fighter) => fighter.skills.map(([skill]) => skill));
  expect(skills()).toContain(SWORD);
  // Skill 0 empties the slot.
  expect(await codeOf(3, id, 0)).toBe(0);
  expect(skills()).not.toContain(SWORD);
});
