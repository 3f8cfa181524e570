import { beforeEach, describe, expect, test, vi } from 'vitest';
import { handler, loader, Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import type { Player } from '../../../server/feature';
import { heroes, heroOf } from '../../../server/player/heroes';
import { placedIn, waitingIn } from '../../../server/player/lineUps';
import { play } from '../../../tests/play';
import { said, tap, until, wait } from '../../../tests/player';
import type { MgrFormation } from './MgrFormation';

/** Templates from hero 2 on. 6 is of the family of 2, 7 has too few stars, 10 only assists. */
const templates = [
  ...[100105, 100205, 100605, 101005],
  ...[100106, 100803, 102505, 101705, 105705],
];
const ASSIST = 10;

const finger = new Pointer(stage);

let ann: Player;
let editor: MgrFormation;
let view: Views['yingxiongbuzhen'];

const onServer = () =>
  placedIn(ann, 0)
    .map(({ hero, place }) => `${hero.cardonlyid}@${place}`)
    .join(' ');
const standing = () =>
  Object.values(editor.draft.heroes)
    .map(({ cardonlyid, postype }) => `${cardonlyid}@${postype}`)
    .join(' ');
const hero = (id: number) => CardUtils.getCard(id)!;

/** Where the body of whoever stands in a place is. */
const bodyAt = (place: number) =>
  view[`box${place + 1}` as 'box1'].localToGlobal({ x: 90, y: 120 });

function drag(from: number, to: { x: number; y: number }) {
  const { x, y } = bodyAt(from);
  finger.down(x, y);
  for (let step = 1; step <= 5; step++) {
    finger.move(x + ((to.x - x) * step) / 5, y + ((to.y - y) * step) / 5);
    wait(20);
  }
  finger.up();
  wait(300);
}

/** The leader stands in place 3, hero 2 in place 0. */
beforeEach(async () => {
  ann = await play({ level: 60 });
  editor = GlobalRef.s_FormationMgr;
  ann.world.run(() => {
    const own = templates.map((cardid, at) => ({ cardid, cardonlyid: at + 2, lev: 1 }));
    const [leader] = heroes(ann).all;
    Object.assign(heroes(ann), { all: [leader, ...own], lastId: 10 });
  });
  await until(() => hero(ASSIST));
  const cardids = [
    { cardonlyid: 1, postype: 3 },
    { cardonlyid: 2, postype: 0 },
  ];
  editor.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
  await until(() => lineUps.has(2) && onServer() === '1@3 2@0');
  editor.Open(0);
  await until(() => editor.isOpen && editor.draft.ids.length === 2 && !loader.isBusy);
  wait(300);
  view = editor.uiView!;
});

describe('the line-up', () => {
  test('takes five heroes of different families, and never lets the leader go', () => {
    const added = [6, 3, 4, 5, 9].map((id) => editor.Add(hero(id)));
    expect(added).toEqual([false, true, true, true, false]);
    expect(standing()).toBe('2@0 1@3 3@4 4@5 5@6');
    expect(said()).toContain(LT(210022, [5]));
    editor.takeOut(hero(1));
    editor.takeOut(hero(4));
    expect(standing()).toBe('2@0 1@3 3@4 5@6');
    expect(said()).toContain(LT(200742));
  });

  test('is changed by dragging: to a free place, onto another hero, but not onto a closed place', () => {
    drag(0, bodyAt(6));
    expect(standing()).toBe('1@3 2@6');
    drag(6, bodyAt(3));
    expect(standing()).toBe('2@3 1@6');
    drag(6, bodyAt(8));
    drag(6, { x: 300, y: 1000 });
    expect(standing()).toBe('2@3 1@6');
    const { x, y } = bodyAt(3);
    finger.down(x, y);
    finger.up();
    expect(standing()).toBe('1@6');
  });

  test('keeps its heroes when the shape changes, and moves only those who must', () => {
    editor.draft.arrange(5);
    expect(standing()).toBe('2@1 1@3');
    expect([0, 1, 3].map((place) => editor.draft.isClosed(place))).toEqual([true, false, false]);
  });

  test('forgets what wasn’t saved when another one is shown; a new one begins as the main one', () => {
    editor.Add(hero(3));
    view.tabType.selectedIndex = 1;
    expect([editor.draft.kind, standing()]).toEqual([1, '2@0 1@3']);
    view.tabType.selectedIndex = 0;
    expect(standing()).toBe('2@0 1@3');
  });

  test('counts those who were put in for as long as it is open', () => {
    editor.Add(hero(3));
    expect(lineUps.has(3)).toBe(true);
    expect(hero(3).Lev).toBe(60);
    editor.TurnOff();
    expect([2, 3].map((id) => lineUps.has(id))).toEqual([true, false]);
    expect(hero(3).Lev).toBe(1);
  });
});

describe('filling all places', () => {
  test('takes the leader, then a tank, then the strongest, each family once', async () => {
    await tap('btnAuto');
    expect(editor.draft.heroes[3]!.cardonlyid).toBe(1);
    expect(hero(editor.draft.heroes[0]!.cardonlyid).job).toBe(0);
    expect([editor.draft.ids.length, new Set(editor.draft.families).size]).toEqual([5, 5]);
    expect(editor.draft.ids).not.toContain(7);
  });

  test('chooses among those who are shown: without the leader, if need be', async () => {
    view.campSelectBox.camp = hero(3).FakeCamp;
    await tap('btnAuto');
    expect(editor.draft.ids.length).toBeGreaterThan(0);
    expect(editor.draft.ids).not.toContain(1);
  });

  test('leaves out whoever serves another hero or sits in the glory hall', async () => {
    ann.world.run(() => {
      heroOf(ann, 4)!.gloryhallpos = { itemid: 1, itemcount: 1 };
      ann.send('2.88', { syscards: [{ itemid: 3, itemcount: 2 }] });
    });
    await until(() => hero(4).glory?.itemid && GlobalRef.s_FJGrid.isSISCard(3));
    await tap('btnAuto');
    expect(editor.draft.ids).toEqual(expect.arrayContaining([1, 5]));
    expect(editor.draft.ids.filter((id) => id === 3 || id === 4)).toEqual([]);
    expect([3, 4].map((id) => editor.Add(hero(id)))).toEqual([false, false]);
  });

  test('sends those who assist to places of their own', async () => {
    await tap('btnAuto');
    expect([editor.draft.assistIds, editor.draft.ids.includes(ASSIST)]).toEqual([[ASSIST], false]);
    await tap('btnSave');
    await until(() => waitingIn(ann, 0).length);
    expect(waitingIn(ann, 0)).toMatchObject([{ hero: { cardonlyid: ASSIST }, slot: 0 }]);
    editor.takeOut(hero(ASSIST));
    expect(editor.draft.assistIds).toEqual([]);
  });
});

describe('saving', () => {
  test('brings the power that was shown before, skills of heroes who stayed at home included', async () => {
    ann.world.run(() => Object.assign(heroOf(ann, 3)!, { cardid: 101305 }));
    await until(() => hero(3).CardID === 101305);
    editor.Add(hero(3));
    wait(1500);
    const promised = Number(view.labCP.text);
    await tap('btnSave');
    await until(() => lineUps.scoreOf(0) === promised);
  });

  test('tells the server what has changed, and nothing when nothing has', async () => {
    await tap('checkFmtAll');
    const sent = vi.spyOn(RenderMgr.net, 'checkSendSes2Srv');
    await tap('btnSave');
    expect([sent.mock.calls, said()]).toEqual([[], expect.stringContaining(LT(210021))]);
    sent.mockRestore();
    const sorted = (heroes: string) => heroes.split(' ').sort().join(' ');
    const changes = [
      () => editor.Add(hero(3)),
      () => editor.draft.swap(0, 5),
      () => editor.draft.arrange(2),
      () => editor.Del(hero(2)),
    ];
    for (const change of changes) {
      const before = standing();
      change();
      const wanted = standing();
      expect(wanted).not.toBe(before);
      await tap('btnSave');
      await until(() => sorted(onServer()) === sorted(wanted));
    }
  });

  test('lets a line-up hold for all others, though it was saved before', async () => {
    expect([view.checkFmtAll.selected, lineUps.idsIn(1)]).toEqual([true, []]);
    await tap('btnSave');
    await until(() => lineUps.idsIn(1).join() === '2,1');
    expect(said()).toContain('阵容已保存，并用于全部阵容');
  });

  test('tells the one who asked for it, and lets the player go on when it was refused', async () => {
    const saved = vi.fn();
    editor.TurnOff();
    editor.Open(0, handler(null, saved), true);
    editor.Add(hero(3));
    const { features } = ann.world;
    const { answer } = features;
    features.answer = (player, request) => {
      features.answer = answer;
      features.fail(player, request);
    };
    await tap('btnSave');
    await until(() => features.answer === answer);
    wait(500);
    expect([saved.mock.calls.length, editor.isOpen]).toEqual([0, true]);
    await tap('btnSave');
    await until(() => saved.mock.calls.length);
    expect(onServer()).toBe('2@0 1@3 3@4');
  });

  test('begins the fight for which the line-up was opened; who only closes it has saved it, too', async () => {
    editor.TurnOff();
    editor = GlobalRef.s_FormationWar;
    editor.Open(0);
    await until(() => editor.isOpen);
    editor.Add(hero(3));
    const { switches } = ann.world;
    switches.slow = 200;
    await tap('yingxiongbuzhen/btnClose');
    expect(editor.isOpen).toBe(false);
    // Over a slow line he has opened it again before that is answered, and hasn't asked for a fight yet.
    editor.Open(0);
    const fights = vi.spyOn(GlobalRef.s_Combat, 'ReqZhengZhan');
    await until(() => editor.draft.ids.includes(3));
    // Nor does a fight that was requested in an earlier opening begin in this one.
    editor.Add(hero(4));
    await tap('btnSave');
    editor.TurnOff();
    editor.Open(0);
    await until(() => editor.draft.ids.includes(4));
    switches.slow = 0;
    expect(fights).not.toHaveBeenCalled();
    await tap('btnSave');
    await until(() => GlobalRef.s_FightFieldMgr.isOpen);
  });
});
