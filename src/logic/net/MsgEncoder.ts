/** Encodes requests by code. */

import { bodyNameOf, NONEMSG } from '#enmu/cmn/messages';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { BootStore } from './BootStore';
import { encodeBody } from './encoder';
import type { Customizer } from './ICmdCustomizer';
import { typeOf } from './schemas';

const NOTHING = new Uint8Array();
/** Login requests contain passwords and tokens. */
const SECRET = /^1\./;

export class MsgEncoder {
  private static me: MsgEncoder | undefined;

  /** Types registered by managers; the default is the list of requests. */
  private readonly m_Path = new Map<string, string>();
  private readonly m_Custom = new Map<string, Customizer>();

  static getIns(): MsgEncoder {
    MsgEncoder.me ??= new MsgEncoder();
    return MsgEncoder.me;
  }

  RegEncoder(code: string, typeName: string, adapter?: Customizer) {
    if (this.m_Path.has(code)) {
      throw new Error(`CSMsg goted encoder : ${code}  Name :${typeName}`);
    }
    this.m_Path.set(code, typeName);
    if (adapter) this.m_Custom.set(code, adapter);
  }

  /**
   * Returns the encoded body, or undefined if the message is unknown. Throws if the body doesn't
   * match its type.
   */
  GetEncodeData(code: string, body?: object): Uint8Array | undefined {
    if (gameArgs.isDebug) {
      console.log(`${code}:encode  _Body`, SECRET.test(code) ? '***' : body);
    }
    const typeName = this.m_Path.get(code) ?? bodyNameOf(code);
    if (!typeName) {
      Logger.getMe().error(`CSMsg is not reged, msg:${code}`);
      return undefined;
    }
    if (typeName === NONEMSG) return NOTHING;
    const type = typeOf(BootStore.pbRoot, typeName);
    if (!type) {
      Logger.getMe().error(`CSMsg hasn't been def msg:${code} Name:${typeName}`);
      return undefined;
    }
    const adapter = this.m_Custom.get(code);
    const adapted = adapter ? new adapter().CusCopy(body as never) : body;
    if (!adapted) return NOTHING;
    try {
      return encodeBody(type, adapted);
    } catch (error) {
      const reason = (error as Error).message;
      throw new Error(`CSMsg verify error, 消息:${code} Name:${typeName} retmsg:${reason}`);
    }
  }
}
