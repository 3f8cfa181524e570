/** Emblem of a line-up: one leaf lights up for each hero whose camp grants a bonus. */

import { Box, type Image } from '#engine';
import { CardCampType } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';

interface OfCamp {
  camp: number;
  pos?: number;
}

const LEAVES = 5;
/** Heroes of this camp count as any other camp. */
const WILD = CardCampType.CardCampType_HUNDUN;
/** Number of camps with a coloured leaf, starting at camp 1. */
const COLOURED = 5;

export class FmtIcon extends Box {
  /** Camps including those assigned to wildcard heroes. */
  onCamps: readonly OfCamp[] = [];
  /** Number of wildcard heroes. */
  haveSpecialCamp = 0;

  loadFmt(camps: readonly OfCamp[]) {
    const five = camps.slice(0, LEAVES);
    const normal = five.filter(({ camp }) => camp !== WILD);
    const wild = five.filter(({ camp }) => camp === WILD);
    this.haveSpecialCamp = wild.length;
    this.onCamps = wild.length ? byCamp([...normal, ...this.assignWild(wild, normal)]) : camps;
    const lit = wild.length ? litBy(this.onCamps) : byCamp(camps).map(({ camp }) => camp);
    for (let i = 0; i < LEAVES; i++) {
      const leaf = this.getChildByName<Image>(`img${i}`)!;
      leaf.visible = !!FmtIcon.getRes(lit[i] ?? 0);
      leaf.skin = FmtIcon.getRes(lit[i] ?? 0);
    }
  }

  /**
   * Wildcard heroes complete a set of five different camps if possible; otherwise they join the
   * largest camp.
   */
  private assignWild(wild: readonly OfCamp[], normal: readonly OfCamp[]): OfCamp[] {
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

  /** Number of heroes by camp, the largest first. */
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

/** Camps have as many leaves as heroes, if that number grants a bonus. */
function litBy(camps: readonly OfCamp[]): number[] {
  const counts = FmtIcon.sortFmt(camps).filter(({ num }) => num);
  if (counts.length >= LEAVES) return [0, 1, 2, 3, 4];
  const rules = CmnTable.GetLBList('zhenyingattr_cp');
  return counts
    .filter((one) => rules.some(({ camp, reqNum }) => camp === one.camp && reqNum === one.num))
    .sort((a, b) => a.camp - b.camp)
    .flatMap(({ camp, num }) => Array<number>(num).fill(camp));
}
