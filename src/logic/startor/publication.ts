/** Prints who publishes the game, and under which numbers, on the loading view and the login screen. */

import type { Label } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import type { ChannelInfo } from '../plat/channelInfo';

/** The fields of both views. */
const fields = {
  publishName: 'chuBan',
  operName: 'yunYing',
  isbn: 'banHao',
  authNo: 'shenPi',
  softName: 'zhuZuo',
  softNo: 'zhuZuoHao',
} as const;

export type Line = keyof typeof fields;

/** What the channel doesn't tell stays as it was. Where players find help is a setting of the edition. */
export function showPublication(
  view: Record<(typeof fields)[Line] | 'labQQ', Label>,
  info: ChannelInfo,
  titleOf: (line: Line) => string,
) {
  view.labQQ.text = gameArgs.get('contact') ?? '';
  for (const line of Object.keys(fields) as Line[]) {
    if (!info[line]) continue;
    const label = view[fields[line]];
    label.text = `${titleOf(line)}:${info[line]}`;
    label.visible = true;
  }
}
