/** Shows publisher and licence numbers on the loading view and the login screen. */

import type { Label } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import type { ChannelInfo } from '../plat/channelInfo';

/** Fields of both views. */
const fields = {
  publishName: 'chuBan',
  operName: 'yunYing',
  isbn: 'banHao',
  authNo: 'shenPi',
  softName: 'zhuZuo',
  softNo: 'zhuZuoHao',
} as const;

export type Line = keyof typeof fields;

/** Missing information leaves the labels unchanged. The contact for help is a launch argument. */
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
