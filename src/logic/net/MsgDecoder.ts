/** Decodes incoming messages by code. */

import { pushes } from '#enmu/cmn/messages';
import { adapters } from '../cusCmd/adapters';
import { BootStore } from './BootStore';
import { decodeBody } from './decoder';
import type { Customizer } from './ICmdCustomizer';
import { typeOf } from './schemas';

export class MsgDecoder {
  private static me: MsgDecoder | undefined;

  /** Types registered by managers; the default is the list of pushes. */
  private readonly types = new Map<string, string>();
  private readonly adapters = new Map(Object.entries(adapters));

  static getIns(): MsgDecoder {
    MsgDecoder.me ??= new MsgDecoder();
    return MsgDecoder.me;
  }

  /** Later registrations replace earlier ones. */
  RegDecoder(code: string, typeName: string, adapter?: Customizer) {
    this.types.set(code, typeName);
    if (adapter) this.adapters.set(code, adapter);
  }

  /** Throws if the message is unknown or malformed. */
  Decode(code: string, bytes: Uint8Array): object {
    const typeName = this.types.get(code) ?? (pushes as Record<string, string>)[code];
    const type = typeName && typeOf(BootStore.pbRoot, typeName);
    if (!type) throw new Error(`CSMsg has no decoder, msg:${code} Name:${typeName}`);
    const body = decodeBody(type, bytes);
    const adapter = this.adapters.get(code);
    return adapter ? new adapter().CusCopy(body as never) : body;
  }
}
