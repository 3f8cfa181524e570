/**
 * The escort: players send carts at three times of the day, others may rob them, and their freight
 * waits for the owner.
 */

import { FunctionID } from '#enmu/FunctionID';
import { EscortAsk, HOURS } from '#logic/entity/escort';
import type { Given, pbEscortQueryOpt } from '#netData';
import { nextTime } from '../../calendar';
import { answeredBy, byKind, type Feature, type Handler, type Player } from '../../feature';
import {
  correctTimes,
  draw,
  escort,
  hurry,
  redraw,
  renewLuck,
  setOut,
  shownOnRoad,
  unload,
  visibleCarts,
} from './road';
import { detailsOf, hasNews, readReports, rob, robPlayer } from './robberies';

/** Wraps a handler whose answer repeats the type of the request. */
const asked = (
  carryOut: (player: Player, query: pbEscortQueryOpt) => Given<pbEscortQueryOpt> | undefined,
): Handler<pbEscortQueryOpt, '31.119'> =>
  answeredBy(
    '31.119',
    (errcode, { opttype }) => ({ opttype, errcode }),
    (player, query) => {
      // An undefined answer is passed on as it is, for handlers that send a message of their own.
      // Otherwise the type of the request is added last and wins over one in the answer.
      const answer = carryOut(player, query);
      return answer && { ...answer, opttype: query.opttype };
    },
  );

export const feature: Feature = {
  opensWith: FunctionID.FID_Junxu,
  login(player) {
    // Zero means that nothing has been drawn yet, so a later login keeps the quality the player
    // already has.
    escort(player).drawn ||= draw();
    // Must come before the luck is renewed, because the dome is worked out from the times of the
    // cart.
    correctTimes(player);
    renewLuck(player);
    if (hasNews(player)) player.send('31.125', { playeronlyid: player.id });
  },
  // Clears the daily counters alone. A cart on the road and the quality drawn for the next one
  // outlast the day.
  newDay(player) {
    Object.assign(escort(player), { sent: 0, robberies: 0 });
  },
  // Effects begin and end by the clock, without a request from the player, so they are compared
  // again on each tick.
  tick(world) {
    for (const player of world.inTurn) renewLuck(player);
  },
  phases: {
    escort: ({ now }) =>
      nextTime(
        now,
        HOURS.map(([from]) => from),
      ),
  },
  lives: robPlayer,

  requests: {
    '31.119': byKind('opttype', {
      [EscortAsk.redraw]: asked(redraw),
      [EscortAsk.setOut]: asked(setOut),
      [EscortAsk.rob]: asked(rob),
      [EscortAsk.hurry]: asked(hurry),
      [EscortAsk.unload]: asked(unload),
      [EscortAsk.details]: asked((player, { targetonlyid: id }) => {
        // The details go out in a message of their own. They are empty if the player is unknown or
        // has no cart on the road.
        player.send('31.121', {
          askeronlyid: player.id,
          detailInfo: detailsOf(player.world.player(id)),
        });
        return undefined;
      }),
      [EscortAsk.road]: asked((player) => {
        // Looking at the road can change it: visibleCarts sends residents' carts when too few
        // others are travelling.
        player.send('31.120', {
          playeronlyid: player.id,
          infos: visibleCarts(player).map(shownOnRoad),
        });
        return undefined;
      }),
      [EscortAsk.reports]: asked((player) => {
        // Fetching the reports also clears the flag that makes login announce news.
        player.send('31.126', { playeronlyid: player.id, recinfos: readReports(player) });
        return undefined;
      }),
    }),
  },
};
