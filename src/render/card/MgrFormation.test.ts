/*
 * Plays the line-up editor as a player would, by taps and drags, against a game server whose state
 * the tests can read and change. Each test starts from a new player, and the setup opens the main
 * editor on a saved line-up of two heroes. Checks then compare two sides: the editor's unsaved
 * draft and what the server has stored. Server changes reach the client with a delay, so tests
 * wait for the client to show them before going on.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { handler, loader, Pointer, stage } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import type { Player } from '../../../server/feature';
import { heroes, heroOf } from '../../../server/player/heroes';
import { placedIn, waitingIn } from '../../../server/player/lineUps';
import { onRequest } from '../../../tests/intercept';
import { answered, play } from '../../../tests/play';
import { find, said, tap, tapAt, until, wait } from '../../../tests/player';
import type { MgrFormation } from './MgrFormation';

/**
 * Templates of heroes 2 to 10. Hero 6 is of the same family as 2, 7 has too few stars, 10 only
 * assists.
 */
const templates = [
  ...[100105, 100205, 100605, 101005],
  ...[100106, 100803, 102505, 101705, 105705],
];
const ASSIST = 10;
const { CardFormatDefine_TEMP_GEM, CardFormatDefine_ClanFight } = CardFormatDefine;

const finger = new Pointer(stage);

let ann: Player;
/**
 * Reassigned by the last test to the editor that leads to a fight; `standing` and `drag` read
 * these variables when called, not when defined.
 */
let editor: MgrFormation;
let view: Views['yingxiongbuzhen'];

/**
 * Line-up 0 as the server stores it, written as id@place. The order is the server's own: after the
 * setup this is '1@3 2@0', while `standing` gives '2@0 1@3'.
 */
const onServer = () =>
  placedIn(ann, 0)
    .map(({ hero, place }) => `${hero.cardonlyid}@${place}`)
    .join(' ');
/**
 * The draft in the same notation. Its heroes are keyed by place, and integer keys are enumerated
 * in ascending order, so the lowest place comes first.
 */
const standing = () =>
  Object.values(editor.draft.heroes)
    .map(({ cardonlyid, postype }) => `${cardonlyid}@${postype}`)
    .join(' ');
/**
 * The client's hero. The assertion only satisfies the type: until the server's heroes arrive this
 * is undefined, which the setup uses to wait for them.
 */
const hero = (id: number) => CardUtils.getCard(id)!;

/** A point on the figure in a place. */
const bodyAt = (place: number) =>
  view[`box${place + 1}` as 'box1'].localToGlobal({ x: 90, y: 120 });

/**
 * Moves in five steps with pauses, because a press and release without movement counts as a tap
 * and would take the hero out.
 */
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

/** Places the leader in 3 and hero 2 in 0. */
beforeEach(async () => {
  ann = await play({ level: 60 });
  editor = GlobalRef.s_FormationMgr;
  ann.world.run(() => {
    // Ids follow the position in `templates`: index 0 becomes hero 2 and index 8 hero 10, which is
    // `ASSIST`. The leader keeps id 1.
    const own = templates.map((cardid, at) => ({ cardid, cardonlyid: at + 2, lev: 1 }));
    const [leader] = heroes(ann).all;
    Object.assign(heroes(ann), { all: [leader, ...own], lastId: 10 });
  });
  await until(() => hero(ASSIST));
  const cardids = [
    { cardonlyid: 1, postype: 3 },
    { cardonlyid: 2, postype: 0 },
  ];
  // Saved through the normal request, so that both the client and the server know the line-up
  // before the editor loads it.
  editor.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
  await until(() => lineUps.has(2) && onServer() === '1@3 2@0');
  editor.Open(0);
  await until(() => editor.isOpen && editor.draft.ids.length === 2 && !loader.isBusy);
  wait(300);
  view = editor.uiView!;
});

describe('the line-up', () => {
  test("accepts five heroes of different families, and the leader can't leave", () => {
    // Hero 6 shares a family with hero 2, who is already placed. Heroes 3, 4 and 5 bring the team
    // to five, so 9 is refused for lack of room.
    const added = [6, 3, 4, 5, 9].map((id) => editor.Add(hero(id)));
    expect(added).toEqual([false, true, true, true, false]);
    expect(standing()).toBe('2@0 1@3 3@4 4@5 5@6');
    expect(said()).toContain('最多只能上阵5名伙伴');
    editor.takeOut(hero(1));
    // Leaves a gap at place 5; hero 5 stays at 6 instead of moving up.
    editor.takeOut(hero(4));
    expect(standing()).toBe('2@0 1@3 3@4 5@6');
    expect(said()).toContain(LT(200742));
  });

  test('is changed by dragging: to a free place or onto another hero, but not onto a closed place', () => {
    drag(0, bodyAt(6));
    expect(standing()).toBe('1@3 2@6');
    // Place 3 holds the leader, so the two exchange places.
    drag(6, bodyAt(3));
    expect(standing()).toBe('2@3 1@6');
    // Place 8 is closed in this shape, and the next drag ends at a point off the board. Neither
    // may move or remove the leader.
    drag(6, bodyAt(8));
    drag(6, { x: 300, y: 1000 });
    expect(standing()).toBe('2@3 1@6');
    const { x, y } = bodyAt(3);
    // Without a move in between this is a tap, which removes hero 2 from place 3.
    finger.down(x, y);
    finger.up();
    expect(standing()).toBe('1@6');
  });

  test('keeps its heroes when the shape changes, and only moves those without a place', () => {
    // This shape closes place 0, so hero 2 has to move to 1, while the leader's place 3 is still
    // open.
    editor.draft.arrange(5);
    expect(standing()).toBe('2@1 1@3');
    expect([0, 1, 3].map((place) => editor.draft.isClosed(place))).toEqual([true, false, false]);
  });

  test('discards unsaved changes when another one is shown; a new one starts as a copy of the main one', () => {
    editor.Add(hero(3));
    // Kind 1 has never been saved, so it shows the main line-up's saved heroes, without the hero 3
    // just added.
    view.tabType.selectedIndex = 1;
    expect([editor.draft.kind, standing()]).toEqual([1, '2@0 1@3']);
    view.tabType.selectedIndex = 0;
    expect(standing()).toBe('2@0 1@3');
    for (const mode of [CardFormatDefine_TEMP_GEM, CardFormatDefine_ClanFight]) {
      editor.draft.load(mode);
      expect([editor.draft.kind, standing()]).toEqual([mode, '2@0 1@3']);
    }
  });

  test('includes newly added heroes while the editor is open', () => {
    // The crystal doesn't give this hero the player's level.
    editor.Add(hero(9));
    // Hero 9 is not saved anywhere; he counts only because the open editor publishes its draft in
    // `lineUps.chosen`. Closing empties that list, so he drops back to level 1, while hero 2
    // remains in the saved line-up.
    expect(lineUps.has(9)).toBe(true);
    expect(hero(9).Lev).toBe(60);
    editor.TurnOff();
    expect([2, 9].map((id) => lineUps.has(id))).toEqual([true, false]);
    expect(hero(9).Lev).toBe(1);
  });
});

describe('the button that fills all places', () => {
  test('selects the leader, then a tank, then the strongest, one of each family', async () => {
    await tap('btnAuto');
    expect(editor.draft.heroes[3]!.cardonlyid).toBe(1);
    expect(hero(editor.draft.heroes[0]!.cardonlyid).job).toBe(0);
    // Five heroes with five distinct families: 2 and 6 can't both have been selected.
    expect([editor.draft.ids.length, new Set(editor.draft.families).size]).toEqual([5, 5]);
    expect(editor.draft.ids).not.toContain(7);
  });

  test("selects from the filtered list, and keeps the leader even if he isn't in it", async () => {
    const camp = hero(3).FakeCamp;
    view.campSelectBox.camp = camp;
    await tap('btnAuto');
    expect(editor.draft.ids).toContain(1);
    // The leader is left out of the comparison because he stays whatever his camp is.
    const others = editor.draft.everybody.filter((one) => !one.isLeader());
    expect(new Set(others.map(({ FakeCamp }) => FakeCamp))).toEqual(new Set([camp]));
  });

  test('skips deputies and heroes in the glory hall', async () => {
    ann.world.run(() => {
      // Hero 4 enters the glory hall through the server's state, whereas hero 3 becomes a deputy
      // through a message alone. The client must know both before the button is tapped.
      heroOf(ann, 4)!.gloryhallpos = { itemid: 1, itemcount: 1 };
      ann.send('2.88', { syscards: [{ itemid: 3, itemcount: 2 }] });
    });
    await until(() => hero(4).glory?.itemid && GlobalRef.s_FJGrid.isSISCard(3));
    await tap('btnAuto');
    expect(editor.draft.ids).toEqual(expect.arrayContaining([1, 5]));
    expect(editor.draft.ids.filter((id) => id === 3 || id === 4)).toEqual([]);
    // Adding them by hand is refused as well, not just skipped by the automatic selection.
    expect([3, 4].map((id) => editor.Add(hero(id)))).toEqual([false, false]);
  });

  test('places assists in their own slots', async () => {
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
  test('results in the power that was shown before, including skills of heroes outside the line-up', async () => {
    ann.world.run(() => Object.assign(heroOf(ann, 3)!, { cardid: 101305 }));
    await until(() => hero(3).CardID === 101305);
    editor.Add(hero(3));
    wait(1500);
    // Read before saving, since the score received afterwards must equal this number exactly.
    const promised = Number(view.labCP.text);
    await tap('btnSave');
    await until(() => lineUps.scoreOf(0) === promised);
  });

  test('sends changes, and nothing without changes', async () => {
    // Clears the box, which is ticked by default. While it is ticked, saving sends a request even
    // for an unchanged draft.
    await tap('checkFmtAll');
    const sent = vi.spyOn(RenderMgr.net, 'checkSendSes2Srv');
    await tap('btnSave');
    expect([sent.mock.calls, said()]).toEqual([[], expect.stringContaining('阵容已保存')]);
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
      // Without a real change, the wait below would succeed at once on the previously saved state.
      change();
      const wanted = standing();
      expect(wanted).not.toBe(before);
      await tap('btnSave');
      await until(() => sorted(onServer()) === sorted(wanted));
    }
  });

  test('applies a line-up to all others, even if it was already saved', async () => {
    // The draft is unchanged, but the ticked box still makes the editor send it, because it wasn't
    // opened for a fight.
    expect([view.checkFmtAll.selected, lineUps.idsIn(1)]).toEqual([true, []]);
    await tap('btnSave');
    await until(() => said().includes('阵容已保存，并用于全部阵容'));
    expect(lineUps.idsIn(1)).toEqual([2, 1]);
  });

  test('calls back after success; after a refusal the editor stays open', async () => {
    const saved = vi.fn();
    editor.TurnOff();
    // Opened with both a callback and the wish to fight; the callback takes precedence.
    editor.Open(0, handler(null, saved), true);
    editor.Add(hero(3));
    let isRefused = false;
    // Refuses one request only, then removes itself, so the second save succeeds.
    const stop = onRequest((player, request) => {
      player.world.features.fail(player, request);
      isRefused = true;
      stop();
    });
    await tap('btnSave');
    await until(() => isRefused);
    // Gives the client time to handle the refusal; otherwise the check that nothing happened would
    // prove nothing.
    await answered();
    wait(500);
    expect([saved.mock.calls.length, editor.isOpen]).toEqual([0, true]);
    await tap('btnSave');
    await until(() => saved.mock.calls.length);
    expect(onServer()).toBe('2@0 1@3 3@4');
  });

  test('keeps what was arranged before a late answer, and shows the saved line-up otherwise', async () => {
    const { switches } = ann.world;
    switches.slow = 300;
    editor.Add(hero(3));
    await tap('btnSave');
    editor.TurnOff();
    editor.Open(0);
    // The reopened editor loaded the line-up without hero 3, so hero 4 takes place 4. This change
    // marks the draft as touched, and the late answer must not replace it.
    editor.Add(hero(4));
    await until(() => onServer() === '2@0 1@3 3@4');
    await until(() => lineUps.idsIn(0).includes(3));
    wait(600);
    expect(standing()).toBe('2@0 1@3 4@4');
    // A different tab loads the line-up again, too.
    await tap('btnSave');
    // Loading discards the touched state. The tab first shows the older saved line-up with hero 3,
    // and once the slow answer arrives, the untouched draft is replaced by the one with hero 4.
    view.tabType.selectedIndex = 1;
    view.tabType.selectedIndex = 0;
    expect(standing()).toBe('2@0 1@3 3@4');
    await until(() => standing() === '2@0 1@3 4@4');
    switches.slow = 0;
  });

  test('closes the question whether to save as soon as that has been done', async () => {
    let save: (() => void) | undefined;
    onRequest((_player, { code }, answer) => {
      // Holds back the answer to the save, and lets all other requests through.
      if (code === '7.2') save = answer;
      else answer();
    });
    editor.Add(hero(3));
    await tap('yingxiongbuzhen/btnClose');
    await until(() => find('btnConfirm'));
    // A tap beside the question leads back to the editor.
    tapAt({ x: 5, y: 5 });
    await until(() => !find('btnConfirm'));
    await tap('yingxiongbuzhen/btnClose');
    await tap('btnConfirm');
    await until(() => save);
    // The save is still unanswered, so the draft counts as changed and closing asks again.
    await tap('yingxiongbuzhen/btnClose');
    await until(() => find('btnConfirm'));
    // The answer closes this second question first, then the editor.
    ann.world.run(save!);
    await until(() => !editor.isOpen);
    expect([find('btnConfirm'), onServer()]).toEqual([undefined, '2@0 1@3 3@4']);
  });

  test('starts the fight for which the editor was opened; closing it only offers to save', async () => {
    editor.TurnOff();
    editor = GlobalRef.s_FormationWar;
    const fights = vi.spyOn(GlobalRef.s_Combat, 'ReqZhengZhan');
    // The rounds build on each other: the first discards hero 3 and leaves 2 heroes, the second
    // saves him, and the third changes nothing, so it closes without a question and still finds 3.
    for (const [answer, expected] of [
      ['btnCancel', 2],
      ['btnConfirm', 3],
      ['', 3],
    ] as const) {
      editor.Open(0);
      await until(() => editor.isOpen);
      if (answer) editor.Add(hero(3));
      await tap('yingxiongbuzhen/btnClose');
      if (answer) await tap(answer);
      await until(() => !editor.isOpen);
      expect(placedIn(ann, 0)).toHaveLength(expected);
    }
    editor.Open(0);
    // On a slow connection, the player reopens the editor before the answer arrives. No fight was
    // requested in that session.
    const { switches } = ann.world;
    // Delays the answer until the editor has been reopened. It then belongs to an earlier opening
    // and may only refresh the draft.
    switches.slow = 200;
    editor.Add(hero(4));
    await tap('btnSave');
    editor.TurnOff();
    editor.Open(0);
    await until(() => editor.draft.ids.includes(4));
    switches.slow = 0;
    expect(fights).not.toHaveBeenCalled();
    // Saving in the present opening does lead on to the fight, even though the draft holds nothing
    // new.
    await tap('btnSave');
    await until(() => GlobalRef.s_FightFieldMgr.isOpen);
  });
});
