/** Takes the files of tables into the store, and draws random names from the table of name parts. */

import { openBundle } from './bundle';
import { GetLB } from './CmnTable';
import { game } from './game';
import './bind';
import { TableBase } from './TableBase';

const NAMES = 'thename_cp_utf8';
/** Kinds of name parts. */
const LEADING = 1;
const TRAILING = 2;
const ANY_BUT_FIRST = 4;

export class TableParser {
  /** Tables of earlier files stay, unless this one brings them again. */
  parse(file: Uint8Array) {
    for (const { name, titles, rows } of openBundle(file)) TableBase.store(name, titles, rows);
  }

  GetRandRoleName2(body: { szName?: string }) {
    body.szName = `${this.NameRand_Detail(LEADING) ?? ''}${this.NameRand_Detail(TRAILING) ?? ''}`;
  }

  /** A random part for this place in a name. */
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
