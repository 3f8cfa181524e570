/*
 * Plays the guild war through the client's real screens against a server world that the tests can
 * reach directly. Before each test Ann joins a guild, saves a line-up and enters the running
 * fight. The tests then arrange the server's state, move its clock forward, tap like a player, and
 * wait until the client shows the outcome. A change made directly in the server's state isn't seen
 * by the client until it is told or refreshes, which is why many steps wait for both sides.
 */
import { beforeEach, expect, test } from 'vitest';
import { ClanBattlePlayerStat as State, WarAsk, WarChange } from '#enmu/clan';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type { Player } from '../../../../server/feature';
import { attack, giveUp, revive } from '../../../../server/features/guildWar/acts';
import { tellWarriors } from '../../../../server/features/guildWar/messages';
import { fullLife } from '../../../../server/features/guildWar/teams';
import { islandAt, rowOf, sideOf, war, warriorOf } from '../../../../server/features/guildWar/war';
import { guildOf, guilds, join } from '../../../../server/guilds';
import { play } from '../../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until } from '../../../../tests/player';
import { timeStops } from '../../../../tests/steady';
import { LayFightFail } from '../../battle/LayFightFail';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';
import { ClanFightEnd } from './ClanFightEnd';
import { ClanFightFormat } from './ClanFightFormat';

/**
 * Replaced before each test; the helpers below read it at the time of the call.
 */
let ann: Player;
/**
 * Runs a change within the server's world, as the features expect.
 */
const does = (action: () => unknown) => ann.world.run(action);
const me = () => warriorOf(ann)!;
/**
 * Moves the server's clock ahead and ticks at once, so that whatever has become due happens now.
 */
const after = (seconds: number) => {
  ann.world.switches.ahead += seconds;
  ann.world.tick();
};
/**
 * Jumps to the moment of the next phase and then one second beyond it, so that the change has
 * surely taken place.
 */
function next() {
  const { world } = ann;
  after(world.features.nextPhase(world, 'guildWar')! - world.now);
  after(1);
}

/**
 * Ann is in a guild whose leader signs up automatically. She sets her line-up, and the fight
 * begins.
 */
beforeEach(async () => {
  ann = await play({ level: 250, day: 8, heroes: '100110,100210,100310,100410' });
  // End the war of the previous test.
  if (war(ann.world).isOn) next();
  next();
  does(() => join(ann, guilds(ann.world).all.find(({ name }) => name === '听松阁')!));
  next();
  GlobalRef.s_ClanBattleMgr.TurnOn();
  await until(() => find('btnFmt')?.visible);
  await tap('btnFmt');
  await until(() => ClanFightFormat.getMe().isOpen);
  await tap('btnAuto');
  // Checked before saving, so that its disappearance below proves that saving the line-up enrolled
  // her.
  const { imgTipFmt } = battle().uiView!;
  expect(imgTipFmt.visible).toBe(true);
  await tap('btnSave');
  await until(() => battle().war.isEnrolled && !imgTipFmt.visible);
  next();
  // The battlefield's state is awaited only after another 31 seconds of the fight.
  after(31);
  await until(() => GlobalRef.s_ClanBattleMgr.war.fight);
  timeStops();
});

/** Leaves only Ann and the given players on the battlefield, at the island beside her harbour. */
function alone(...others: OnlyId[]) {
  // `base` is the tile of her guild's harbour, and the first of its neighbours serves as the
  // target.
  const { area, base } = sideOf(ann.world, guildOf(ann)!.id)!;
  const near = rowOf(base).near![0]!;
  does(() => {
    const { warriors } = war(ann.world);
    // The warriors are kept as the same objects; only the record around them is replaced.
    const stay = [ann.id, ...others].map((id) => [id, warriors[id]!]);
    war(ann.world).warriors = Object.fromEntries(stay);
  });
  return { near, island: islandAt(ann.world, area, near)! };
}
const battle = () => GlobalRef.s_ClanBattleMgr;

test('she sails to the next island, beats its last guard, and sees it in the colours of her guild', async () => {
  const { near, island } = alone();
  const { fieldName, type, fightTimes } = rowOf(near);
  await tap(`boxNames/${fieldName}`);
  await until(() => !battle().uiView!.startMoveBtn.disabled);
  // The voyage takes 20 seconds, so moving the clock by 21 below is enough for her to arrive.
  expect(await read('labQueueTime')).toBe('00:00:20');
  await tap('checkAutoFight');
  // A lost connection would end the choice of the island.
  tapAt(await placeOf('startMoveBtn'));
  await until(() => find('boxShips')!.children.length);
  expect(battle().uiView!.speedUpBtn.visible).toBe(true);
  after(21);
  await until(() => battle().uiView!.fightBotBtn.visible);
  expect(said()).toContain('靠岸了');
  // Automatic attacks are on.
  await until(() => me().struck);

  const picture = battle().uiView!.boxMap.pictureOf(near)!;
  // The picture ending in `_0` is that of an island without an owner, the state from which the
  // colour must change.
  expect(picture.skin).toBe(`ui/clan_war/land${type}_0.png`);
  await until(async () => {
    // Each round restores her life, energy and place, and leaves a single guard: with `fightTimes`
    // 5, four count as beaten. A lost fight is therefore simply repeated, and one victory takes
    // the island.
    does(() => {
      Object.assign(me(), { state: State.Stay, tile: near, energy: 100, struck: 0 });
      me().life = fullLife(ann);
      if (!island.owner) island.beaten = fightTimes - 1;
    });
    if (!island.owner) battle().send2svr('31.49', { querytype: WarAsk.attackGuard });
    // Waits for the server's new owner and also for the new colour on the client's map.
    return island.owner && !picture.skin.endsWith('_0.png');
  }, 200);
  expect(battle().war.own).toContain(near);
  // On an island of her own guild there is no guard left for her to attack.
  expect(battle().uiView!.fightBotBtn.visible).toBe(false);
});

test('she watches her fight against a guard, and returns to the same island', async () => {
  const { near } = alone();
  // With automatic attacks on, the fight could start before the tap that is tested here.
  battle().uiView!.checkAutoFight.selected = false;
  does(() => Object.assign(me(), { tile: near }));
  // She was moved directly on the server, so the client has to fetch the state before the island
  // can be used.
  battle().refresh();
  await until(() => battle().war.fighter?.onmapindex === near);
  await tap(`boxNames/${rowOf(near).fieldName}`);
  await tap('fightBotBtn');
  const field = GlobalRef.s_ClanBattleField;
  await until(() => field.combating && field.isOpen, 500);
  // Nothing about the guard may have been announced while the fight is still being shown.
  expect(said()).not.toMatch(/守卫/);
  field.CheckPlayEnd();
  // The fight can be won or lost, so either result screen will do.
  const ends = [LayJieSuan2.getMe(), LayFightFail.getMe()];
  await until(() => ends.some(({ isOpen }) => isOpen));
  for (const end of ends) end.TurnOff();
  await until(() => battle().isOpen && !field.isOpen, 200);
  // The island selected before the fight must still be selected after it.
  expect(battle().screen.openTile).toBe(near);
});

test("without a line-up she watches from her guild's harbour", async () => {
  const { war: state } = battle();
  does(() => delete war(ann.world).warriors[ann.id]);
  battle().TurnOff();
  // Clears what the client knows, so that reopening has to load it again and can't pass on old
  // data.
  state.fight = undefined;
  state.own = [];
  battle().TurnOn();
  // `me` falls back to the main message, so it is only empty once both messages have come without
  // her.
  await until(() => state.own.length && !state.me);
  expect(state.viewpoint).toBe(sideOf(ann.world, guildOf(ann)!.id)!.base);
});

test('a battlefield that never came is asked for again by a tap on an island', async () => {
  const { near } = alone();
  // Stands for a lost message. The button can only become usable after the tap has led to a new
  // request.
  battle().war.fight = undefined;
  await tap(`boxNames/${rowOf(near).fieldName}`);
  await until(() => !battle().uiView!.startMoveBtn.disabled);
});

test('a ship that arrives while she is in the city attacks by itself when she is back', async () => {
  const { near } = alone();
  await tap(`boxNames/${rowOf(near).fieldName}`);
  await until(() => !battle().uiView!.startMoveBtn.disabled);
  const { checkAutoFight } = battle().uiView!;
  // The box is a toggle, so it is only tapped when it is off.
  if (!checkAutoFight.selected) await tap('checkAutoFight');
  await tap('startMoveBtn');
  // The server must have accepted the departure before the screen is closed.
  await until(() => me().state === State.Move);
  battle().TurnOff();
  after(21);
  await until(() => me().tile === near);
  // The arrival alone starts no attack while the battlefield is closed; reopening it does.
  expect(me().struck).toBe(0);
  battle().TurnOn();
  await until(() => me().struck);
});

test('a player fights a rival for an island, returns to the sea, and replays the fight', async () => {
  const foe = Object.values(war(ann.world).warriors).find(({ guild }) => guild !== me().guild)!;
  const { near, island } = alone(foe.id);
  // Puts both on the island, idle, without an opponent and with the full life of their own
  // line-ups, so that they can fight each other.
  const meet = () => {
    for (const one of [me(), foe]) {
      const life = fullLife(ann.world.player(one.id)!);
      Object.assign(one, { tile: near, state: State.Stay, foe: 0, life });
    }
  };
  does(() => {
    // Her guild owns the island, which makes her a defender and the rival an attacker. Two players
    // on the same side couldn't fight.
    island.owner = me().guild;
    meet();
    // He has no energy to attack her.
    Object.assign(foe, { energy: 0, energyAt: ann.world.now + 3600 });
  });
  battle().refresh();
  await until(() => battle().war.fighter?.onmapindex === near);
  await tap(`boxNames/${rowOf(near).fieldName}`);
  await until(() => battle().uiView!.fightList.array.length);
  await tap('fightList');
  await until(() => find('btnFight')?.visible);
  // Her foe leaves and returns. Meanwhile nobody else takes his place under the finger.
  const queue = () => read('clanFight/clanFightPlayers');
  does(() => {
    // The retreat and the revival take him away from the island, so the open list has to show that
    // he has left.
    giveUp(ann.world, foe);
    revive(ann.world, foe);
  });
  await until(async () => (await queue()).includes('已经离开'));
  // The button may be hidden or gone; both count.
  expect(find('btnFight')?.visible).toBeFalsy();
  does(() => {
    meet();
    foe.energy = 0;
    // `meet` only changes the server's state, so his arrival has to be announced to the client.
    tellWarriors(ann.world, WarChange.arrival, foe);
  });
  await tap('btnFight');
  const field = GlobalRef.s_ClanBattleField;
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  // Either side may win.
  const ends = [LayJieSuan2.getMe(), LayFightFail.getMe()];
  await until(() => ends.some(({ isOpen }) => isOpen));
  for (const end of ends) end.TurnOff();
  await until(() => battle().isOpen && !field.isOpen, 200);

  await tap('btnRplys');
  await tap('listPlayers/btnDetail:1');
  await until(() => find('listReport/play'));
  await tap('listReport/play');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => battle().isOpen && !field.isOpen, 200);

  // Later he attacks her while she is in the city.
  battle().TurnOff();
  does(() => {
    meet();
    // Now he needs energy, as this time the attack is his.
    foe.energy = 100;
    attack(ann.world, foe, me());
  });
  await until(() => said().includes('向你出手了'));
  after(60);
  // Accepts the message for a defeat as well as the one for a successful defence.
  await until(() => /赢了你|你挡住了/.test(said()));
});

test('after a retreat the player waits for the revival or pays for it; the end stops his ship and ranks the four guilds, also if he comes back later', async () => {
  alone();
  await tap('btnKill');
  await tap('确定');
  await tap('btnRebirth');
  expect(await read('clanFight/clanFightRebirth')).toContain('免费复活还剩3次');
  await tap('btnConfirm');
  await until(() => !battle().uiView!.rebirthBox.visible);
  // One of the three free revivals has been used, and she is idle again.
  expect(me()).toMatchObject({ state: State.Stay, revivals: 1 });

  const isSailing = () => battle().war.me?.thestat === State.Move;
  // A voyage of two hours, so that it is the war's end that stops the ship and not its arrival.
  does(() => Object.assign(me(), { state: State.Move, until: ann.world.now + 7200 }));
  battle().refresh();
  await until(isSailing);
  battle().TurnOff();
  next();
  // The result comes while the battlefield is closed and is kept, so that opening it later still
  // shows the end.
  await until(() => battle().war.result);
  battle().TurnOn();
  await until(() => ClanFightEnd.getMe().isOpen && !isSailing());
  await tap('btnRank');
  await until(() => GlobalRef.s_clanFightRank.isOpen);
  expect(GlobalRef.s_clanFightRank.uiView!.listRank.array).toHaveLength(4);
});
