import type { AnyNotice } from '#frame/Notice';

/** Takes notices from the event bus. */
export interface IEventMsgNotice {
  DoMsg(notice: AnyNotice): void;
}
