/** The emblem of a line-up: a leaf lights up for each hero whose camp strengthens it. */

import { Box, type Image } from '#engine';
import { CardCampType } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';

interface OfCamp {
  camp: number;
  pos?: number;
}

const LEAVES = 5;
/** Heroes of this camp count for whichever camp needs them. */
const WILD = CardCampType.CardCampType_HUNDUN;
/** Camps with a leaf of their own, from 1 on; each has its colour. */
const COLOURED = 5;

export class FmtIcon extends Box {
  /** The camps as they count, with those of the wild ones. */
  onCamps: readonly OfCamp[] = [];
  /** How many wild ones there are. */
  haveSpecialCamp = 0;

  loadFmt(camps: readonly OfCamp[]) {
    const five = camps.slice(0, LEAVES);
    const normal = five.filter(({ camp }) => camp !== WILD);
    const wild = five.filter(({ camp }) => camp === WILD);
    this.haveSpecialCamp = wild.length;
    this.onCamps = wild.length ? byCamp([...normal, ...this.settle(wild, normal)]) : camps;
    const lit = wild.length ? litBy(this.onCamps) : byCamp(camps).map(({ camp }) => camp);
    for (let at = 0; at < LEAVES; at++) {
      const leaf = this.getChildByName<Image>(`img${at}`)!;
      leaf.visible = !!FmtIcon.getRes(lit[at] ?? 0);
      leaf.skin = FmtIcon.getRes(lit[at] ?? 0);
    }
  }

  /** Wild ones make five camps different, or else strengthen the camp that has most. */
  private settle(wild: readonly OfCamp[], normal: readonly OfCamp[]): OfCamp[] {
    const used = new Set(normal.map(({ camp }) => camp));
    if (used.size === normal.length && wild.length + normal.length === LEAVES) {
      const free = CardCampType.CardCampType_CAMPARRAY.filter((camp) => !used.has(camp));
      return wild.flatMap((one, at) =>
        free[at] === undefined ? [] : [{ ...one, camp: free[at] }],
      );
    }
    const order = CardCampType.CardCampType_SORTED_CAMPARRAY;
    const count = (camp: number) => normal.filter((one) => one.camp === camp).length;
    const most = Math.max(...order.map(count));
    const camp = order.find((one) => count(one) === most)!;
    return wild.map((one) => ({ ...one, camp }));
  }

  /** How many heroes each camp has, the largest first. */
  static sortFmt(camps: readonly OfCamp[]): { camp: number; num: number }[] {
    return [0, 1, 2, 3, 4]
      .map((camp) => ({ camp, num: camps.filter((one) => one.camp === camp).length }))
      .sort((a, b) => b.num - a.num || a.camp - b.camp);
  }

  static getRes(camp: number): string {
    return camp >= 1 && camp <= COLOURED ? resPath('uiBaseImg', `img_zyshuxin${camp}.png`) : '';
  }
}

const byCamp = (camps: readonly OfCamp[]) => [...camps].sort((a, b) => a.camp - b.camp);

/** Camps light as many leaves as they have heroes, if that number strengthens them. */
function litBy(camps: readonly OfCamp[]): number[] {
  const counts = FmtIcon.sortFmt(camps).filter(({ num }) => num);
  if (counts.length >= LEAVES) return [0, 1, 2, 3, 4];
  const rules = CmnTable.GetLBList('zhenyingattr_cp');
  return counts
    .filter((one) => rules.some(({ camp, reqNum }) => camp === one.camp && reqNum === one.num))
    .sort((a, b) => a.camp - b.camp)
    .flatMap(({ camp, num }) => Array<number>(num).fill(camp));
}
