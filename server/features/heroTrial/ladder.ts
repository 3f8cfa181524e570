/** The hero trial: a series of stages for a new hero, with a new chapter each day. */

import { ActPanelType as Kind } from '#enmu/hddef';
import { InsMapType } from '#enmu/InsMapType';
import { stagesBefore } from '#logic/entity/heroTrial';
import { GetLB } from '#logic/tables/CmnTable';
import type { stHeroBattleOPT } from '#netData';
import { type Feature, type Player, refuse } from '../../feature';
import { settles, startFight } from '../../player/fights';
import { ofRun } from '../../player/runs';
import { rule } from '../activities/rules';
import { during, runOfKind } from '../activities/timetable';
import { foesFor, TrialCode, teamFor } from './team';

const FIGHT = 0;
/** Strength of the first opponents, and its increase per stage. */
const FORCE = { first: 0.72, more: 0.02 };

export const heroTrial = ofRun(
  'heroTrial',
  {
    /** Start of the run to which the stages belong. */
    began: 0,
    won: 0,
    /** Number of stages won in all events. */
    ever: 0,
  },
  { now: during(Kind.CardSL), begins: (_player, { ever }) => ({ ever }) },
  (player, { won: nIndex, began: nVer }) => player.send('28.107', { nIndex, nVer }),
);

const won = (player: Player) => heroTrial(player).ever;
rule([Kind.CardSL], { count: won });
/** Gifts for each chapter reached. */
rule([Kind.CardSL_Gift], {
  count: won,
  terms: ({ param2: chapter }) => ({ goal: stagesBefore(chapter) }),
});

const running = (player: Player) => runOfKind(player.world, Kind.CardSL);

function fight(player: Player, { opt, nIndex, setinfos }: stHeroBattleOPT) {
  const { day } = running(player) ?? refuse(TrialCode.closed);
  const { began, won } = heroTrial(player);
  const stage = GetLB('shilianins_cp').find(nIndex);
  if (opt !== FIGHT || !stage || nIndex > won + 1) return refuse(TrialCode.wrongStage);
  if (day <= stage.openDay) refuse(TrialCode.notYet);
  startFight(player, stage.fightId, {
    busy: TrialCode.busy,
    own: teamFor(player, stage, setinfos),
    foes: foesFor(player, FORCE.first + FORCE.more * (nIndex - 1)),
    data: { began, stage: nIndex, isNext: nIndex > won },
  });
  return TrialCode.begun;
}

/**
 * Fights that began in time count even if the event has ended meanwhile. Stages that were won
 * before bring nothing.
 */
settles(InsMapType.IMT_HDCardPrac, (player, { win, data: { began, stage, isNext } }) => {
  const own = heroTrial(player);
  if (!win || !isNext) return '';
  if (began === own.began) own.won = stage;
  own.ever++;
  return GetLB('shilianins_cp').getDetail(stage)!.rwd;
});

export const feature: Feature = { requests: { '28.108': fight } };
