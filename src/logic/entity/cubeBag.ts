/** Cubes that no hero wears, as sent by the server, with their table data. */

import type { Takes } from '#frame/Notice';
import type { Messages, pbSingleCube } from '#netData';
import { CmnTable, type Row } from '../tables/CmnTable';
import { isCube, levelOf, orderOf } from './cubes';

/** A cube in the format of windows and cells. */
export interface CubeEntry {
  info: Partial<pbSingleCube>;
  tpl: Row<'wuping_cp_utf8'> | undefined;
  /** Bonuses of its order and level. */
  orderinfo: Row<'mofangbase_cp'> | undefined;
  qhinfo: Row<'mofangqianghua_cp'> | undefined;
  isCube: true;
  /** Slot in which a hero wears it. */
  index?: number;
}

export function entryOf(info: Partial<pbSingleCube>, index?: number): CubeEntry {
  const entry = {
    info,
    tpl: CmnTable.GetItemLB(info.cubeidx ?? 0),
    orderinfo: orderOf(info),
    qhinfo: levelOf(info),
    isCube: true as const,
  };
  return index === undefined ? entry : { ...entry, index };
}

/** Best quality first, then the most upgraded. */
export function byWorth(a: CubeEntry, b: CubeEntry): number {
  const quality = ({ orderinfo }: CubeEntry) => orderinfo?.pinzhi ?? 0;
  const of = (key: 'orderlv' | 'lev' | 'cubeidx') => (b.info[key] ?? 0) - (a.info[key] ?? 0);
  return quality(b) - quality(a) || of('orderlv') || of('lev') || of('cubeidx');
}

class CubeBag {
  private readonly entries = new Map<number, CubeEntry>();

  takes(): Takes {
    return {
      // "2.180" doesn't list removed cubes, so the bag is cleared at login.
      '1.5': () => this.entries.clear(),
      '2.180': ({ cubes }) => this.takeIn(cubes),
      '2.182': this.update,
    };
  }
  private takeIn(cubes: readonly pbSingleCube[]) {
    const known = cubes.filter(({ cubeidx }) => isCube(cubeidx));
    for (const info of known) this.entries.set(info.oid, entryOf(info));
  }
  private update({ cubes, deloids }: Messages['2.182']) {
    for (const id of deloids) this.entries.delete(Number(id));
    this.takeIn(cubes);
  }

  get byId(): ReadonlyMap<number, CubeEntry> {
    return this.entries;
  }
  get bestFirst(): CubeEntry[] {
    return [...this.entries.values()].sort(byWorth);
  }
}

export const cubeBag = new CubeBag();
