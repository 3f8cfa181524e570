/** Loads table files into the store, and generates random names. */

import { openBundle } from './bundle';
import { GetLB } from './CmnTable';
import { game } from './game';
import './bind';
import { TableBase } from './TableBase';

const NAMES = 'thename_cp_utf8';
/** Positions of name parts: first, last, any but the first. */
const LEADING = 1;
const TRAILING = 2;
const ANY_BUT_FIRST = 4;

export class TableParser {
  /** Adds the file's tables; those of earlier files stay unless it contains them again. */
  parse(file: Uint8Array) {
    for (const { name, titles, rows } of openBundle(file)) TableBase.store(name, titles, rows);
  }

  GetRandRoleName2(body: { szName?: string }) {
    body.szName = `${this.NameRand_Detail(LEADING) ?? ''}${this.NameRand_Detail(TRAILING) ?? ''}`;
  }

  /** Returns a random part for this position in a name. */
  NameRand_Detail(tag: number): string | undefined {
    if (!TableBase.m_LoaderBaseFiles.has(NAMES)) {
      game.log.fatal(`${NAMES} 没有读取成功`);
      return undefined;
    }
    const parts = (kind: number) => GetLB(NAMES).where({ tag: kind });
    const choice = tag === LEADING ? parts(tag) : [...parts(tag), ...parts(ANY_BUT_FIRST)];
    return choice[Math.floor(Math.random() * choice.length)]?.char;
  }
}
