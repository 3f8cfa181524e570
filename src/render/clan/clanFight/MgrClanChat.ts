/** Chat of the guild war, with the guild's channel and the war's. */

import { ChatDefine } from '#enmu/chat';
import type { Takes } from '#frame/Notice';
import type { pbSendChatCacheToPlayer, stCretChat } from '#netData';
import { ChatLines } from '../../chat/ChatLines';
import { MgrChat } from '../../chat/MgrChat';

/**
 * Narrows the general chat to two channels. Single lines and cached batches both pass through
 * `isHere`, which looks up their channel in `channels`, before the base class handles them.
 */
const { ChatDefine_Guild: GUILD, ChatDefine_ClanAll: WAR } = ChatDefine;
const NONE = -1;

export class MgrClanChat extends MgrChat {
  protected override readonly channels = [NONE, NONE, NONE, NONE, NONE, GUILD, NONE, WAR, NONE];
  protected override readonly home = WAR;
  /** This chat has no red dots, so nothing is counted. */
  protected override lines = new ChatLines([]);

  constructor() {
    super(false);
  }

  protected override takes(): Takes {
    // Drops one inherited handler and keeps the others.
    const { putNInChat: _ofTheSystem, ...takes } = super.takes();
    return takes;
  }
  /**
   * An arrow function, so that it keeps `this` when passed to `filter`.
   */
  private isHere = ({ btChatType }: stCretChat) => this.channels.includes(btChatType);

  override showChatInfo(line: stCretChat) {
    if (this.isHere(line)) this.take(line);
  }
  protected override UpdateCache(said: pbSendChatCacheToPlayer) {
    // Filters a copy, so the received message stays complete for other users.
    super.UpdateCache({ ...said, chatmsgs: said.chatmsgs.filter(this.isHere) });
  }
  override ChkRD() {}
}
