/** Locks the hero against being used up by mistake, and shares it in the chat. */

import { CardOperateType } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { Taps } from '#views';
import { TipMsg } from '../../tips/TipMsg';
import { HeroPart } from './HeroPart';

const REQUEST = '3.122';
const NO_GUILD = 101132;
const SHARED = 101199;

/** Chat channels by button. */
const channels = {
  btnShare1: ChatDefine.ChatDefine_KuaFu,
  btnShare2: ChatDefine.ChatDefine_GameSvr,
  btnShare3: ChatDefine.ChatDefine_Guild,
};

export class LockAndShare extends HeroPart {
  override taps(): Taps<'hero'> {
    return {
      btnLock: this.toggleLock,
      btnShare: this.offer,
      btnShare1: () => this.share(channels.btnShare1),
      btnShare2: () => this.share(channels.btnShare2),
      btnShare3: () => this.share(channels.btnShare3),
    };
  }

  private isOffered = false;

  override draw({ locked, isTryUse }: EntityCard) {
    const { btnLock } = this.view;
    btnLock.disabled = isTryUse;
    btnLock.dataSource = {
      icon: `ui/hero/${locked ? 'suoding2' : 'suoding'}.png`,
      label: locked ? '已锁' : '锁定',
    };
  }

  override results(): Results {
    return { [REQUEST]: this.answered };
  }
  private answered({ dwRet, nParam1 }: OperResult) {
    if (!dwRet && nParam1 === CardOperateType.SHARE) TipMsg.messageLocal(SHARED);
  }

  private toggleLock() {
    const { OId, Name, locked } = this.panel.card!;
    const opttype = locked ? CardOperateType.UNLOCK : CardOperateType.LOCK;
    // The same tap may have been meant to lock the next hero.
    this.panel.send2svr(REQUEST, { opttype, param1: OId }, ({ dwRet }) => {
      if (!dwRet && locked) TipMsg.message(`${Name}不再锁定`);
    });
  }

  // ---- share ------------------------------------------------------------------------------------

  /** Whether the list of channels is open. */
  get shareVis(): boolean {
    return this.isOffered;
  }
  set shareVis(isOffered: boolean) {
    if (isOffered === this.isOffered) return;
    this.isOffered = isOffered;
    this.view.boxShare.visible = isOffered;
    for (const [name, channel] of Object.entries(channels)) {
      this.view.boxShare.getChildByName(name)!.gray = !mayUse(channel) || lacksGuild(channel);
    }
  }

  private offer() {
    this.shareVis = true;
  }

  private share(channel: number) {
    if (!mayUse(channel, true)) return;
    if (lacksGuild(channel)) TipMsg.messageLocal(NO_GUILD);
    else {
      const { OId } = this.panel.card!;
      const opttype = CardOperateType.SHARE;
      this.panel.send2svr(REQUEST, { opttype, param1: OId, param2: channel });
    }
  }
}

function mayUse(channel: number, tell = false): boolean {
  return GlobalRef.s_ChatMgr.ChkChannel(channel, tell);
}

function lacksGuild(channel: number): boolean {
  return channel === ChatDefine.ChatDefine_Guild && !ClanDataMgr.ClanName;
}
