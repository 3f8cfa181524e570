/*
 * Plays the fight for towns from both ends: the tests tap through the real panels while the
 * server's world runs beside them and can be changed directly. A test usually logs a player in,
 * sets up towns, tries or time with world.run, and then waits with until for the messages to reach
 * the client. Expectations compare what the panels show with what the server holds. The panels are
 * singletons, so state such as HasOpen lasts from one test to the next.
 */
import { expect, test } from 'vitest';
import { Image } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import { DAY, HOUR } from '#utils/seconds';
import { role } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { attack, attackPlayer } from '../../../server/features/territories/attacks';
import { feature } from '../../../server/features/territories/territories';
import {
  camp,
  freeLineUp,
  holdingOf,
  occupy,
  tellTowns,
  townsOf,
} from '../../../server/features/territories/towns';
import { countOf } from '../../../server/goods';
import { guilds, join } from '../../../server/guilds';
import { heroes, leaderOf } from '../../../server/player/heroes';
import { moveLineUp } from '../../../server/player/lineUps';
import { letterBox } from '../../../server/player/mail';
import { residentsOf } from '../../../server/residents';
import { answered, comeBack, play } from '../../../tests/play';
import { said, tap, textsOn, until, wait } from '../../../tests/player';
import { itIs } from '../../../tests/steady';
import { RedDotBinder } from '../base/RedDotBinder';
import { JieDouChaPanel } from './JieDouChaPanel';
import { JieDouFormat } from './JieDouFormat';
import { JieDouGift } from './JieDouGift';
import { JieDouListPanel } from './JieDouListPanel';
import { JieDouTypePanel } from './JieDouTypePanel';
import { MgrJDTeamRwd } from './MgrJDTeamRwd';
import { MyJieDouPanel } from './MyJieDouPanel';
import { ENTRY } from './towns';

const [MEDALS, LETTER, COPPER] = [701064, 206222, 1];
/** The last one assists. */
const strong = { level: 300, day: 8, heroes: '100110,100210,100310,100410,100110,100210,105705' };

/** Lets time pass in the player's towns. */
function pass(player: Player, hours: number) {
  // The towns' own times are moved back instead of the clock forward, so chests, tries and the
  // season are not affected. Both times move by the same amount: since is the start of the
  // holding, and counted must follow it for goods to accumulate.
  player.world.run(() => {
    for (const town of townsOf(player)) {
      const held = holdingOf(player.world, town)!;
      held.since -= hours * HOUR;
      held.counted -= hours * HOUR;
    }
  });
}

/**
 * Goes through the camp and the choice of areas, and ends at the list of towns, where win() can
 * begin.
 */
async function enter() {
  GlobalRef.jieDouManager.TurnOn();
  await tap('btnFloor');
  await until(() => JieDouTypePanel.getMe().isOpen);
  // The rows of the areas appear one after another, so they get time to arrive before the tap.
  wait(1000);
  await tap('灯下野');
  await until(() => JieDouListPanel.getMe().isOpen);
}

/** Attacks a town and watches the fight. */
async function win(place: number, button = 'btnCha') {
  const { jieDouField: field } = GlobalRef;
  await tap(`box${place}`);
  await tap(button);
  await until(() => JieDouFormat.getMe().isOpen);
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  // Both are awaited, since the next attack begins with a tap on the list.
  await until(() => JieDouListPanel.getMe().isOpen && !field.isOpen);
}

test('a won town keeps its defenders, others can be attacked, and goods accumulate', async () => {
  const ann = await play(strong);
  const { world } = ann;
  await enter();
  await win(0);
  await until(() => townsOf(ann).length === 1);
  // Line-up 10 is the one that defends the first town.
  expect(lineUps.idsIn(10)).toContain(leaderOf(ann));
  // One of five tries is used.
  expect(GlobalRef.jieDouManager.tries).toBe(4);

  // The leader defends a town, so others attack without him. The same hero assists both teams.
  await win(2, 'btnLueDuo');
  // Places count from 0 and towns from 1: box0 was town 1, and box2 is town 3. A robbery takes
  // goods but not the town, so only town 1 is held.
  expect(townsOf(ann)).toEqual([1]);
  expect(lineUps.idsIn(9)).not.toContain(leaderOf(ann));
  expect(lineUps.of(9).assists[0]!.cardonlyid).toBe(lineUps.of(10).assists[0]!.cardonlyid);
  expect(holdingOf(world, 3)!.robbed).toBe(1);
  // They stay when the main line-up is applied to all others.
  const main = Object.values(lineUps.of(0).heroes);
  // The main line-up contains the leader, so copying it without a check would put him back among
  // the attackers.
  GlobalRef.send2svr('7.2', { syncother: true, cardids: main, zhenxingindex: 1 });
  await answered();
  expect(lineUps.idsIn(9)).not.toContain(leaderOf(ann));

  // After the second robbery the gate shows that there is no more loot.
  const gate = JieDouChaPanel.getMe();
  for (const robbed of [1, 2]) {
    // The count is set on the server instead of fighting again. At 1 the label must still be
    // hidden, at 2 it must be visible.
    holdingOf(world, 3)!.robbed = robbed;
    await tap('box2');
    await until(() => gate.isOpen);
    expect(gate.uiView!.labNoLoot.visible).toBe(robbed === 2);
    gate.TurnOff();
  }

  // Without tries an attack is refused. A letter is only used up if the player asks for it.
  const letters = countOf(ann, LETTER);
  ann.world.run(() => {
    // All five are used, and regeneration starts now, so none can return during the test.
    camp(ann).tried = { used: 5, bought: 0, since: world.now };
  });
  // Sends requests past the panels, which makes it possible to ask for things without a button.
  // The fields in more replace the defaults.
  const ask = (more: object) =>
    JieDouListPanel.getMe().send2svr('31.214', { parm1: 1, parm2: 2, parm3: 1, ...more });
  ask({ querytype: 1 });
  // The refusal is awaited first; otherwise the number of letters would be compared before the
  // server had decided.
  await until(() => said().includes('没有次数了'));
  expect(countOf(ann, LETTER)).toBe(letters);

  // The player joins before the goods accumulate, so that the guild gets its share of them.
  world.run(() => join(ann, guilds(world).all[0]!));
  // At two hours a medal, five hours give two medals and leave one hour over, which the claim
  // further below relies on.
  pass(ann, 5);
  const [copper, medals] = [countOf(ann, COPPER), countOf(ann, MEDALS)];
  await tap('btnEarn');
  await tap('btnRwd');
  await until(() => countOf(ann, MEDALS) > medals);
  expect(countOf(ann, COPPER)).toBeGreaterThan(copper);
  // Everything was claimed a moment ago, so the same town has nothing more to give.
  ask({ querytype: 7, parm2: 1 });
  await until(() => said().includes('没什么可拿的'));
  // Two hours give a medal. Claiming in between doesn't lose the remaining hour.
  const before = countOf(ann, MEDALS);
  // The hour left over from the five and this one make two, hence exactly one more medal. If
  // claiming dropped the remainder, the count wouldn't change.
  pass(ann, 1);
  ask({ querytype: 7, parm2: 1 });
  await until(() => countOf(ann, MEDALS) === before + 1);
  // Town 3 was robbed but not taken, so its goods can't be claimed.
  ask({ querytype: 7, parm2: 3 });
  await until(() => said().includes('不是你的'));
  // The guild gets an additional tenth.
  JieDouListPanel.getMe().TurnOff();
  const ofGuild = MgrJDTeamRwd.getMe();
  GlobalRef.send2svr('6.28');
  // The window opens only for members, so the guild's data has to arrive first.
  await until(() => ClanDataMgr.ClanName);
  ofGuild.TurnOn();
  await until(() => ofGuild.uiView?.rwdBox.visible);
  expect(ofGuild.uiView!.listItem.array[0]).toMatchObject({ dwBaseId: 701001 });
  ofGuild.TurnOff();
});

test('the camp calls as soon as its chest is full', async () => {
  const ann = await play(strong);
  const calls = new Image();
  // An image of the test's own is bound to the entrance's dot, so no panel needs to be open.
  RedDotBinder.DBind(calls, ENTRY);
  ann.world.run(() => {
    const { now } = ann.world;
    const since = now - 11 * HOUR;
    // One try is used because full tries would light the same dot. The chests have been filling
    // for 11 hours and aren't full yet.
    Object.assign(camp(ann), { tried: { used: 1, bought: 0, since: now }, chests: [since, since] });
  });
  // The dot must be seen dark first, or its lighting later would prove nothing.
  await until(() => !calls.visible);
  itIs('2026-07-15 11:30');
  // Nothing is tapped or changed on the server here: the manager's own timer for the next full
  // chest has to draw the dot.
  wait(20);
  expect(calls.visible).toBe(true);
});

test("goods in the player's towns light a dot in the city after the login", async () => {
  const ann = await play(strong);
  const calls = new Image();
  RedDotBinder.DBind(calls, RedEm.RedEm_DOMAIN_RWD_3);
  // An earlier test has opened this window, and the dot stays dark once it has been opened.
  MyJieDouPanel.getMe().HasOpen = false;
  ann.world.run(() => occupy(ann, 9, 0));
  // Five hours are more than the 7200 seconds a town must be held before its goods set the dot.
  pass(ann, 5);
  // After the login the manager asks for the towns by itself, without the camp being opened.
  await comeBack();
  await until(() => calls.visible);
});

test('a lost town keeps its row without buttons, and its goods are sent by mail once', async () => {
  const ben = await play(strong);
  const { world } = ben;
  const thief = residentsOf(world).at(-1)!;
  // Only letters about towns count; others in the box don't disturb the numbers below.
  const letters = () => letterBox(ben).all.filter(({ szTitle }) => szTitle.includes('领地'));
  world.run(() => {
    occupy(ben, 4, 0);
    occupy(ben, 6, 0);
    tellTowns(ben);
  });
  pass(ben, 6);
  GlobalRef.jieDouManager.TurnOn();
  await tap('btnEarn');
  const mine = MyJieDouPanel.getMe();
  await until(() => mine.data?.cityinfo.length === 2);
  // All of the player's defenders are almost dead.
  world.run(() => {
    const held = holdingOf(world, 4)!;
    // Together with the thief's heroes at level 400, these wounds make the outcome of the attack
    // predictable; the win is still checked.
    held.wounds = Object.fromEntries(Array.from({ length: 9 }, (_, place) => [place, 0.0001]));
    for (const hero of heroes(thief).all) hero.lev = 400;
    expect(attack(thief, 4, true, 0).win).toBe(true);
  });
  await until(() => mine.data?.cityinfo.length === 1);
  // The data has one town left, but the list has two rows. The lost town keeps the first place,
  // without cards or a button to give it up.
  const rows = mine.uiView!.listJieDou.array;
  expect(rows.map(({ btnCancel }) => btnCancel.visible)).toEqual([false, true]);
  expect(rows.map(({ listCard }) => listCard.array.length > 0)).toEqual([false, true]);
  expect(holdingOf(world, 4)!.owner).toBe(thief.id);
  // The defenders of the lost town are free again.
  expect(lineUps.idsIn(10)).toEqual([]);
  expect(letters().map(({ szTitle }) => szTitle)).toEqual(['领地换人了']);
  expect(letters()[0]!.stItems.length).toBeGreaterThan(0);

  // The goods of a full store are sent by mail once, then it stays full.
  pass(ben, 13);
  world.run(() => feature.tick!(world));
  // The second tick finds the same full store and must not send another letter. With the one for
  // the lost town that makes two.
  world.run(() => feature.tick!(world));
  expect(letters()).toHaveLength(2);
  expect(
    letters()
      .at(-1)!
      .stItems.map(({ dwItemId }) => dwItemId),
  ).toContain(MEDALS);
  // Another 13 hours change nothing, since the store has been full all along.
  pass(ben, 13);
  world.run(() => feature.tick!(world));
  expect(letters()).toHaveLength(2);

  // At the end of the season all towns lose their owners and their goods are sent by mail.
  expect(feature.phases!.territories!(world)).toBeGreaterThan(world.now);
  // The clock goes beyond the end of the season, and the next tick closes it. The reward is the
  // third letter.
  world.switches.ahead += 15 * DAY;
  world.run(() => feature.tick!(world));
  expect(townsOf(ben)).toEqual([]);
  expect(letters().at(-1)!.szTitle).toBe('领地赛季奖励');
  expect(letters()).toHaveLength(3);
  // Older versions also filled the line-ups for towns when the player changed all line-ups.
  world.run(() => moveLineUp(ben, 0, 12));
  await comeBack();
  // Makes sure the same player has come back, as the line-ups of another would prove nothing by
  // being empty.
  expect(GlobalData.data.Only64ID).toBe(ben.id);
  expect([10, 11, 12].flatMap((kind) => lineUps.idsIn(kind))).toEqual([]);
});

test('residents attack towns now and then, and the owner gets a report', async () => {
  const cid = await play({ level: 120, day: 8, heroes: '100110,100210' });
  const { world } = cid;
  world.run(() => occupy(cid, 8, 0));
  // Lets the residents try in turn until one attacks, and tells whether any did.
  const visit = () => residentsOf(world).some((one) => world.run(() => attackPlayer(one)));
  // A town that has just been taken isn't attacked. After six hours one attack comes, and directly
  // after it no second one.
  expect(visit()).toBe(false);
  pass(cid, 6);
  expect(visit()).toBe(true);
  expect(visit()).toBe(false);
  GlobalRef.jieDouManager.TurnOn();
  await tap('btnFloor');
  wait(1000);
  await tap('灯下野');
  await tap('btnReport');
  await until(() => JieDouGift.getMe().isOpen);
  // The texts are joined because the town's name is only part of a longer report.
  expect(textsOn(JieDouGift.getMe().uiView!).join('')).toContain('晒书场');
});

test('if a town gets a new owner while the player arranges the line-up, the gate reopens and shows them', async () => {
  const dan = await play(strong);
  const { world } = dan;
  await enter();
  await tap('box1');
  const gate = JieDouChaPanel.getMe();
  await tap('btnCha');
  await until(() => JieDouFormat.getMe().isOpen);
  await tap('btnAuto');
  // Remembered before the change, since the gate's data is replaced when it reopens.
  const { row } = gate.m_Data!.town;
  // The rival needs a line-up that isn't defending another town.
  const rival = residentsOf(world).find((one) => freeLineUp(one))!;
  // The town changes hands while the line-up is still being arranged, so the attack saved next is
  // meant for the former owner.
  world.run(() => occupy(rival, row.index, 0));
  await tap('btnSave');
  await until(() => said().includes('再看一眼'));
  // The message comes before the town's new state, so the gate's data is awaited separately.
  await until(() => gate.m_Data!.town.city?.playeroid === rival.id);
  // The line-up has closed, and the gate is back in its place.
  expect([gate.isOpen, JieDouFormat.getMe().isOpen]).toEqual([true, false]);
  expect(textsOn(gate.uiView!)).toContain(role(rival).name);
  // The list behind the gate must name the new owner too, as the same answer updates both.
  expect(textsOn(JieDouListPanel.getMe().uiView!)).toContain(role(rival).name);
  gate.TurnOff();
});
