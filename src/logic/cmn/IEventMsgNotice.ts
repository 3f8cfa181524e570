import type { AnyNotice } from '#frame/Notice';

/** A listener of the event bus. */
export interface IEventMsgNotice {
  DoMsg(notice: AnyNotice): void;
}
