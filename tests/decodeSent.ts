/** Decodes a frame that the server sends, as far as needed to tell which request it answers. */

import { decodeBody } from '#logic/net/decoder';
import { FrameReader } from '#logic/net/frames';
import { typeOf } from '#logic/net/schemas';
import type { stNoticeCode } from '#netData';
import type { World } from '../server/core/world';

export function decodeSent(frame: Uint8Array, { schemas }: World) {
  const reader = new FrameReader();
  reader.add(frame);
  const { code, body } = reader.next()!;
  if (code !== '2.6') return { code, message: {} };
  const result = decodeBody(typeOf(schemas, 'stNoticeCode')!, body) as stNoticeCode;
  return { code, message: { szCmdID: `${result.maincmd}.${result.subcmd}` } };
}
