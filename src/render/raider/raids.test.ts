/*
 * Plays raids from both sides: the tests tap through the client's pages and also call the server's
 * raid functions directly within the same world. Time, stamina, truces and goods are set on the
 * server through world.run, and the client learns of them later, so the tests wait with until
 * before they go on tapping. Results are then compared with the server's own counts.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { GetLB } from '#logic/tables/CmnTable';
import { HOUR } from '#utils/seconds';
import { countOfPiece, pieces, raider, stamina } from '../../../server/features/raids/pieces';
import { robOnce, robPlayer } from '../../../server/features/raids/robberies';
import { countOf, give } from '../../../server/goods';
import { personNamed } from '../../../server/people';
import { EASY_RIVAL } from '../../../server/residents';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { read, said, tap, textsOn, until, wait } from '../../../tests/player';
import { FLayDuoBao } from './FLayDuoBao';
import { RobResPanel } from './RobResPanel';
import { RobRwdTip } from './RobRwdTip';

/**
 * A player who holds one of each can merge them, which uses them up.
 */
const [FIRST, SECOND, THIRD, FOURTH] = [206301, 206302, 206303, 206304];
const TOKEN = 206110;
const POINTS = 206111;

test('residents raid for a piece, but not at night or during a truce', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${FIRST}_1` });
  const { world } = ann;
  const visitor = personNamed(world, `s1.${EASY_RIVAL}`)!;
  // Runs a resident's raid on demand and returns whether it took place.
  const comes = () => world.run(() => robPlayer(visitor));
  const noon = world.tomorrow + 12 * HOUR;
  // Moves the clock to noon of the next day, whatever the time at the start. If world.tomorrow is
  // 15 hours away, it goes forward by 27 hours. Night therefore can't be the reason for the first
  // refusal, which leaves the truce.
  world.switches.ahead += noon - world.now;
  world.run(() => {
    raider(ann).truce = world.now + HOUR;
  });
  expect(comes()).toBe(false);
  world.run(() => {
    raider(ann).truce = 0;
  });
  expect(comes()).toBe(true);
  expect(comes()).toBe(false);
  // A new piece is added before the night check, so that having nothing to take can't explain the
  // refusal. The same piece is still there for the last raid, which succeeds.
  world.run(() => pieces.add(ann, FIRST, 1));
  // Noon plus 13 hours is one o'clock at night; 9 hours more make it ten in the morning.
  world.switches.ahead += 13 * HOUR;
  expect(comes()).toBe(false);
  world.switches.ahead += 9 * HOUR;
  expect(comes()).toBe(true);
});

test('a missing piece can be searched for and fought over, and four make a cube', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${FIRST}_1|${SECOND}_1|${THIRD}_1` });
  const { s_Grab: page, s_Duobaotip: targets } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen && page.uiView!.btnMerge.disabled);
  // Other servers send only the pieces that have changed.
  for (const finalnum of [1, 0]) {
    // The message names the fourth piece alone, so the button follows it only if the client keeps
    // its counts of the other three. A count of 1 enables merging and 0 disables it again.
    ann.send('31.43', { infos: [{ pieceid: FOURTH, finalnum }] });
    await until(() => page.uiView!.btnMerge.disabled === !finalnum);
  }
  await tap('box4');
  await until(() => targets.isOpen && targets.uiView!.listTar.array.length > 2);
  // Targets without a robotid are players; the empty array makes flatMap drop them.
  const bots = () => targets.m_Data!.targetinfos.flatMap(({ robotid }) => robotid || []);
  const before = bots();
  await tap('btnRefresh');
  // A refresh has to replace all the bots: a single id left over from before keeps this waiting.
  await until(() => !bots().some((id) => before.includes(id)));

  await tap('one:1');
  const field = FLayDuoBao.getMe();
  await until(() => field.combating && field.isOpen, 500);
  // One raid costs one stamina, so a fresh player goes from 12 to 11.
  expect(stamina(ann).left).toBe(11);
  expect(countOf(ann, POINTS)).toBeGreaterThan(0);
  field.CheckPlayEnd();
  await until(() => RobResPanel.getMe().isOpen && page.isOpen);
  // The result names the bot, and stays until the player closes it.
  wait(10_000);
  // The tap on one:1 counts from 1, so its target is at index 0 here.
  const { name } = GetLB('grabbot_cp_utf8').getDetail(targets.m_Data!.targetinfos[0]!.robotid)!;
  expect(textsOn(RobResPanel.getMe().uiView!)).toContain(name);
  RobResPanel.getMe().TurnOff();

  // The raid may have won the piece already.
  ann.world.run(() => give(ann, [[FOURTH, 1]]));
  // The piece was given on the server; the button shows when the client has heard of it.
  await until(() => !page.uiView!.btnMerge.disabled);
  await tap('btnMerge');
  await seeGains();
  // The fourth piece isn't checked, because one may be left over if the raid had won it too.
  expect([FIRST, SECOND, THIRD].map((piece) => countOfPiece(ann, piece))).toEqual([0, 0, 0]);
  page.TurnOff();
});

test('raids use stamina first, then tokens, and only bots can be raided five times in a row', async () => {
  const ann = await play({ level: 60, day: 8, goods: `${TOKEN}_3` });
  const { s_Grab: page, s_Duobaotip: targets } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('box1');
  await until(() => targets.isOpen);
  // The targets offered may all be bots, in which case the check on players is skipped.
  const person = targets.m_Data!.targetinfos.find(({ robotid }) => !robotid);
  if (person) {
    expect(() =>
      ann.world.run(() =>
        robOnce(ann, { param1: FIRST, param2: 5, targetonlyid: person.targetonlyid } as never),
      ),
    ).toThrow();
  }
  // Uses 11 of the 12 stamina. Five raids then take the last one and four tokens, which is the
  // number the question below has to name.
  ann.world.run(() => stamina(ann).use(0, 11));
  await until(() => page.stamina === 1);
  // One token is missing for the fifth raid, so nothing is sent.
  await tap('five:1');
  expect(await read('tishi5')).toContain('用4张夺宝令代替');
  await tap('btnConfirm');
  await until(() => said().includes('夺宝令不足'));
  // A refused series costs nothing: neither the one stamina nor the three tokens are touched.
  expect([stamina(ann).left, countOf(ann, TOKEN)]).toEqual([1, 3]);
  ann.world.run(() => give(ann, [[TOKEN, 1]]));
  // Here owned is the client's count, which has to catch up before the second try, while countOf
  // reads the server's.
  await until(() => owned(TOKEN) === 4);
  await tap('five:1');
  await tap('btnConfirm');
  await until(() => RobRwdTip.getMe().isOpen);
  expect(RobRwdTip.getMe().m_Data).toHaveLength(5);
  // Five results came for one stamina and four tokens, so both are used up.
  expect([stamina(ann).left, countOf(ann, TOKEN)]).toEqual([0, 0]);
  RobRwdTip.getMe().TurnOff();
  page.TurnOff();
});
