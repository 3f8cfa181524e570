/** Loads the game's tables. Features read them with `GetLB`, like the client. */

import { readFileSync } from 'node:fs';
import { TableParser } from '#logic/tables/TableParser';
import { StrUtils } from '#utils/StrUtils';

const FOLDER = 'build/world/template';

export function openTables() {
  const parser = new TableParser();
  for (const file of ['nameTable', 'sgTabs']) parser.parse(readFileSync(`${FOLDER}/${file}`));
  StrUtils.setBanned(readFileSync(`${FOLDER}/bannedWords`, 'utf8'));
}
