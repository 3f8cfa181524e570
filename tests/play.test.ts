/*
 * Checks that a second login in the running game shows the new player's level, not the previous
 * one's.
 */
import { expect, test } from 'vitest';
import { play } from './play';
import { find, tap, textsOn, until, wait } from './player';

test('several players log in one after another, each with the given resources', async () => {
  // Level 60 boots the game; level 1 then only resets its login.
  for (const level of [60, 1]) {
    await play({ level, heroes: '100105' });
    await tap('btnAibo');
    await until(() => find('listItems/labName:1'));
    // The heroes come in one by one.
    wait(1000);
    await tap('listItems/labName:1');
    await until(() => find('labLevel'));
    expect(textsOn(find('labLevel')!)).toEqual([`${level}`]);
  }
});
