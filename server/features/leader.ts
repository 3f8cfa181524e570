/** The leader, the hero that represents the player: changes of appearance and camp. */

import { CardCampType } from '#enmu/card';
import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { leaderLooks } from '#logic/entity/prestige';
import { ownTreasure } from '#logic/entity/treasures';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { handOver } from '../goods';
import { wornBy } from '../player/equipment';
import { familyOf, heroOf, leaderOf, templateOf } from '../player/heroes';
import { takenLevel } from './prestige';
import { forgetTalents } from './talents';

/** Type in "2.10" for the number of changes of appearance today. */
const LOOKS_CHANGED = 0;

/** Error codes of changing appearance. */
const NOT_AVAILABLE = 10;
const UNCHANGED = 11;
const NO_MORE_TODAY = 12;

/** Result codes of changing camp. */
const DONE = 0;
const NO_CAMP = 1;
const TOO_SOON = 2;

const leader = ofPlayer('leader', { changes: 0, campAt: 0 }, (player, { changes }, before) => {
  if (!before || changes === before.changes) return;
  player.send('2.10', { changetype: LOOKS_CHANGED, changes: [{ itemcount: changes }] });
});

const ownLeader = (player: Player) => heroOf(player, leaderOf(player))!;

/**
 * The treasure of one appearance becomes that of the next, at the same level. Those that any hero
 * can wear stay as they are.
 */
function exchangeTreasure(player: Player) {
  const own = ownTreasure(familyOf(ownLeader(player)));
  const all = leaderLooks().map((look) => ownTreasure(look.sign)?.id);
  const worn = wornBy(player, leaderOf(player)).find(({ dwBaseID }) => all.includes(dwBaseID));
  if (own && worn) worn.dwBaseID = own.id;
}

export const feature: Feature = {
  atLogin: { '2.12': (player) => ({ daychangemcardtime: leader(player).changes }) },
  newDay(player) {
    leader(player).changes = 0;
  },
  /** Treasures once stayed behind when the appearance changed. */
  login: exchangeTreasure,

  queries: {
    [QueryType.QT_ChangeMainCard](player, { parm1: template }) {
      const hero = ownLeader(player);
      const now = templateOf(hero);
      const wanted = GetLB('cards_cp').find(Number(template));
      const look = leaderLooks().find(({ sign }) => sign === wanted?.sign);
      if (!wanted || wanted.star !== now.star) refuse(NOT_AVAILABLE);
      if (!look || look.level > takenLevel(player)) refuse(NOT_AVAILABLE);
      if (wanted.sign === now.sign) refuse(UNCHANGED);
      if (leader(player).changes >= GlobalID.getVal(GameValue.looksADay)) refuse(NO_MORE_TODAY);
      leader(player).changes++;
      if (hero.ntalentunlocklev) handOver(player, forgetTalents(hero));
      hero.cardid = wanted.id;
      exchangeTreasure(player);
    },

    [QueryType.QT_SetMainCardFakeCamp]: (player, { parm1 }) => {
      const camp = Number(parm1);
      const { world } = player;
      if (!(camp >= CardCampType.FakeCamp1 && camp <= CardCampType.FakeCamp4)) refuse(NO_CAMP);
      const pause = GlobalID.getVal(GameValue.campPause);
      if (world.isRecent(leader(player).campAt, pause)) refuse(TOO_SOON);
      leader(player).campAt = world.now;
      ownLeader(player).gmgradelev = camp;
      return DONE;
    },
  },
};
