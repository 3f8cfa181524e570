/** Dialog for officers to edit the guild's notice. */

import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { ifUnchanged } from '#logic/plat/ifUnchanged';
import { PlatformInterface, TextKind } from '#logic/plat/PlatformInterface';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

const BANNED = 101255;

export class PanelClanNotice extends TipsCmn<Views['guildNotice']> {
  /** The notice sent last. */
  private sent: string | undefined;

  constructor() {
    super(view('guildNotice'));
  }

  protected override takes(): Takes {
    return { '6.29': this.closeWhenSaid };
  }
  /**
   * Closes only when this notice was saved, because the guild's data also changes when members join
   * or leave.
   */
  private closeWhenSaid() {
    if (this.isOpen && ClanDataMgr.ClanDB?.szNotice === this.sent) this.TurnOff();
  }

  override Draw() {
    this.sent = undefined;
    this.uiView!.iNotice.text = ClanDataMgr.ClanDB?.szNotice ?? '';
  }

  protected override taps(): Taps<'guildNotice'> {
    return { btnConfirm: this.check };
  }
  private check() {
    const { iNotice } = this.uiView!;
    const guild = { guildId: ClanDataMgr.CalnId, guildName: ClanDataMgr.ClanName };
    const said = ifUnchanged(this, [iNotice], this.say);
    PlatformInterface.getMe().CheckForbidStr(iNotice.text, said, TextKind.guild, guild);
  }
  private say(isRefused: boolean, szNotice: string) {
    if (isRefused) return TipMsg.messageLocal(BANNED);
    this.sent = szNotice.trim();
    this.send2svr('6.13', { szNotice });
  }
}
