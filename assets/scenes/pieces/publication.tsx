/** Who publishes the game, and under which numbers; `startor/publication.ts` fills it in. */

import { PaleText } from './texts';

export const PALE = '#b9b0a8';

const lines = ['chuBan', 'yunYing', 'banHao', 'shenPi', 'zhuZuo', 'zhuZuoHao'];

/** In two columns, at the lower edge of the screens before the game. */
export const Publication = () => (
  <box var="banHaoBox" width={750} height={118} bottom={57}>
    {lines.map((name, at) => (
      <PaleText
        var={name}
        x={at % 2 ? 390 : 30}
        y={8 + Math.floor(at / 2) * 36}
        fontSize={22}
        color={PALE}
        visible={false}
      />
    ))}
  </box>
);
