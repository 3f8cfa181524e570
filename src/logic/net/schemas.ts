/** Schemas of all message bodies, shared by client and server. */

import { parse, Root, Type } from 'protobufjs';
import { pause } from '#utils/pause';

/** The files in `protobuf/`; all are required. */
export const schemaFiles = [
  'baseStructs.proto',
  'about_login.proto',
  'about_logic_1.proto',
  'about_package.proto',
  'about_package_2.proto',
  'about_equip.proto',
  'about_clan_1.proto',
  'about_pet.proto',
  'about_gamesuper_1.proto',
  'about_battleserver.proto',
  'about_quest.proto',
  'about_fight.proto',
  'about_mail.proto',
  'about_activities.proto',
  'about_racerank.proto',
  'about_relation.proto',
  'about_trade.proto',
] as const;

/** Parses all schema files. */
export function readSchemas(texts: readonly string[]): Root {
  const root = new Root();
  for (const text of texts) readSchema(root, text);
  root.resolveAll();
  return root;
}

/** The same, yielding before each file so that slow phones keep drawing. */
export async function readSchemasSlowly(texts: readonly string[]): Promise<Root> {
  const root = new Root();
  for (const text of texts) {
    await pause();
    readSchema(root, text);
  }
  await pause();
  root.resolveAll();
  return root;
}

const readSchema = (root: Root, text: string) => parse(text, root, { keepCase: true });

/** `typeOf(root, 'stItem')`; the package name is optional. */
export function typeOf(root: Root | undefined, name: string): Type | undefined {
  const found = root?.lookup(`.netData.${name.replace('netData.', '')}`);
  return found instanceof Type ? found : undefined;
}
