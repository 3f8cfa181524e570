/** Asks in which chat to share a ladder fight. The data is the id of its record. */

import { ShareTo } from '#logic/entity/ladder';
import type { OnlyId } from '#logic/net/onlyId';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

export class LayKFJJShare extends TipsCmn<Views['ladderShare'], OnlyId> {
  constructor() {
    super(view('ladderShare'));
  }

  protected override taps(): Taps<'ladderShare'> {
    return this.closingAfter({
      btnWorld: () => this.share(ShareTo.world),
      btnGuild: () => this.share(ShareTo.guild),
    });
  }
  private share(sharetype: number) {
    this.send2svr('31.33', { fightid: this.m_Data!, sharetype });
  }
}
