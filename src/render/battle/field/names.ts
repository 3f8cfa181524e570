/** The names and heads of the two sides, and of who fights for them. */

import type { Image, Node } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { CretKind } from '#enmu/role/CretKind';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { smallHead } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbCardObjOnMap, pbFightSideInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import type { FightRecord } from '../fightRecord';
import type { Instance } from '../MgrFightRec';

/** Who stands for foes without a name of whom no table knows. */
const MONSTERS_HEAD = 1009;
/** What monsters that lead others are called in their rows. */
const BOSS = '首领';

/** Championship records carry the foe's name by itself. */
type Record = FightRecord & { tiantibotid?: number; targetname?: string };

interface Heads {
  imghead: Node;
  imghead1: Node;
  imgborder?: Image;
  imgborder1?: Image;
}

/** Shows the heads of both sides, and their frames where there is room for them. */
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

/** The foe's head: a look's number, or the picture of who leads the monsters. */
export function targetHead(record: FightRecord): number | string {
  const { rightside, haverobotormonster, carobjs } = record;
  if (!nameOf(rightside)) return leaderHead(carobjs) ?? GlobalID.getVal(MONSTERS_HEAD);
  if (!haverobotormonster) return rightside!.headid;
  const robot = GetLB('racebot_cp_utf8').find(rightside!.onlyid as never);
  return Number(/_(\d+)\./.exec(robot?.head ?? '')?.[1]) || rightside!.headid;
}

/** The picture of a hero or monster that stands for him in rows of heads. */
export function headPicture(id: number): string {
  return smallHead(CretKind.GetCardOrMonLoaderBase(id)?.icon ?? '');
}

/** Of their boss, or of the first of them. */
function leaderHead(fighters: readonly pbCardObjOnMap[]): string | undefined {
  const monsters = GetLB('guaiwu_cp');
  const foes = fighters.filter(({ isplayerteam }) => !isplayerteam);
  const rows = foes.flatMap(({ cardid }) => monsters.find(cardid) ?? []);
  const leader = rows.find(({ pos }) => pos === BOSS) ?? rows[0];
  return leader?.icon.replace(/^head_(.*)\.png$/, 'head1_$1');
}

/** Without the server that stands in front of it. */
function nameOf(side: pbFightSideInfo | null): string {
  return StrUtils.CutDot(side?.playername ?? '');
}
