/** Names and heads of the two sides, and of their fighters. */

import type { Image, Node } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { CretKind } from '#enmu/role/CretKind';
import { faceOf } from '#logic/entity/bots';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { smallHead } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbCardObjOnMap, pbFightSideInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import type { FightRecord } from '../fightRecord';
import type { Instance } from '../MgrFightRec';

/** Head for monsters without a name or a table row. */
const MONSTERS_HEAD = 1009;
/** `pos` of monsters that lead others. */
const BOSS = '首领';

/** Championship records have separate fields for the opponent's name. */
type Record = FightRecord & { tiantibotid?: number; targetname?: string };

interface Heads {
  imghead: Node;
  imghead1: Node;
  imgborder?: Image;
  imgborder1?: Image;
}

/** Shows the heads of both sides, and their frames if the view has any. */
export function drawHeads(view: Heads, record: FightRecord) {
  const { leftside, rightside } = record;
  FeatureUtils.setHeadIcon(view.imghead, leftside?.headid);
  FeatureUtils.setHeadIcon(view.imghead1, targetHead(record));
  if (view.imgborder) FeatureUtils.setCosPortBorder(view.imgborder, leftside?.headframeid);
  if (view.imgborder1) FeatureUtils.setCosPortBorder(view.imgborder1, rightside?.headframeid);
}

export function attackerName({ leftside }: FightRecord): string {
  return nameOf(leftside);
}

export function targetName(record: Record, instance: Instance | undefined): string {
  if (record.tiantibotid) return record.targetname ?? '';
  return nameOf(record.rightside) || instance?.name || '';
}

/** The opponent's head: the id of a look, or the leading monster's picture. */
export function targetHead(record: FightRecord): number | string {
  const { rightside, haverobotormonster, carobjs } = record;
  if (!nameOf(rightside)) return leaderHead(carobjs) ?? GlobalID.getVal(MONSTERS_HEAD);
  if (!haverobotormonster) return rightside!.headid;
  const robot = GetLB('racebot_cp_utf8').find(rightside!.onlyid as never);
  return robot ? faceOf(robot) : rightside!.headid;
}

/** Small portrait of a hero or monster. */
export function headPicture(id: number): string {
  return smallHead(CretKind.GetCardOrMonLoaderBase(id)?.icon ?? '');
}

/** Head of the boss, or else of the first monster. */
function leaderHead(fighters: readonly pbCardObjOnMap[]): string | undefined {
  const monsters = GetLB('guaiwu_cp');
  const foes = fighters.filter(({ isplayerteam }) => !isplayerteam);
  const rows = foes.flatMap(({ cardid }) => monsters.find(cardid) ?? []);
  const leader = rows.find(({ pos }) => pos === BOSS) ?? rows[0];
  return leader?.icon.replace(/^head_(.*)\.png$/, 'head1_$1');
}

/** The player's name without the server prefix. */
function nameOf(side: pbFightSideInfo | null): string {
  return StrUtils.CutDot(side?.playername ?? '');
}
