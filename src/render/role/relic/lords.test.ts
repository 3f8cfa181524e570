/*
 * Plays the lords' pages from the player's side while looking directly into the server's records.
 * A test starts a player with `play`, gives goods or changes records where a later stage is
 * needed, then taps controls by name or label. Because the results arrive later, `until` waits for
 * a condition after the actions, on the server through `lordOf` or on the client through its
 * managers and labels. The steps within a test build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lineUps } from '#logic/entity/LineUps';
import { lordAt } from '#logic/entity/lords';
import { feature } from '../../../../server/features/raiseLords';
import { powersOf } from '../../../../server/player/lineUps';
import { lordOf, lords } from '../../../../server/player/lords';
import { alter } from '../../../../tests/alter';
import { comeBack, gift, play } from '../../../../tests/play';
import { placeOf, read, tap, tapAt, until, wait } from '../../../../tests/player';

/**
 * Server and client use the same ids, so these serve `lordOf` as well as `EntityLeadroleMgr`.
 */
const [STAG, LION] = [10001, 40001];

test('a player awakens the last lord, raises one by a level, learns a skill and selects a lord for the line-up', async () => {
  const ann = await play({ level: 60 });
  feature.newTester!(ann);
  await gift(ann, { heroes: '100105,100205,100305,100405,100505' });
  await until(() => EntityLeadroleMgr.getMe().isAwake(STAG));
  GlobalRef.s_Lord.TurnOn();
  // Tasks and levels have messages of their own, which are enough.
  let tellsLords = false;
  // The function reads the flag for each message, so setting `tellsLords` later lets 3.27 through
  // again without another `alter`.
  alter({ '3.27': (sent) => (tellsLords ? sent : undefined) });
  await tap('领取');
  await until(() => EntityLeadroleMgr.getMe().isAwake(LION));
  wait(1500);
  wait(1000);
  classOf('LayGotEasy').getMe().TurnOff();
  classOf('TipLordActed').getMe().TurnOff();
  wait(500);
  // One tap repeats the payment until the next level, or until the connection is lost.
  tapAt(await placeOf('btnUpgrade'));
  await until(() => lordOf(ann, LION)!.lev === 2, 50);
  // The server's level was checked first; this one shows that the client learns of it while 3.27
  // is still held back.
  await until(() => EntityLeadroleMgr.getMe().findEntity(LION)!.lev === 2);
  tellsLords = true;
  // Taken before the skill is learnt and the lord joins, as the base for the last comparison.
  const power = powersOf(ann)[0];

  await tap('技能');
  await until(() => GlobalRef.m_LordSkill.isOpen);
  await tap('天赋');
  expect(await read('shenqitips/labName')).toBe('苍角');
  classOf('TipLordBase').getMe().TurnOff();
  await tap('skill1');
  await tap('btnAct1');
  await until(() => lordOf(ann, STAG)!.skills.length === 2);
  await tap('btnSum');
  await tap('boxSkill1/imgIcon');
  await tap('btnChange');
  await until(() => lordOf(ann, STAG)!.selected === 41002);

  GlobalRef.s_FormationMgr.Open(0);
  await tap('btnLord');
  await tap('listLord/act:1');
  wait(1000);
  // The power shown before saving. The score after saving must equal it exactly, and it must
  // exceed the earlier power.
  const promised = Number(await read('yingxiongbuzhen/labCP'));
  await tap('btnSave');
  await until(() => lineUps.of(0).lord === STAG);
  await until(() => lineUps.scoreOf(0) === promised);
  expect(promised).toBeGreaterThan(power);
});

test('a lord gets a grade with the selected gift, a new casting order and a war formation', async () => {
  const ann = await play({ level: 60 });
  const stag = () => lordOf(ann, STAG)!;
  const skills = [41001, 41002, 41003, 41004, 41005];
  ann.world.run(() => {
    // 15 is binary 1111, which marks the tasks at positions 0 to 3 as claimed, as `wakingTasks`
    // reads the bits.
    for (const lord of lords(ann).all) Object.assign(lord, { task: 15, gradelev: 2 });
    // At the highest level of grade 2, the lord is ready for the next grade instead of another
    // level.
    const { maxLev: lev } = lordAt(STAG, 2)!;
    // `slice` leaves 41005 out of the casting order, with 41004 at position 3. Finding 41005 there
    // later proves that the order changed.
    Object.assign(stag(), { lev, skills, order: skills.slice(0, 4), selected: skills[0] });
  });
  await until(() => EntityLeadroleMgr.getMe().isAwake(STAG));
  GlobalRef.s_Lord.TurnOn();
  await tap('btnLev');
  await tap('listGift/ground:1');
  await tap('lordGift/btnDone');
  await until(() => stag().gradelev === 3);

  await tap('技能');
  await tap('btnSum');
  await tap('listGradeRS/北斗');
  await until(() => stag().order[3] === 41005);
  await tap('keji2/btnClose');

  GlobalRef.s_FormationMgr.Open(0);
  await tap('btnLord');
  const at = await placeOf('listLord/act:1');
  tapAt(at);
  await tap('btnLord');
  await placeOf('卸下');
  // A second tap at the same place leaves him in the line-up.
  tapAt(at);
  await tap('阵法');
  await tap('listArray/act:1');
  await until(() => stag().array === 1);
});

test('a lost connection stops the payments for a lord until the next tap', async () => {
  const ann = await play({ level: 60, goods: '8_100000' });
  for (const lord of lords(ann).all) lord.task = 15;
  await comeBack();
  GlobalRef.s_Lord.TurnOn();
  // Kept to recognize the reconnection: `ann.connection` is then a different object.
  const { connection } = ann;
  ann.world.switches.cut = ['2.6'];
  await tap('shenqi/btnUpgrade');
  expect(await read('shenqi/btnUpgrade')).toBe('停止');
  await until(() => ann.connection !== connection);
  // Must be emptied before the second tap, or the new payment would meet the same cut.
  ann.world.switches.cut = [];
  // The button reads 停止 while payments run, so the return of 升级 shows that they have stopped.
  await until(async () => (await read('shenqi/btnUpgrade')) === '升级');
  const paid = () => lordOf(ann, STAG)!.exp;
  // Read after the stop, so that only the second tap can account for an increase.
  const before = paid();
  await tap('shenqi/btnUpgrade');
  await until(() => paid() > before);
});

test('the parts of the leader can be upgraded', async () => {
  // Goods are written as id_count pairs separated by a bar: three of 480035 and 4000 of 8.
  await play({ level: 60, goods: '480035_3|8_4000' });
  const page = GlobalRef.s_LeaderRemould;
  page.TurnOn();
  await tap('btnUP');
  await until(() => page.levs[0] === 1);
});
