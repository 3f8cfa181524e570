/**
 * Gives testers what they need to try something, and opens their menu on devices without a
 * keyboard. An account without a role gets one; requests without an account apply to everyone
 * online. Accounts whose names begin with "test" are far advanced from the start, if only this
 * machine can play. The first one also makes a new server two weeks older.
 *
 *   curl -d account=ann -d level=50 -d goods='1_5000|207012_10' -d heroes=100105,100205 localhost:8080/test/gifts
 *   curl -d account=ann -d day=8 -d stage=40 localhost:8080/test/gifts      # player and server are a week old
 *   curl -d account=ann -d quest=1014 localhost:8080/test/gifts             # all tutorials before this task are finished
 *   curl -d account=ann localhost:8080/test/menu
 *
 * Advances the clock to just before the next phase of a mode, or the next day:
 * `curl -d event=day localhost:8080/test/next`
 */

import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { isResource } from '#logic/tables/isResource';
import { DAY } from '#utils/seconds';
import { accountOf, addAccount, addRole, role, rolesIn, rolesOf } from '../core/accounts';
import { isTestAccount } from '../core/features';
import { type Feature, type Player, refuse, type World } from '../feature';
import { give } from '../goods';
import { addHero, heroes } from '../player/heroes';
import { server } from '../player/role';
import { winStages } from '../player/stages';
import { isResident } from '../residents';
import { quests } from './quests';
import { endTutorials } from './variables';

const UNKNOWN = 1;
const FIRST_ZONE = 1;
/** Type of tasks in `renwu_cp`. */
const WIN_STAGE = 102;

/** Progress of testers' accounts. */
const LEVEL = 100;
const STAGE = 300;
const SERVER_DAY = 15;
/** Number of purchases of room for heroes. */
const PURCHASES = 20;
/**
 * A hero that can rise beyond ten stars immediately, and the two strong ones that this requires.
 */
const GROWN = [100110, 100209, 100608];
const GIFTS = '1_50000000|8_20000000|12_500000|2_1000000|207012_200|207011_200';

function testers(world: World, given?: unknown): Player[] {
  if (!given) return world.online;
  // A JSON record may have sent a number.
  const name = `${given}`;
  const account = accountOf(world, name) ?? addAccount(world, name);
  if (!account.roles.length) addRole(account, world, FIRST_ZONE, name);
  return rolesOf(world, account);
}

function setDay(world: World, players: readonly Player[], day: number) {
  const began = world.tomorrow - day * DAY;
  server(world).opened = began;
  for (const player of players) role(player).born = began;
}

function giveGoods(player: Player, goods: string) {
  const ids = IntPair.parseToArray(goods).map(({ type }) => type);
  if (ids.some((id) => !isResource(id) && !CmnTable.GetItemLB(id))) refuse(UNKNOWN);
  give(player, goods);
}

function giveHeroes(player: Player, templates: readonly number[]) {
  for (const template of templates) {
    if (!GetLB('cards_cp').find(template)) refuse(UNKNOWN);
    addHero(player, template);
  }
}

/** Jumps to a task of the main quest, and wins the stage if that is its goal. */
function jumpToTask(player: Player, task: number) {
  const { index, type, condition } = GetLB('renwu_cp').find(task) ?? refuse(UNKNOWN);
  quests(player).task = task;
  endTutorials(player, index);
  if (type === WIN_STAGE) winStages(player, condition);
}

export const feature: Feature = {
  newTester(player) {
    if (!isTestAccount(player)) return;
    role(player).level = LEVEL;
    heroes(player).purchases = PURCHASES;
    winStages(player, STAGE);
    give(player, GIFTS);
    giveHeroes(player, GROWN);
    // Others would lose the events of the days between.
    const isAlone = rolesIn(player.world).every((one) => one === player || isResident(one));
    if (isAlone) setDay(player.world, [player], SERVER_DAY);
  },

  phases: { day: ({ tomorrow }) => tomorrow },

  localWeb: {
    /** The next tick performs everything that is due until then, and informs all players. */
    'POST /test/next': ({ fields: { event } }, world) => {
      const phase = world.features.nextPhase(world, event) ?? refuse(UNKNOWN);
      world.switches.ahead += Math.max(0, phase - 1 - world.now);
    },
    'POST /test/gifts': ({ fields }, world) => {
      const { account, level, day, stage, quest, goods = '', heroes = '' } = fields;
      const players = testers(world, account);
      if (day) setDay(world, players, Number(day));
      for (const player of players) {
        // Other events may be running now. This settles what is left of their last runs.
        world.features.eachSafely('before', player);
        if (level) role(player).level = Number(level);
        if (stage) winStages(player, Number(stage));
        if (quest) jumpToTask(player, Number(quest));
        giveGoods(player, goods);
        giveHeroes(player, heroes.split(',').filter(Boolean).map(Number));
        if (level) world.features.each('levelUp', player);
        world.features.served(player);
      }
    },
    'POST /test/menu': ({ fields: { account } }, world) => {
      for (const player of testers(world, account)) player.send('9.8');
    },
  },
};
