/** Copies the schemas of all messages for the client, and generates the types of their bodies. */

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type Field, parse, Root, Type } from 'protobufjs';
import { bodyNameOf, NONEMSG, pushes, requests } from '#enmu/cmn/messages';
import { isAmount } from '#logic/net/decoder';
import { schemaFiles } from '#logic/net/schemas';
import { type Step, TYPES, WORLD } from './step';

const SOURCES = 'assets/protobuf';
const TARGET = `${WORLD}/protobuf`;
const BODIES = `${TYPES}/netData.ts`;

export const protobuf: Step = {
  name: 'protobuf',
  inputs: [SOURCES, 'src/enmu/cmn/messages.ts', 'src/logic/net', 'tools/build/protobuf.ts'],
  outputs: [TARGET, BODIES],
  run() {
    // Both folders must exist first, as `writeFileSync` doesn't create them.
    mkdirSync(TARGET, { recursive: true });
    mkdirSync(TYPES, { recursive: true });
    // All files are parsed into one root, so that a message can refer to a type from another file.
    const root = new Root();
    for (const file of schemaFiles) {
      const text = readFileSync(`${SOURCES}/${file}`, 'utf8');
      // `keepCase` keeps field names as the schema spells them, instead of turning them into camel
      // case. `alternateCommentMode` also reads `//` comments, which `bodyOf` copies into the
      // types.
      parse(text, root, { keepCase: true, alternateCommentMode: true });
      // Only the client's copy loses its `//` comments; the parser got the full text.
      writeFileSync(`${TARGET}/${file}`, text.replace(/ *\/\/.*$/gm, '').trimStart());
    }
    // Fills in `resolvedType`, on which `typeOf` relies. It has to wait for the last file, as
    // references may point to any of them.
    root.resolveAll();
    writeFileSync(BODIES, describe(root));
  },
};

/** Generates the types, which allow `switch (notice.name) { case '2.6': notice.body.dwRet`. */
function describe(root: Root): string {
  return `/** The bodies of all messages, written by the build from ${SOURCES}. */

import type { Adapted } from '#logic/cusCmd/adapters';
import type { OnlyId } from '#logic/net/onlyId';

${typesIn(root.lookup('netData') as Root)
  .map(bodyOf)
  .join('\n')}
/** What the client sends, by message code. */
export interface Requests {
${codes(Object.keys(requests).map((code) => [code, bodyNameOf(code)!]))}}

/** What the server sends, by message code. */
export interface Pushes {
${codes(Object.entries(pushes))}}

/** What the client reads of them. */
export interface Messages extends Omit<Pushes, keyof Adapted>, Adapted {}

/** A body to send: what is left out is 0 or empty. */
export type Given<Body> = { readonly [Field in keyof Body]?: Given<Body[Field]> };
`;
}

function typesIn(parent: Root | Type): Type[] {
  // Puts each type before those nested in it, and drops whatever isn't a message, such as enums.
  return parent.nestedArray.flatMap((one) => (one instanceof Type ? [one, ...typesIn(one)] : []));
}

function bodyOf(type: Type): string {
  const fields = type.fieldsArray.map(
    (field) => `${comment(field.comment, '  ')}  ${field.name}: ${typeOf(field)};\n`,
  );
  return `${comment(type.comment)}export interface ${nameOf(type)} {\n${fields.join('')}}\n`;
}

/** Nested types are named after both. */
function nameOf(type: Type): string {
  // A type C within B within A becomes `A_B_C`; the recursion ends at the first parent that isn't
  // a message.
  return type.parent instanceof Type ? `${nameOf(type.parent)}_${type.name}` : type.name;
}

function typeOf(field: Field): string {
  if (!field.resolvedType) return `${plainOf(field)}${field.repeated ? '[]' : ''}`;
  const inner = nameOf(field.resolvedType as Type);
  // A single message can be absent and is then null, while a repeated one is typed as an array
  // without null.
  return field.repeated ? `${inner}[]` : `${inner} | null`;
}

function plainOf(field: Field): string {
  if (field.type === 'string') return 'string';
  if (field.type === 'bool') return 'boolean';
  if (field.type === 'bytes') return 'Uint8Array';
  // 64-bit integers are typed as `OnlyId` unless `isAmount` accepts the field. All remaining
  // types, including enums without a resolved type, floats and 32-bit integers, become numbers.
  return field.type.endsWith('64') && !isAmount(field) ? 'OnlyId' : 'number';
}

function comment(text: string | null, indent = ''): string {
  // Line breaks become spaces, so that each comment takes one line; without a text there is no
  // line at all.
  return text ? `${indent}/** ${text.replaceAll('\n', ' ')} */\n` : '';
}

function codes(types: readonly (readonly [string, string])[]): string {
  // Must match `nameOf`: "A.B" becomes `A_B`, the interface of the nested type. Codes without a
  // body get `undefined`.
  const lines = types.map(
    ([code, type]) => `  '${code}': ${type === NONEMSG ? 'undefined' : type.replace('.', '_')};\n`,
  );
  return lines.join('');
}
