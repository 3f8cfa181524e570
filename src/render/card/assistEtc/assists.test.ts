/*
 * Plays the client against a server world in one process and compares both sides: the client
 * through managers, panels and taps, the server through `heroes(ann)` and `teamOf(ann, 0)`. Since
 * replies arrive later, the steps wait with `until` for a visible effect before they go on. The
 * two tests build up state from step to step, so their order matters.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { lineUps } from '#logic/entity/LineUps';
import { heroes } from '../../../../server/player/heroes';
import { winStages } from '../../../../server/player/stages';
import { teamOf } from '../../../../server/player/team';
import { answered, comeBack, gift, play } from '../../../../tests/play';
import { placeOf, tap, tapAt, until } from '../../../../tests/player';
import { spending } from '../../../../tests/spending';
import { GetWayTip } from '../../tips/GetWayTip';
import { LayAssistSKUp } from './LayAssistSKUp';

const BEAR = 105705;
/**
 * The `!` only quiets the type checker. Without such a hero the result is undefined, which the
 * first test uses to see whether the boss has arrived.
 */
const own = (template: number) =>
  EntityCardMgr.getMe().Cards.find(({ CardID }) => CardID === template)!;
const heroOf = (id: number) => CardUtils.getCard(id)!;

test('bosses assist once they are unlocked, and the line-up keeps its fighters', async () => {
  const ann = await play({ level: 29, heroes: '100304,100905' });
  ann.world.run(() => winStages(ann, 30));
  const editor = GlobalRef.s_FormationMgr;
  const street = own(100304);
  editor.TurnOn();
  await until(() => editor.isOpen);
  // `slice(1)` keeps the first fighter and copies the list, so removing heroes during the loop
  // can't make it skip one.
  for (const hero of editor.draft.everybody.slice(1)) editor.Del(hero);
  editor.Add(street);
  await tap('btnSave');
  await until(() => lineUps.has(street.OId, 0));
  editor.TurnOff();
  expect(own(BEAR)).toBeUndefined();

  // Level 29 was one short: the boss is absent there and arrives with level 30.
  await gift(ann, { level: 30 });
  await until(() => GlobalRef.s_LevUpMgr.isOpen);
  GlobalRef.s_LevUpMgr.TurnOff();
  await comeBack();
  await until(() => !!own(BEAR));
  expect(heroes(ann).all.filter(({ cardid }) => cardid === BEAR)).toHaveLength(1);
  expect(teamOf(ann, 0).fighters.map(({ template }) => template)).toContain(100304);

  editor.TurnOn();
  await until(() => editor.isOpen);
  expect(editor.draft.ids).toContain(street.OId);
  // The empty assist slot, which switches the editor's list to possible assists.
  await tap('zzBg');
  await tap('btnAuto');
  expect(editor.draft.ids, 'filling the places leaves the fighters').toContain(street.OId);
  await tap('btnSave');
  await until(() => lineUps.isAssist(own(BEAR).OId));
  editor.TurnOff();
  expect(teamOf(ann, 0)).toMatchObject({ assists: [{ chance: 0.15 }, { chance: 0.15 }] });
});

test('a skill is learned, assigned, upgraded and moved to another hero; if items are missing, the player sees where to get them', async () => {
  const ann = await play({ level: 30, heroes: `${BEAR},105805`, goods: '480011_9|480003_2' });
  const spent = spending(ann);
  const panel = classOf('MgrHeroLay').getMe();
  const [bear, stone] = [own(BEAR).OId, own(105805).OId];
  panel.ShowCardLay(own(BEAR));
  await until(() => panel.isOpen);
  await tap('boxStageSkill');
  await tap('btnUnlock');
  // Keeps the place of the button, because the same spot is tapped again later for the other hero.
  const give = await placeOf('btnSet');
  tapAt(give);
  await until(() => heroOf(bear).Assists.length === 1);
  await tap('btnClose');

  await tap('boxStageSkill');
  await tap('btnUp');
  await until(() => heroOf(bear).Assists[0]!.skilllev === 2);
  // The goods no longer cover a second upgrade, so the level stays at 2 and the source of the
  // missing item opens.
  await tap('btnUp');
  await until(() => GetWayTip.getMe().isOpen);
  expect(heroOf(bear).Assists[0]!.skilllev).toBe(2);
  GetWayTip.getMe().TurnOff();
  LayAssistSKUp.getMe().TurnOff();

  await tap('boxStageOdd');
  await tap('btnUpgrade');
  await until(() => heroOf(bear).assistLv === 2);
  expect(spent()).toBe('480003_2|480011_9');
  GlobalRef.as_oddsup.TurnOff();

  panel.ShowCardLay(heroOf(stone));
  await tap('boxStageSkill');
  const lent = await placeOf('拦山一吼');
  // Nothing is chosen in the list yet, so this tap must leave the skill with the first hero.
  tapAt(give);
  await answered();
  expect(heroOf(bear).Assists, 'a skill leaves its hero only if it is chosen').toHaveLength(1);
  tapAt(lent);
  tapAt(give);
  await until(() => heroOf(stone).Assists.length === 1);
  // The raised chance belongs to the hero, not to the skill: level 2 stays behind when the skill
  // moves away.
  expect([heroOf(bear).Assists, heroOf(bear).assistLv]).toEqual([[], 2]);
  await tap('btnRemove');
  await until(() => !heroOf(stone).Assists.length);
  expect(heroes(ann).all.filter(({ assistfightinfo }) => assistfightinfo?.skills.length)).toEqual(
    [],
  );
  panel.TurnOff();

  // The trained one is preferred to the stronger one.
  const editor = GlobalRef.s_FormationMgr;
  editor.TurnOn();
  await until(() => editor.isOpen);
  await tap('btnAuto');
  expect(editor.draft.assistIds).toEqual([bear, stone]);
});
