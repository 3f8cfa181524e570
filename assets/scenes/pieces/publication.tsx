/** Who publishes the game, and under which numbers; `startor/publication.ts` fills it in. */

import { PaleText } from './texts';

export const PALE = '#b9b0a8';

const lines = ['chuBan', 'yunYing', 'banHao', 'shenPi', 'zhuZuo', 'zhuZuoHao'];

/**
 * One below the other, at the lower edge of the screens before the game: real names fill a line.
 */
export const Publication = () => (
  <vBox var="banHaoBox" width={750} height={144} bottom={44} align="center">
    {lines.map((name) => (
      <PaleText var={name} fontSize={22} height={24} color={PALE} visible={false} />
    ))}
  </vBox>
);
